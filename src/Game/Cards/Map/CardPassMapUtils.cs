using Engine;
using Game.Cards.Level;
using Game.Cards.Rules;
using Game.Config;
using Game.Homecoming;
using Game.UI;
using Sdk.Core;

namespace Game.Cards.Map;

/// <summary>The boosters that are offered before a level, and where rewards fly to.</summary>
public sealed partial class CardPassMapUtils : Singletion<CardPassMapUtils>
{
    private const int MostBoosters = 4;

    public bool CheckCardPassWindowsIsOpen() => CardPassCtrl.Instance.IsOpenCardPassWindow;

    /// <summary>
    /// Where a reward flies to on the screen that is open now: to its counter, or to the button that leads to it.
    /// </summary>
    public Vector2 GetFlyItemDestPos(CardItemType type)
    {
        var counter = EffectManager.Instance.CounterOf(CardPassItemModle.ItemTypeToItemId(type));
        // At home also while their counter is hidden.
        if (counter is null && type == CardItemType.Gold && HomeBar.Instance)
            counter = CurrencyUtils.GetTransform(TopCurrencyType.Coin);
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
