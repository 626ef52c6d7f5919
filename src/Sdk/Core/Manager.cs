namespace Sdk.Core;

/// <summary>A component of which there is one. It is made and set up when it is first used.</summary>
public abstract class Manager<T> : MonoSingletion<T>
    where T : Manager<T>, new()
{
    /// <summary>The one component.</summary>
    public static T Instance => GetInstance();

    /// <summary>A manager that is part of a tree does not change its node.</summary>
    protected override void Awake() { }

    /// <summary>Called once, when the manager was made by its first use.</summary>
    protected virtual void InitImmediately() { }

    private protected sealed override void OnCreated() => InitImmediately();
}
