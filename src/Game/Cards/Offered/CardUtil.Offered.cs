using System.Text.Json;
using Game.Config.Hotel;

namespace Game.Cards.Rules;

public static partial class CardUtil
{
    /// <inheritdoc cref="HotelConfigManager.GetTableInfo"/>
    public static Dictionary<string, JsonElement> GetTableInfo(string configPath, string key) =>
        HotelConfigManager.Instance.GetTableInfo(configPath, key);

    public static int GetBigCardOtherCardValue(int cardValue) => GetCardValueReduce(cardValue);

    /// <summary>Whether another card meets the colour that a same-colour card asks for.</summary>
    public static bool IsSolitaireSameColorNormalCheck(Card checkCardSameColor, Card handCard) =>
        MeetsCondition(checkCardSameColor.Condition, handCard);

    /// <summary>The same for a shovel.</summary>
    public static bool IsSolitaireCardShovelNormalCheck(Card checkCardShovel, Card handCard) =>
        MeetsCondition(checkCardShovel.Condition, handCard);

    /// <summary>Whether one suit can meet both cards.</summary>
    public static bool IsSolitaireSameColorCheck(Card checkCardSameColor, Card handCardSameColor) =>
        IsSolitairePadLockAndPadLockCheck(checkCardSameColor.Condition, handCardSameColor.Condition);

    /// <summary>
    /// The same for a shovel and a same-colour card. In play the latter alone decides: <see cref="IsSolitaireCheck"/>.
    /// </summary>
    public static bool IsSolitaireCardShovelCheck(Card checkCardShovel, Card handCardSameColor) =>
        IsSolitairePadLockAndPadLockCheck(checkCardShovel.Condition, handCardSameColor.Condition);

    public static void SortCardData(List<CardData> cardDatas) =>
        cardDatas.Sort(static (a, b) => a.CardSort.CompareTo(b.CardSort));

    public static CardData? GetCardDataBySort(List<CardData> cardDatas, int sort) =>
        cardDatas.Find(card => card.CardSort == sort);

    /// <summary>An entry for a card that joins a layout during play.</summary>
    public static CardData GetCardData(int cardIndex, int cardSort, CardType cardType, CardState cardState) =>
        new()
        {
            CardIndex = cardIndex,
            CardSort = cardSort,
            CardType = cardType,
            InitState = cardState,
        };

    /// <summary>Draws so many cards of the heap at once; none when it holds fewer.</summary>
    public static List<int> GetCardIndexListFromCardHeap(CardHeap surplusList, int count, CardRandom random) =>
        surplusList.Count < count ? [] : [.. Enumerable.Range(0, count).Select(_ => surplusList.TakeAny(random))];

    public static int GetSettleStarRewardGold(int rewardBaseGold, float starRewardPro, int starCount, int betPro) =>
        (int)MathF.Ceiling(rewardBaseGold * starRewardPro * starCount * betPro);

    public static int GetSlotGameRewardGold(int enterGold, int commonParam) => enterGold * commonParam;

    /// <summary>
    /// The last level won on a map, from the one that is played next; 0 before the first win. On a finished map the last one
    /// counts.
    /// </summary>
    public static int GetCurMapCompletePassIdByCurRunningPassId(
        int curRunningPassId,
        int passInitId,
        int passEndId,
        bool isMapComplete
    ) =>
        curRunningPassId <= passInitId ? 0
        : isMapComplete && curRunningPassId >= passEndId ? curRunningPassId
        : curRunningPassId - 1;

    /// <summary>An independent copy, for a level that gets other prices.</summary>
    public static CardPassData DeepCopyCardPassData(CardPassData pass) => pass.Copy();
}
