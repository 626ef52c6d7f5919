using Engine;
using Game.Cards.Level;
using Game.Cards.Rules;
using Game.Config;
using Game.UI;
using Sdk.Core;

namespace Game.Cards.Map;

/// <summary>How far the player has come on the main map, and what that opens.</summary>
public sealed partial class CardPassMapUtils : Singletion<CardPassMapUtils>
{
    private const int MostBoosters = 4;

    private static CardPassModle Levels => CardPassModle.Instance;

    /// <summary>How many levels of the main map are won, and so the index of the next one. Despite its name no level id.</summary>
    public int GetCurCompleteMaxPassId() => QZ7Utils.GetSolitaireLevelId();

    /// <summary>Whether the player has won this level.</summary>
    public bool CheckIsCompletePassId(int passId) => Levels.IsThrough || Levels.CurrentId > passId;

    /// <summary>The level that the player stands at; after the last win, the last one.</summary>
    public int GetCurrentMaxPassId() => Levels.IsThrough ? Levels.CardPassList.LastOrDefault()?.Id ?? 0 : Levels.CurrentId;

    /// <summary>The number of a level, from 1; 0 for what is no level.</summary>
    public int GetPassLevelByPassId(int passId) => Math.Max(passId - CardPassDefine.InitCardPassId + 1, 0);

    /// <summary>The next level to win, with its prices and rewards.</summary>
    public CardPassData? GetMapNormalMaxLevelIdPassData() => Levels.GetCardPassDataByMapType(GetCurCompleteMaxPassId());

    public bool CheckCardPassWindowsIsOpen() => CardPassCtrl.Instance.IsOpenCardPassWindow;

    /// <summary>
    /// Where a reward flies to on the screen that is open now: its counter, or the button behind which it is found.
    /// </summary>
    public Vector2 GetFlyItemDestPos(CardItemType type)
    {
        var counter = EffectManager.Instance.CounterOf(CardPassItemModle.ItemTypeToItemId(type));
        if (counter is null && type == CardItemType.Gold)
            counter = Home.UIMainGroupController.Instance?.GetFlyEndPoint;
        return counter?.CanvasPosition ?? Vector2.Zero;
    }

    /// <summary>The boosters offered before a level, at most four: the level's own, or all that would help in it.</summary>
    public List<int> GetEnterPassShowItemList(CardPassData level)
    {
        List<int> ids =
            level.PassFrontItemList.Count > 0
                ? [.. level.PassFrontItemList]
                : GetCurrentShowItemIdList(GetItemIdListByUseType(CardItemUseType.FrontPassItem), level);
        while (ids.Count > MostBoosters)
            ids.RemoveAt(Host.Random.Next(ids.Count));
        SortItemIdListByItemOrder(ids);
        return ids;
    }

    public List<int> GetItemIdListByUseType(CardItemUseType useType) =>
        [.. CardPassItemModle.GetAllConfigByUseType(useType).Select(static item => item.Id)];

    /// <summary>The items that would help in the level.</summary>
    public List<int> GetCurrentShowItemIdList(IEnumerable<int> ids, CardPassData level) =>
        [.. ids.Where(id => Helps(CardPassItemModle.ItemIdToItemType(id), level))];

    /// <summary>Puts items into their order of display; unknown and repeated ones drop out.</summary>
    public void SortItemIdListByItemOrder(List<int> ids)
    {
        var sorted = CardPassItemModle
            .GetItemConfigListByIdList(ids)
            .OrderBy(static item => item.ItemOrder)
            .Select(static item => item.Id)
            .ToArray();
        ids.Clear();
        ids.AddRange(sorted);
    }

    private static bool Helps(CardItemType type, CardPassData level) =>
        type switch
        {
            CardItemType.ClearIceCard => CardUtil.IsFindAssignTypeCard(level, CardType.Ice),
            CardItemType.ClearAllSpecialCard => CardUtil.IsFindDebuffSpecialCard(level),
            _ => true,
        };
}
