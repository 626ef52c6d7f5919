namespace Game.Cards.Rules;

/// <summary>The sources of coins in a level, in the order in which a win lists them.</summary>
public enum CoinSource
{
    Cards,
    Combos,
    Balloon,
    Jackpot,
    LeftOver,
    Reward,

    /// <summary>Paid after the win, not by the rules.</summary>
    Video,
}
