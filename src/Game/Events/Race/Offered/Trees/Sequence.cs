namespace Game.Events.Race;

/// <summary>Runs its children in turn until one fails.</summary>
public sealed class Sequence(List<BTNode> myNodes) : BTNode
{
    protected override BTNodeStates Run() =>
        myNodes.Exists(static node => node.Evaluate() == BTNodeStates.FAILED) ? BTNodeStates.FAILED
        : myNodes.Exists(static node => node.CurrentNodeStates == BTNodeStates.RUNNING) ? BTNodeStates.RUNNING
        : BTNodeStates.SUCCESS;
}
