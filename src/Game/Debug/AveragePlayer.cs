using Game.Cards.Rules;
using Game.Config;

namespace Game.Debug;

/// <summary>
/// The player for whom the tables are balanced: when she plays, and what she buys with her coins. She spends no money and watches
/// no videos. <c>tools/Play --month</c> plays her in the game itself, <c>tools/Levels purse</c> calculates hundreds of her.
/// </summary>
public static class AveragePlayer
{
    public const int PlaysAVisit = 6;
    public const int BranchPlaysAVisit = 2;

    /// <summary>She knows the store, and its daily gift, from the lesson before this level.</summary>
    public const int StoreFromLevel = 5;

    public const CardItemType Booster = CardItemType.CollectNormalCard;

    public static IReadOnlyList<int> VisitHours { get; } = [8, 13, 20];

    /// <summary>The highest bet with which she could enter the level twelve times, or else 1.</summary>
    public static int Bet(List<int> bets, int coins, CardPassData level) =>
        bets.Last(bet => bet == 1 || coins >= 12 * bet * level.EnterGold);

    /// <summary>She also buys one when a task asks for a booster.</summary>
    public static bool WantsBooster(CardPassData level, int tries, bool isAsked) => level.IsHard || tries > 1 || isAsked;

    /// <summary>She buys one when she could pay for six.</summary>
    public static bool BuysBooster(int coins, CardPassData level) => coins > 6 * level.AssistCardCost;

    /// <summary>With this few cards left she does not give up.</summary>
    public static bool WantsFiveCards(CardLevel play) => play.State == LevelState.OutOfCards && play.LayoutLeft <= 3;

    /// <summary>She keeps the entry costs of four levels.</summary>
    public static bool BuysFiveCards(int coins, CardLevel play, CardPassData level) =>
        coins - play.Price(CardAid.FiveCards) > 4 * level.EnterGold;

    /// <summary>The player can afford a design when she keeps the entry costs of a whole visit, and one more.</summary>
    public static bool BuysDesign(int coins, int price, CardPassData level) =>
        coins - price >= (PlaysAVisit + 1) * level.EnterGold;

    public static bool PaysBranchEntry(int coins, CardPassData level) => coins >= 4 * level.EnterGold;
}
