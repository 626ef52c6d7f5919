namespace Game.Cards.Level;

/// <summary>The sources of coins in a level, in the order in which a win lists them.</summary>
internal enum CoinSource
{
    Cards,
    Combos,
    Balloon,
    Jackpot,
    LeftOver,
    Reward,
    Video,
}
