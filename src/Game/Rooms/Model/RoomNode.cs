using Engine;
using Engine.Drawing;
using Engine.UI;
using Game.Config.Rooms;
using Game.Config.RoomViews;
using Game.Frame;
using Game.Rooms.Graphics;

namespace Game.Rooms.Model;

/// <summary>A place in the room on screen: stars buy it, and one of its designs stands there.</summary>
public sealed partial class RoomNode
{
    private readonly RoomNodeCfg view;
    private readonly List<RoomItem> items;
    private RoomItem? beforeShow;

    // What stands here to stay, while the player may be trying others in its place.
    private RoomItem? installed;

    public RoomNode(RoomNodeCfg graphicConfig, TableRoom_Node gameConfig, Room room)
    {
        view = graphicConfig;
        Config = gameConfig;
        Room = room;
        transform = new GameObject($"Node_{Id}", room.transform);
        transform.Add<Canvas>().Order = RenderQueue;
        PartShowByOtherNode = PartAlongWithItem.ParseNodes(Config.PartShowByOtherNode);
        PartHideByOtherNode = PartAlongWithItem.ParseNodes(Config.PartHideByOtherNode);
        PartAlongWithItems = PartAlongWithItem.Parse(Config.ShowAlongWithNodeItem);
        items = [.. view.ItemCfgs.Select(item => new RoomItem(item, this)).Where(static item => item.IsInitOk)];
        ItemListWithOutOld = [.. items.Where(static item => !item.IsOld).OrderBy(static item => item.SortOrder)];
    }

    public enum Status
    {
        Lock = 0,
        Unlock = 1,
        Own = 2,
        HaveItemPurchased = 3,
        AllItemPurchased = 4,
    }

    public long Id => view.id;

    public TableRoom_Node Config { get; }

    public Room Room { get; }

    public GameObject transform { get; }

    /// <summary>The furniture there now: a design, the old piece, or none.</summary>
    public RoomItem? CurrentItem { get; private set; }

    /// <summary>The designs, in the order in which they are offered.</summary>
    public List<RoomItem> ItemListWithOutOld { get; }

    /// <summary>The place on whose design this one's position depends; 0 for none.</summary>
    public long ParentId { get; set; }

    public Dictionary<string, int> PartShowByOtherNode { get; }

    public Dictionary<string, int> PartHideByOtherNode { get; }

    public List<PartAlongWithItem> PartAlongWithItems { get; }

    public Status NodeStatus => Room.Data.GetNodeStatus(Id);

    public ItemData Price => RoomData.PriceOf(Config);

    /// <summary>Higher is further in front.</summary>
    public int RenderQueue => view.baseNodeCfg.renderQueue + Room.QUEUE_BASE_ITEM;

    /// <summary>True when nothing is left to buy here.</summary>
    public bool PreviewGreen =>
        ItemListWithOutOld.TrueForAll(static item => item.IsPurchased || item is { IsFree: true, WatchVideo: false });

    /// <summary>Where its bubble points, in room pixels from the middle.</summary>
    public Vector2 Offset => CurrentItem?.Offset ?? FirstOffset ?? Vector2.Zero;

    /// <summary>The position on the screen; the corner of the screen for an empty place that has none.</summary>
    public Vector2 ScreenPos =>
        CurrentItem is null && FirstOffset is null ? Vector2.Zero : RoomItemGraphic.ConvertOffsetToScreenPos(Room.Camera, Offset);

    private Vector2? FirstOffset => view.ItemCfgs.SelectMany(static item => item.offsetItemCfg.pos).FirstOrDefault()?.value;

    private RoomItem? OldItem => items.Find(static item => item.IsOld);

    // A design in the save may no longer exist.
    private RoomItem? Chosen => GetItem(Room.Data.GetNodeSelectedItemId(Id)) ?? OldItem;

    public void RefreshNodeStatus() => Room.Data.RefreshNodeStatus(Id);

