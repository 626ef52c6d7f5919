using Engine;

namespace Sdk.Core;

/// <summary>A component of which there is one for the whole run, on a node of its own below the root. The first use makes it, on the main thread.</summary>
public abstract class Manager<T> : Component where T : Manager<T>, new()
{
    private static T? instance;

    /// <summary>Registers the first one made, so that its own Awake can already use <see cref="Instance"/>.</summary>
    protected Manager()
    {
        if (!instance) instance = (T)this;
    }

    /// <summary>The one component.</summary>
    public static T Instance => instance is { } made && made ? made : Create();

    /// <summary>The same, for callers that expect a method.</summary>
    public static T GetInstance() => Instance;

    /// <summary>Once, when the first use made the manager.</summary>
    protected virtual void InitImmediately() { }

    private static T Create()
    {
        Singletons.OnReset(static () => instance = null);
        var manager = new GameObject($"{typeof(T).FullName} (Singleton)").Add<T>();
        manager.InitImmediately();
        return manager;
    }
}
