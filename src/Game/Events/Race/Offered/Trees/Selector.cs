namespace Game.Events.Race;

/// <summary>Tries its children in turn until one succeeds.</summary>
public sealed class Selector(List<BTNode> myNodes) : BTNode
{
    protected override BTNodeStates Run() =>
        myNodes.Exists(static node => node.Evaluate() == BTNodeStates.SUCCESS) ? BTNodeStates.SUCCESS : BTNodeStates.FAILED;
}
