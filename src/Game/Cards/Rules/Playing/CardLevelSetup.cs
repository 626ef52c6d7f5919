namespace Game.Cards.Rules;

/// <summary>The settings of a level besides its record.</summary>
public sealed record CardLevelSetup
{
    public int Bet { get; init; } = 1;

    /// <summary>How often this level was entered, this time included.</summary>
    public int EnterCount { get; init; } = 1;

    /// <summary>
    /// Whether plays and the end of the level pay coins, and cards left in the stock also points. On branch maps they do not; what
    /// coin cards, combos, jackpots and balloons give there counts in the level and is never paid out.
    /// </summary>
    public bool PaysCoins { get; init; } = true;

    /// <summary>Whether the tables have a balloon.</summary>
    public bool HasFlyBubble { get; init; } = true;

    public bool Cooking { get; init; }

    /// <summary>The slot event, null while it is closed.</summary>
    public SlotDeal? Slot { get; init; }

    /// <summary>
    /// False in a simulation, which saves time: nothing can be undone, and the methods that report what has happened return an empty
    /// list.
    /// </summary>
    public bool IsWatched { get; init; } = true;
}
