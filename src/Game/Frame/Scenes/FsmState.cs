namespace Game.Frame;

/// <summary>One state of a machine.</summary>
public abstract class FsmState<T>
{
    /// <summary>The machine's owner; set before every entry.</summary>
    protected internal T mTarget { get; internal set; } = default!;

    /// <summary>Builds the state. The arguments come from the code that asked for the change.</summary>
    public abstract void Enter(object[] args);

    /// <summary>Every frame while the state is the current one.</summary>
    public virtual void Update(float dt) { }

    /// <summary>Takes down what the state has built.</summary>
    public abstract void Exit();
}
