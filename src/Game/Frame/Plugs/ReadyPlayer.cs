namespace Game.Frame;

/// <summary>A player who has played for a while, with whom tools and tests begin in place of a new game.</summary>
/// <param name="Level">The level she is to win next, from 1.</param>
/// <param name="Days">Whole days since her first start.</param>
public sealed record ReadyPlayer(string Name, int Level, int Days)
{
    public bool IsNew => Level == 1;
}
