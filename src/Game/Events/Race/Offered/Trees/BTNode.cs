namespace Game.Events.Race;

/// <summary>A node of a behaviour tree. Between two evaluations it keeps only its last result.</summary>
public abstract class BTNode
{
    public BTNodeStates CurrentNodeStates { get; private set; }

    public BTNodeStates Evaluate()
    {
        CurrentNodeStates = Run();
        return CurrentNodeStates;
    }

    protected abstract BTNodeStates Run();
}
