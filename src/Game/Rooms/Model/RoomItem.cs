using Engine;
using Engine.Drawing;
using Game.Config.Rooms;
using Game.Config.RoomViews;
using Game.Frame;
using Game.Rooms.Graphics;
using Sdk.Assets;

namespace Game.Rooms.Model;

/// <summary>One design of a place, or the old piece that stands there until one is chosen.</summary>
public sealed partial class RoomItem
{
    private const int MagicWandOrder = 4;

    private readonly RoomItemCfg view;
    private readonly TableRoom_Item? row;

    public RoomItem(RoomItemCfg viewConfig, RoomNode roomNode)
    {
        view = viewConfig;
        Node = roomNode;
        row = DataVisiter.Instance.GetItemConfig(view.id);
        if (!IsInitOk)
            Log.Warning($"Design {view.id} has no row");
        Price = row is null || IsOld ? [] : RoomData.PriceOf(row);
        Graphic = new RoomItemGraphic(this);
    }

    public enum Status
    {
        Lock = -1,
        UnBuy = 0,
        Pending = 1,
        Received = 2,
    }

    public bool IsInitOk => row is not null || IsOld;

    /// <summary>The id of its place, "_" and a number.</summary>
    public string GraphicId => view.id;

    public int Id => row?.Id ?? 0;

    public RoomNode Node { get; }

    public Room room => Node.Room;

    /// <summary>Its picture, and all its motions.</summary>
    public RoomItemGraphic Graphic { get; }

    /// <summary>The name of its motions; empty for those of a piece that stands on the floor.</summary>
    public string Controller => view.animItemCfg.controller;

    public List<AnimItemEffect> Effects => view.animItemCfg.effects;

    /// <summary>A wall, a floor or the like: it is wiped over and does not drop.</summary>
    public bool IsDissolution => Node.Config.ChangeType == 1;

    public bool IsOld => view.oldFurItemCfg.isOld;

    public int SortOrder => row?.SortOrder ?? 0;

    public bool IsMagicWandItem => SortOrder == MagicWandOrder;

    /// <summary>Each resource stands in it once.</summary>
    public List<ItemData> Price { get; }

    public bool IsFree => Price.Count == 0;

    public bool WatchVideo => row?.Watch_Vedio ?? false;

    /// <summary>Text key of its name.</summary>
    public string NameKey => row?.Beijzhu5 ?? "";

    public int Exp => row?.Item_Exp ?? 0;

    public Sprite? Icon => row is null ? null : GetItemIcon(GraphicId, room.ResId, row.Beijzhu6);

    public Status ItemStatus
    {
        get => room.Data.GetItemStatus(Node.Id, GraphicId);
        set => room.Data.GetItemStorage(Node.Id, GraphicId).Status = (int)value;
    }

    public bool IsPurchased => ItemStatus is Status.Received or Status.Pending;

    /// <summary>Where its bubble points, in room pixels from the middle.</summary>
    public Vector2 Offset { get; private set; }

    /// <summary>An icon of the room, found by its name alone.</summary>
    public static Sprite? GetItemIcon(string itemId, int roomResId, string spritename) =>
        ResourcesManager.Instance.GetSprite($"Icon{roomResId}", spritename);

    /// <summary>
    /// Places the design in the room. Of the offsets that match the designs of other places, the last one moves it.
    /// </summary>
    public void UpdateSpriteAndOffset()
    {
        var offsets = view.offsetItemCfg.pos;
        // A key names a design of the place on which this one stands: the room then moves both together.
        if (offsets.FindLast(static offset => offset.key.Length > 0) is { } keyed)
            Node.ParentId = DataUtils.NodeOf(keyed.key);
        var fitting = offsets.FindLast(offset =>
            offset.key.Length == 0
            || room.AllNodesDic.GetValueOrDefault(DataUtils.NodeOf(offset.key))?.CurrentItem?.GraphicId == offset.key
        );
        Offset = fitting?.value ?? Vector2.Zero;
        // In its tree the design stands at the first offset.
        Graphic.SetItemSprite(fitting is null ? Vector2.Zero : Offset - offsets[0].value);
        CheckTriggeredSubPart();
    }

    public void CheckTriggeredSubPart()
    {
        foreach (var (path, nodeId) in Node.PartShowByOtherNode)
            if (room.Data.IsNodeOwned(nodeId))
                Graphic.ToggleSubPart(path, true);
        foreach (var (path, nodeId) in Node.PartHideByOtherNode)
            if (room.Data.IsNodeOwned(nodeId))
                Graphic.ToggleSubPart(path, false);
    }

    /// <summary>Shows a design that was just bought as it arrives.</summary>
    public void PendingReceived()
    {
        Node.Install(this);
        Graphic.OnChangeDifferentItem(null, firstConfirm: true);
    }

    public void SaveSelection() => room.SetSelectedItem(Node.Id, GraphicId);

    /// <summary>Whether the design has a solid pixel at this place of the screen. Always false for an old piece.</summary>
    public bool TouchTest(Vector2 screenPos) => !IsOld && Graphic.TouchTest(screenPos);
}
