namespace Sdk.AsyncTask;

/// <summary>Work that would hold up a frame, and what follows it in the game.</summary>
public abstract class Task
{
    /// <summary>What <see cref="Execute"/> threw.</summary>
    public Exception? exception { get; internal set; }

    public virtual Priority Priority => Priority.Normal;

    public virtual bool ThreadSafe => true;

    /// <summary>On the worker's thread.</summary>
    public abstract void Execute();

    /// <summary>On the main thread, however <see cref="Execute"/> ended.</summary>
    public abstract void OnFinish();
}
