/*
 * Connects the buttons of the level's screen to the level and keeps boosters and hands up to date.
 * A hand's tap goes through Drop, which throws the goods and tells the guide. A booster's tap goes
 * through TryBooster, which refuses or calls UseBooster; that spends one or opens an offer and
 * pauses the level until OnWindowClosed sees the same window close. BindButtons must run once
 * before any tap can arrive.
 */
using Engine;
using Engine.Animation;
using Engine.UI;
using Game.Common;
using Game.Frame;
using Game.UI;
using Sdk.Storage;
using static Protocol.BiEventQuillane.Types;

namespace Game.Hotel;

// Pause, the two boosters, and the waiter's hands.
public sealed partial class HotelGameUIController
{
    private const string Hands = "HandsIndicator/";

    /// <summary>
    /// The item ids last drawn. They start at -1, so that a first reading of 0 already counts as a
    /// change and empty hands are drawn too.
    /// </summary>
    private (int Left, int Right) held = (-1, -1);
    /// <summary>
    /// Set only while the purchase window from UseBooster is open; it ties that pause to its
    /// Resume.
    /// </summary>
    private UIWindow? offer;

    public GameObject PauseBtn => GetItem("TopRight/PauseButton");

    public GameObject LeftHandBtn => GetItem(Hands + "LeftHand");

    public GameObject RightHandBtn => GetItem(Hands + "RightHand");

    public GameObject ClearStepBtn => GetItem(Hands + "ClearStep");

    /// <summary>The button of a booster, by its item; null for any other item.</summary>
    public GameObject? BoosterButton(int itemId) =>
        itemId switch
        {
            BoosterItems.HelpingHand => GetItem("TopRight/Boost1"),
            BoosterItems.Sweets => GetItem("TopRight/Boost2"),
            _ => null,
        };

    public void OnClickPauseBtn() => OpenPause(popsIn: true);

    public void OnClickLeftHandBtn() => Drop(HandType.LeftHand, HotelGGEventTypeEnum.DropLeft);

    public void OnClickRightHandBtn() => Drop(HandType.RithtHand, HotelGGEventTypeEnum.DropRight);

    public void OnClickClearStepBtn() => Level.ClearSteps();

    public void OnClickBooster1() => TryBooster(BoosterItems.HelpingHand);

    public void OnClickBooster2() => TryBooster(BoosterItems.Sweets);

    /// <summary>
    /// Uses one booster up; the level hears of it and lets it work. If the player has none, one is offered, and the level waits.
    /// </summary>
    public void UseBooster(int itemId)
    {
        AudioManager.Instance.PlaySound("sfx_ui_Common_ClickButton");
        var isSpent = false;
        var reason = new HotelChangeReason(ItemChangeReason.PlayLevel) { data1 = $"{Level.Config.LevelId}" };
        // The result comes out through the captured variable, so this relies on InOneWrite having
        // run the action when it returns.
        StorageManager.Instance.InOneWrite(() => isSpent = HotelItemModel.Instance.CostItem(itemId, 1, reason));
        if (isSpent)
            return;
        offer = UIManager.Instance.OpenWindow(UINameConst.PurchaseItemUI, UIWindowType.PopupTip, itemId);
        // Without a window there would be no closing to resume the level, so it pauses only if one
        // has opened.
        if (offer)
            Level.Pause();
    }

    private void BindButtons()
    {
        BindClick("TopRight/PauseButton", OnClickPauseBtn);
        BindClick(Hands + "LeftHand", OnClickLeftHandBtn);
        BindClick(Hands + "RightHand", OnClickRightHandBtn);
        BindClick(Hands + "ClearStep", OnClickClearStepBtn, "sfx_ui_Common_Cancel");
        // The handlers play the sound themselves, since only they know whether the tap is accepted
        // or refused.
        BindClick("TopRight/Boost1", OnClickBooster1, "").Careful = true;
        BindClick("TopRight/Boost2", OnClickBooster2, "").Careful = true;
    }

    private static void OpenPause(bool popsIn) =>
        UIManager.Instance.OpenWindow(UINameConst.GamePause, UIWindowType.PopupTip, Level.Config.LevelNumber, popsIn);

    private static void Drop(HandType hand, HotelGGEventTypeEnum lesson)
    {
        // Read before the throw, which may empty the hand; the guide needs the id of what was
        // dropped.
        var id = Level.Held(hand);
        // Also an empty hand's throw is told, and changes nothing.
        Level.Throw(hand);
        // An id of 0 or less means an empty hand, and the guide hears nothing of it.
        if (id <= 0)
            return;
        // Two events for one drop: the first names the item, the second the hand.
        EventDispatcher.Queue(new HotelGuideGameEvent(HotelGGEventTypeEnum.DropItem, id));
        EventDispatcher.Queue(new HotelGuideGameEvent(lesson));
    }

    // A booster that would have no effect is not used up.
    internal void TryBooster(int itemId)
    {
        var items = HotelItemModel.Instance;
        if (!Level.IsRunning && !Level.IsInGuide)
            return;
        // With none in stock, CanUse is not asked, so the tap leads to the offer. With two in
        // stock and no use for them, the icon shakes and both remain.
        if (items.ItemNumber(itemId) < 1 || Level.CanUse(items.GetItemTypeById(itemId)))
        {
            UseBooster(itemId);
            return;
        }
        AudioManager.Instance.PlaySound("sfx_Level_NoItem");
        var icon = GetItem("Icon", BoosterButton(itemId));
        // Quick taps do not pile up shakes: the icon must be at rest first.
        if (!icon.HasTweens())
            icon.Shake(5, 0.3f);
    }

    private void OnWindowClosed(UIWindow closed)
    {
        // Other windows close too, and they must not resume the level from here.
        if (offer is null || closed != offer)
            return;
        offer = null;
        // The player may have bought some, so the counts are read again before play goes on.
        RefreshBoosters();
        Level.Resume();
    }

    public void RefreshBoosters()
    {
        foreach (var itemId in (int[])[BoosterItems.HelpingHand, BoosterItems.Sweets])
        {
            // Never null here, because BoosterButton knows both of these ids.
            var button = BoosterButton(itemId)!;
            var count = HotelItemModel.Instance.ItemNumber(itemId);
            button.Active = HotelItemModel.Instance.IsUnlock(itemId);
            // At a count of 0 the add button takes the place of the one with the number.
            GetItem("AddButton", button).Active = count == 0;
            GetItem("BuyButton", button).Active = count != 0;
            GetItem<Label>("BuyButton/Count", button).Text = $"{count}";
        }
    }

    private void ShowHands()
    {
        var left = Level.Held(HandType.LeftHand);
        var right = Level.Held(HandType.RithtHand);
        if (left != held.Left)
            ShowHand("Left", HandType.LeftHand);
        if (right != held.Right)
            ShowHand("Right", HandType.RithtHand);
        held = (left, right);
    }

    private void ShowHand(string side, HandType hand)
    {
        // The same limit as in Drop: only an id above 0 is a held item. The tappable hand and its
        // empty background are never shown together.
        var isFull = Level.Held(hand) > 0;
        GetItem($"{Hands}{side}Hand").Active = isFull;
        GetItem($"{Hands}BG{side}").Active = !isFull;
        GetItem<Image>($"{Hands}{side}Hand/{side}Item").Sprite = Level.HeldPicture(hand);
    }
}
