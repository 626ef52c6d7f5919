namespace Sdk.Core;

/// <summary>A single component that sets itself up when its first use makes it.</summary>
public abstract class Manager<T> : MonoSingletion<T>
    where T : Manager<T>, new()
{
    /// <summary>The one component.</summary>
    public static T Instance => GetInstance();

    /// <summary>One that stands in a tree leaves its node as it is.</summary>
    protected override void Awake() { }

    /// <summary>Once, when the first use made the manager.</summary>
    protected virtual void InitImmediately() { }

    private protected sealed override void OnCreated() => InitImmediately();
}
