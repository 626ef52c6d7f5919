namespace Game.Cards.Rules;

/// <summary>What a level needs to know besides its record.</summary>
public sealed record CardLevelSetup
{
    public int Bet { get; init; } = 1;

    /// <summary>How often this level was entered, this time included.</summary>
    public int EnterCount { get; init; } = 1;

    /// <summary>Branch maps pay no coins and promise none: coin cards are plain there, and no jackpot comes.</summary>
    public bool PaysCoins { get; init; } = true;

    /// <summary>Whether the tables have a balloon.</summary>
    public bool HasFlyBubble { get; init; } = true;

    public bool Cooking { get; init; }

    /// <summary>The slot event, null while it is closed.</summary>
    public SlotDeal? Slot { get; init; }

    /// <summary>Simulations that never undo save the copies.</summary>
    public bool KeepsUndo { get; init; } = true;

    /// <summary>Simulations that show nothing save the reports: every method then returns an empty list.</summary>
    public bool TellsSteps { get; init; } = true;
}
