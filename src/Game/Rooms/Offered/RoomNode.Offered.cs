using Engine;
using Game.Frame;
using Game.Rooms.Decorating;

namespace Game.Rooms.Model;

public sealed partial class RoomNode
{
    /// <summary>The furniture there now, or else the one that was set here.</summary>
    public RoomItem? FocusTargetItem
    {
        get => CurrentItem ?? field ?? items.FirstOrDefault();
        set;
    }

    /// <summary>Its bubble, while the window with the bubbles is open.</summary>
    public UIBubble? Bubble => UIDecorationMainController.I?.GetBubble((int)Id);

    public int CurrentEarnedExp
    {
        get => Room.Data.GetNodeStorage(Id).EarnedExp;
        set => Room.Data.GetNodeStorage(Id).EarnedExp = value;
    }

    public ItemData UnlockCost => Price;

    public Vector2 WorldPos => Offset / GameObject.WorldUnit;

    /// <summary>Shows a design; without an id, the old piece. An unknown id changes nothing.</summary>
    /// <param name="onSelectEffect">The piece answers as to a tap.</param>
    /// <param name="onConfirm">The design is here to stay.</param>
    /// <param name="onFirstShowUp">The piece drops in, in place of answering.</param>
    public void SetItem(string? itemId, bool onSelectEffect = false, bool onConfirm = false, bool onFirstShowUp = false)
    {
        var design = string.IsNullOrEmpty(itemId) ? OldItem : GetItem(itemId) ?? CurrentItem ?? OldItem;
        if (design is null || !(onSelectEffect || onConfirm || onFirstShowUp))
        {
            Show(design);
            return;
        }
        if (onConfirm)
            Install(design);
        if (onSelectEffect || onFirstShowUp)
            Try(design);
        if (onFirstShowUp)
            design.Graphic.OnFirstShowUp();
    }

    public void AnimateOldItem()
    {
        OldItem?.Graphic.Toggle(true);
        OldItem?.Graphic.Disappear();
    }

    public bool HaveMagicWandItem() => ItemListWithOutOld.Exists(static item => item.IsMagicWandItem);

    public bool HaveItemCanDecorByWand() =>
        ItemListWithOutOld.Exists(static item =>
            item is { ItemStatus: RoomItem.Status.UnBuy, Price: [{ id: ResourceId.MagicWand } wands, ..] }
            && UserData.Instance.CanAfford(wands)
        );
}
