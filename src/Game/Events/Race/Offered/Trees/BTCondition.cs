namespace Game.Events.Race;

/// <summary>A node that only checks a condition.</summary>
public abstract class BTCondition : BTNode;
