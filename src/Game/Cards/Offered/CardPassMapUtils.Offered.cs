using Engine;
using Game.Cards.Level;
using Game.Cards.Rules;
using Game.Config;
using Game.Config.General;
using Game.Homecoming;
using Game.UI;

namespace Game.Cards.Map;

public sealed partial class CardPassMapUtils
{
    private static CardPassModle Levels => CardPassModle.Instance;

    /// <summary>An index, in spite of its name: how many levels are won.</summary>
    public int GetCurCompleteMaxPassId() => CardPassModle.LevelsWon;

    /// <summary>The id of the level that the player stands at.</summary>
    public int GetCurrentMaxPassId() => Levels.CurrentId;

    public CardPassData? GetMapNormalMaxLevelIdPassData() => Levels.NextLevel;

    /// <summary>After the last level every id counts, also one that never opens anything in the game.</summary>
    public bool CheckIsReachPassId(int passId) => Levels.IsThrough || Levels.IsReached(passId);

    /// <inheritdoc cref="CheckIsReachPassId"/>
    public bool CheckIsCompletePassId(int passId) => Levels.IsThrough || Levels.IsWon(passId);

    public int GetPassLevelByPassId(int passId) => CardPassModle.NumberOf(passId);

    /// <summary>Whether this level of the map is the one to win next, or lies beyond it.</summary>
    public bool IsLastRunningPassId(int passId)
    {
        var running = CardPassMapModle.Instance.GetRunningCardPassId;
        return running > 0 && passId >= running;
    }

    public static int SortTableItemConfig(HotelItemConfig a, HotelItemConfig b) => a.ItemOrder.CompareTo(b.ItemOrder);

    public HomeBar? FindUIMainGroupController() => HomeBar.Instance;

    public GameObject FindUIRootEffectPoint() => UIRoot.Instance.EffectRoot;

    public void PlayCardSoftGuideEffect(GameObject cardTr, ShowSoftGuideArrow arrowState) =>
        Table?.PlayCardTrSoftGuide(cardTr, arrowState);

    public void OpenCardPassSoftGuide() => Table?.OpenCardpassSoftGuide();

    public void CloseCardPassSoftGuide() => Table?.CloseCardPassSoftGuide();

    /// <summary>Whether dealing this code helps with the padlocks of the level on the table; true without one.</summary>
    public bool IsUnlcokPadLock(int cardIndex) => Table?.Level.IsUnlcokPadLock(cardIndex) ?? true;

    public GameObject? FindCardPassWindowFlyGoldPoint() => Table?.FindFlyGoldPoint;

    /// <summary>Where a reward flies to; coins can also go to the box of what this level has brought.</summary>
    public Vector2 GetFlyItemDestPos(CardItemType type, CardPassFlyGoldDestType kind)
    {
        var isForBox = type == CardItemType.Gold && kind == CardPassFlyGoldDestType.BoxGold;
        return isForBox && Table is { } table && !UIManager.Instance.IsWindowOpen(UINameConst.ShopUI)
            ? table.Node.Find("SafeArea/TempBoxContent/GoldGroup/Icon")!.CanvasPosition
            : GetFlyItemDestPos(type);
    }

    /// <summary>Where an item flies to that is won in a level; the middle of the screen for none.</summary>
    public Vector2 GetFlyItemDestPos(HotelItemConfig? item) =>
        item is null ? Vector2.Zero : GetFlyItemDestPos((CardItemType)item.ItemType, CardPassFlyGoldDestType.BoxGold);
}
