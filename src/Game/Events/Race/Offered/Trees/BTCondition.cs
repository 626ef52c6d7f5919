namespace Game.Events.Race;

/// <summary>A node that only checks a condition.</summary>
public abstract class BTCondition : BTNode
{
    protected abstract bool Holds { get; }

    protected sealed override BTNodeStates Run() => Holds ? BTNodeStates.SUCCESS : BTNodeStates.FAILED;
}