    public RoomItem? GetItem(string? itemId) => items.Find(item => item.GraphicId == itemId);

    /// <summary>Shows the design that the player has chosen; before she has, the old piece.</summary>
    public void ShowChosen()
    {
        Show(Chosen);
        installed = CurrentItem;
    }

    public void ShowOldItem() => Show(OldItem);

    /// <summary>The player tries a design: it answers as to a tap.</summary>
    public void Try(RoomItem design)
    {
        Replace(design, CurrentItem);
        design.Graphic.OnSelected();
        // She will try the others, too.
        ItemListWithOutOld.ForEach(static item => item.Graphic.Preload());
    }

    /// <summary>Puts a design here to stay. The caller plays the motion that suits the occasion.</summary>
    public void Install(RoomItem design)
    {
        Replace(design, installed);
        installed = design;
    }

    // At once, without any motion.
    private void Show(RoomItem? design)
    {
        if (CurrentItem != design)
            CurrentItem?.Graphic.Clear();
        Put(design);
    }

    // The old piece leaves with a motion. A new wall or floor is at first covered by the last one, which fades or is wiped away.
    private void Replace(RoomItem? next, RoomItem? last)
    {
        if (CurrentItem is { IsOld: true } old && old != next)
            old.Graphic.Disappear();
        else if (CurrentItem != next)
            CurrentItem?.Graphic.Clear();
        Put(next);
        if (next is not { IsDissolution: true } || next == last)
            return;
        next.Graphic.SetLastRender(last?.Graphic.GetSprites() ?? []);
        if (last is not null)
            next.Graphic.SetLastParts(last.Graphic);
    }

    private void Put(RoomItem? next)
    {
        CurrentItem = next;
        next?.UpdateSpriteAndOffset();
        // Here and at other places, some parts come or go and some pieces move with the design next to them.
        CheckPartAlongWith();
        Room.ChangeAlongWithNodeGraphic(Id);
        Room.UpdateNodeIfParentIs(Id);
    }

    /// <summary>Moves the design after that of its parent place has changed.</summary>
    public void UpdateItemOffset() => CurrentItem?.UpdateSpriteAndOffset();

    /// <summary>Goes back from a design that was only tried to the chosen one.</summary>
    public void resetDefault()
    {
        Replace(Chosen, CurrentItem);
        CurrentItem?.Graphic.OnDeSelect(null);
    }

    public bool TouchTest(Vector2 screenPos) => CurrentItem?.TouchTest(screenPos) == true;

    public void CheckPartAlongWith()
    {
        foreach (var part in PartAlongWithItems)
            if (
                Room.Data.IsNodeOwned(part.along_node)
                && Room.AllNodesDic.GetValueOrDefault(part.along_node)?.CurrentItem?.GraphicId == part.node_item
            )
                CurrentItem?.Graphic.OnlyShowPart(part.part_relative_path);
    }

    public void CheckTriggeredSubPart() => CurrentItem?.CheckTriggeredSubPart();

    public void SwitchLight(bool lightOn) => CurrentItem?.Graphic.SwitchLight(lightOn);

    /// <summary>Shows the old piece and remembers the design.</summary>
    public void ClearToOriginGraphic()
    {
        beforeShow = CurrentItem;
        ShowOldItem();
        installed = CurrentItem;
    }

    /// <summary>Brings the remembered design back; the old piece leaves.</summary>
    public void BackToNormalGraphic()
    {
        if (beforeShow is { } design)
            Install(design);
    }

    public void HideNode() => transform.Active = false;

    // The clip "appear" is the way out: it makes room for another place, whose furniture appears.
    public void AnimateHideNode()
    {
        if (transform.Active)
            CurrentItem?.Graphic.PLayAppear(HideNode);
    }

    public bool IsReady() => CurrentItem?.Graphic.IsReady ?? true;

    public void Dispose() => items.ForEach(static item => item.Graphic.Dispose());
}
