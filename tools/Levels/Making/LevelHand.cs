using Game.Cards.Rules;

namespace Levels;

/// <summary>What the tuner finds for a level.</summary>
/// <param name="Stock">The cards in the hand when the level is shuffled.</param>
/// <param name="First">The deal of the first try; null when that is shuffled too.</param>
public sealed record LevelHand(int Stock, FirstDeal? First = null)
{
    /// <summary>The cards in the hand of a first try.</summary>
    public int OnFirstTry => First?.Hand.Count ?? Stock;

    public static LevelHand Of(CardPassData level) => new(level.HandCardList.Count, FirstDeal.Of(level));
}
