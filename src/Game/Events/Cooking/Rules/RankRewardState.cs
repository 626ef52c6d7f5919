namespace Game.Events.Cooking;

/// <summary>A chest on the bar of points.</summary>
public enum RankRewardState
{
    None,
    NotClaim,
    Claimed,
}
