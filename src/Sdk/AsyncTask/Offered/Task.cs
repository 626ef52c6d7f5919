namespace Sdk.AsyncTask;

/// <summary>Work that would take too long for a frame, and a step on the main thread after it.</summary>
public abstract class Task
{
    /// <summary>The exception that <see cref="Execute"/> threw.</summary>
    public Exception? exception { get; set; }

    public virtual Priority Priority => Priority.Normal;

    public virtual bool ThreadSafe => true;

    /// <summary>Called on the worker's thread.</summary>
    public abstract void Execute();

    /// <summary>Called on the main thread, even when <see cref="Execute"/> has failed.</summary>
    public abstract void OnFinish();
}
