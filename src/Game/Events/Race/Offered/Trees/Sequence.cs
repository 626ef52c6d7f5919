/*
 * Evaluates children in order and stops at the first failure. A running child does not hold back
 * the later ones; it only turns the final success into RUNNING. An empty list succeeds.
 */
namespace Game.Events.Race;

/// <summary>Runs its children in turn until one fails.</summary>
public sealed class Sequence(List<BTNode> myNodes) : BTNode
{
    public override BTNodeStates Evaluate()
    {
        var isRunning = false;
        foreach (var node in myNodes)
        {
            var state = node.Evaluate();
            if (state == BTNodeStates.FAILED)
                return CurrentNodeStates = state;
            isRunning |= state == BTNodeStates.RUNNING;
        }
        return CurrentNodeStates = isRunning ? BTNodeStates.RUNNING : BTNodeStates.SUCCESS;
    }
}
