namespace Game.Cards.Rules;

/// <summary>The sources of coins in a level, in the order in which a win lists them.</summary>
public enum CoinSource
{
    Cards,

    /// <summary>What coin cards pay beyond any other card. The result counts both together.</summary>
    CoinCards,
    Combos,
    Balloon,
    Jackpot,
    LeftOver,
    Reward,

    /// <summary>Paid after the win, not by the rules.</summary>
    Video,
}
