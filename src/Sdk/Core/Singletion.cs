namespace Sdk.Core;

/// <summary>A plain object of which there is one for the whole run, made on first use.</summary>
public abstract class Singletion<T>
    where T : Singletion<T>, new()
{
    private static readonly Lock Gate = new();
    private static volatile T? instance;

    /// <summary>The one object.</summary>
    public static T Instance => instance ?? Create();

    private static T Create()
    {
        lock (Gate)
        {
            if (instance is { } made)
                return made;
            Singletons.OnReset(static () => instance = null);
            instance = new T();
            return instance;
        }
    }
}
