/*
 * Fills one cell of the design panel from a room item and passes taps on it to the caller's
 * action. The constructor does nearly all the work: it picks one of two picture nodes, then sets
 * the video mask, the price and the reputation badge, all read once from the item. Afterwards only
 * the selection and the unlock animation change the cell, through the public methods.
 */
using System.Globalization;
using Engine;
using Engine.Animation;
using Engine.UI;
using Game.Common;
using Game.Frame;
using Game.Rooms.Model;

namespace Game.Rooms.Decorating;

/// <summary>One design on the panel: its picture, and what it takes to have it.</summary>
public sealed partial class UISelectableItem : UIGameObjectWrapper
{
    /// <summary>
    /// Fixed at construction, so that each later selection knows whether to show the second frame
    /// too.
    /// </summary>
    private readonly bool hasSpecialTag;

    internal UISelectableItem(GameObject cell, RoomItem item, int gainedExp, Action onTap)
        : base(cell)
    {
        Item = item;
        BindButton("", onTap);
        var isSpecial = item.Node.Config.UseSpecialIcon;
        GetItem("IconTestureNew")!.Active = isSpecial;
        GetItem("IconTesture")!.Active = !isSpecial;
        var icon = GetItem<Image>(isSpecial ? "IconTestureNew" : "IconTesture")!;
        // The picture of a surface fills its square. A piece of furniture has margins, so its picture is larger.
        icon.Sprite = item.Icon;
        icon.Node.Scale = new Vector2(item.IsDissolution ? 1 : 1.2f);
        var needsVideo = OffersVideo(item);
        GetItem("AdsMask")!.Active = needsVideo;
        // Unlike the video case, this ignores ownership: an owned wand design keeps its special
        // frame, an owned video design loses it.
        var needsWand = item.IsMagicWandItem && !item.WatchVideo;
        hasSpecialTag = needsVideo || needsWand;
        ShowPrice();
        SetReputationExpUI(gainedExp);
        updateStatus(item.room.Data.IsItemNew(item.Node.Id, item.GraphicId));
    }

    public RoomItem Item { get; }

    /// <summary>Whether a video pays for the design, too.</summary>
    internal static bool OffersVideo(RoomItem item) => item is { WatchVideo: true, IsPurchased: false };

    /// <summary>
    /// Running tweens are killed first, so that quick taps don't leave two scalings working against
    /// each other.
    /// </summary>
    public void SetSelected(bool selected)
    {
        GetItem("SelectedBase")!.Active = selected;
        GetItem("SelectedBaseAds")!.Active = selected && hasSpecialTag;
        GameObject!.KillTweens();
        GameObject!.ScaleTo(selected ? 1.04f : 0.94f, 0.2f).SetEase(Ease.OutBack);
    }

    /// <summary>Draws attention to a design that has just become available.</summary>
    public void updateStatus(bool newTag)
    {
        // False starts nothing, and does not stop an animation that is already due.
        if (newTag)
            Tweens.Delay(0.3f, () => GameObject!.GetOrAdd<Animator>().Play("FurnitureItem_unlock_animate"), GameObject);
    }

    private void ShowPrice()
    {
        var icon = GetItem<Image>("WithPriceTag/PriceGroup/Icon")!;
        var text = GetItem<Label>("WithPriceTag/PriceGroup/Text")!;
        // Null for an owned design and for one with an empty price list; of several prices only
        // the first is shown.
        var price = Item.IsPurchased ? null : Item.Price.FirstOrDefault();
        var isLocked = Item.ItemStatus == RoomItem.Status.Lock;
        icon.Node.Active = Item.IsPurchased || isLocked || price is not null;
        // The lock replaces only the icon: a locked design that costs 300 shows the lock beside
        // "300".
        if (price is null || isLocked)
            icon.Show(isLocked ? "icons/lock" : "ui/check");
        else
            icon.Sprite = UserData.Instance.GetResourceIcon(price.id);
        text.Text =
            price is not null ? $"{price.count}"
            : Item.IsPurchased ? Label.Translate("UI_decor_owned")
            : Item.WatchVideo ? Label.Translate("UI_decor_video")
            : Label.Translate("UI_home_style_free");
    }

    private void SetReputationExpUI(int amount)
    {
        var hooks = MethodInjector.I;
        // With an amount of 0 the hook is not asked at all.
        GetItem("ReputationBag")!.Active =
            amount > 0 && hooks.ExCanShowSelectUIRepBadge(static () => Reputation.Instance.Model is { IsUnlockReputation: true });
        var number = GetItem<Label>("ReputationBag/Num")!;
        number.Text = amount.ToString(CultureInfo.InvariantCulture);
        number.Node.Active = hooks.ExShouldShowSelectBagNum(true);
        RoomSteps.DressExpBadge(GetItem<Image>("ReputationBag/Icon")!);
    }
}
