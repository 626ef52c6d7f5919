using Engine;
using Game.Frame;

namespace Game.Rooms.Model;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public sealed partial class RoomNode
{
    public RoomItem? FocusTargetItem => CurrentItem ?? items.FirstOrDefault();

    public int CurrentEarnedExp
    {
        get => Room.Data.GetNodeStorage(Id).EarnedExp;
        set => Room.Data.GetNodeStorage(Id).EarnedExp = value;
    }

    public ItemData UnlockCost => Price;

    public Vector2 WorldPos => Offset / GameObject.WorldUnit;

    public bool HaveMagicWandItem() => ItemListWithOutOld.Exists(static item => item.IsMagicWandItem);

    public bool HaveItemCanDecorByWand() =>
        ItemListWithOutOld.Exists(static item =>
            item is { ItemStatus: RoomItem.Status.UnBuy, Price: [{ id: ResourceId.MagicWand } wands, ..] }
            && UserData.Instance.CanAfford(wands)
        );
}
