namespace Game.Frame;

/// <summary>Somebody who has played for a while: what tools and tests begin with in place of a new game.</summary>
/// <param name="Level">The level she is to win next, from 1.</param>
/// <param name="Days">Whole days since her first start.</param>
public sealed record ReadyPlayer(string Name, int Level, int Days)
{
    public bool IsNew => Level == 1;
}
