using Engine;
using Game.Cards.Rules;
using Game.Config;
using Game.Config.QZ7CfgGame;
using Game.Cards.Wallet;
using Sdk.Core;

namespace Game.Cards.Map;

/// <summary>How far the player has come on the main road, and what that opens.</summary>
public sealed class CardPassMapUtils : Singletion<CardPassMapUtils>
{
    private const int MostBoosters = 4;

    private static CardPassModle Levels => CardPassModle.Instance;

    /// <summary>Index of the next level to win, from 0.</summary>
    public int GetCurCompleteMaxPassId() => QZ7Utils.GetSolitaireLevelId();

    /// <summary>Whether the player stands at this level or beyond.</summary>
    public bool CheckIsReachPassId(int passId) => IsThrough || Current >= passId;

    /// <summary>Whether the player has won this level.</summary>
    public bool CheckIsCompletePassId(int passId) => IsThrough || Current > passId;

    /// <summary>The number of a level, from 1; 0 for what is no level.</summary>
    public int GetPassLevelByPassId(int passId) => passId > 20000 ? passId - 20000 : 0;

    /// <summary>The next level to win, with its prices and rewards.</summary>
    public CardPassData? GetMapNormalMaxLevelIdPassData() => Levels.GetCardPassDataByMapType(GetCurCompleteMaxPassId());

    /// <summary>The boosters offered before a level, at most four: the level's own, or all that would help in it.</summary>
    public List<int> GetEnterPassShowItemList(CardPassData level)
    {
        List<int> ids = level.PassFrontItemList.Count > 0 ? [.. level.PassFrontItemList]
            : CardPassItemModle.GetAllConfigByUseType(CardPassItemModle.FrontPassItem).Where(item => Helps((CardItemType)item.ItemType, level)).Select(static item => item.Id).ToList();
        while (ids.Count > MostBoosters) ids.RemoveAt(Host.Random.Next(ids.Count));
        SortItemIdListByItemOrder(ids);
        return ids;
    }

    /// <summary>Puts items into their order of display; unknown and repeated ones drop out.</summary>
    public void SortItemIdListByItemOrder(List<int> ids)
    {
        var sorted = CardPassItemModle.GetItemConfigListByIdList(ids).OrderBy(static item => item.ItemOrder).Select(static item => item.Id).ToArray();
        ids.Clear();
        ids.AddRange(sorted);
    }

    private static bool Helps(CardItemType type, CardPassData level) => type switch
    {
        CardItemType.ClearIceCard => CardUtil.IsFindAssignTypeCard(level, CardType.Ice),
        CardItemType.ClearAllSpecialCard => CardUtil.IsFindDebuffSpecialCard(level),
        _ => true,
    };

    // A table with fewer levels than the last one it names must not shut everything again.
    private bool IsThrough => GetCurCompleteMaxPassId() >= Math.Min(CardPassModle.GetNormalPassFinalLevel(), Levels.CardPassList.Count);

    private int Current => Levels.GetCardPassDataByPassIndex(GetCurCompleteMaxPassId())?.Id ?? 0;
}
