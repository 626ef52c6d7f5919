namespace Game.Events.Race;

/// <summary>A node of a behaviour tree. Between two evaluations it keeps only its last result.</summary>
public abstract class BTNode
{
    public BTNodeStates CurrentNodeStates { get; protected set; }

    /// <summary>Also keeps the result in <see cref="CurrentNodeStates"/>.</summary>
    public abstract BTNodeStates Evaluate();
}
