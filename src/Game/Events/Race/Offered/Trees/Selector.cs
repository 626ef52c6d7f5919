namespace Game.Events.Race;

/// <summary>Tries its children in turn until one succeeds.</summary>
public sealed class Selector(List<BTNode> myNodes) : BTNode
{
    public override BTNodeStates Evaluate() =>
        CurrentNodeStates = myNodes.Exists(static node => node.Evaluate() == BTNodeStates.SUCCESS)
            ? BTNodeStates.SUCCESS
            : BTNodeStates.FAILED;
}
