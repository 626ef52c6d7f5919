using Engine;
using Game.Config.Rooms;
using Game.Rooms.Graphics;

namespace Game.Rooms.Model;

/// <summary>
/// One room of the hotel. Its <see cref="Data"/> is always there; its picture and its places only while it is on screen.
/// </summary>
public sealed partial class Room(int roomId, int resId)
{
    /// <summary>Size of every room's picture.</summary>
    public const float DESIGN_WIDTH = 1625;
    public const float DESIGN_HEIGHT = 966;

    /// <summary>Drawing order of the hindmost furniture.</summary>
    public const int QUEUE_BASE_ITEM = 10;

    public const string ANI_FIRST_CONFIRM = "first_confirm";
    public const string ANI_CHOICE = "Choice";
    public const string ANI_FirstShowUp = "firstShowUp";
    public const string ANI_CompleteShow = "first_confirm01";
    public const string ANI_CONFIRM = "confirm";
    public const string ANI_TRANSPORT = "transport";
    public const string ANI_NORMAL = "Normal";

    public int Id => roomId;

    /// <summary>The number of its pictures and view files.</summary>
    public int ResId => resId;

    public RoomData Data { get; } = new(roomId);

    /// <summary>Its places, in the order of the view files.</summary>
    public Dictionary<long, RoomNode> AllNodesDic { get; } = [];

    /// <summary>Its picture while it is on screen.</summary>
    public RoomGraphic? Graphic { get; private set; }

    /// <summary>The top of its picture; what hangs below it counts in room pixels from the middle.</summary>
    public GameObject? transform => Graphic?.transform;

    public bool IsUnlock => Data.Unlocked;

    public bool NeedClean => Data.RoomConfig.NeedClean && !Data.AlreadyClean;

    /// <summary>Its show was played.</summary>
    public bool IsComplete => Data.IsShowComplete;

    public uint EnterTimes
    {
        get => Data.EnterTime;
        set => Data.EnterTime = value;
    }

    public int FurnishedCount => Data.FurnishedCount;

    public int OwnNodeCount => Data.CurrentOwnNodeCount;

    public int NodeCount => Data.RoomConfig.SumNodeCount;

    public bool HasAllPlaces => Data.HasAllPlaces;

    public bool IsToBeContinuedRoomLevel => Data.IsToBeContinuedRoomLevel;

    public void PreloadRoomCfg() => DataVisiter.Instance.GetRoomNodeViewConfig(resId);

    public void Unlock() => Data.Unlocked = !IsToBeContinuedRoomLevel;

    /// <summary>Builds the picture, with all that the player has chosen.</summary>
    public void InitGraphic()
    {
        InitCamera();
        Graphic = new RoomGraphic(this);
        InitNodes();
        foreach (var node in AllNodesDic.Values)
            node.ShowChosen();
        HideReplaced();
        Data.UpdateCurrentSuggestNode();
    }

    public bool IsCurrentRoomReady() => Graphic is { IsReady: true } && AllNodesDic.Values.All(static node => node.IsReady());

    /// <summary>Takes the picture away and frees its memory.</summary>
    public void ClearGraphic()
    {
        foreach (var node in AllNodesDic.Values)
            node.Dispose();
        AllNodesDic.Clear();
        Graphic?.Dispose();
        Graphic = null;
    }

    /// <summary>A place of the room on screen; null and a log line for another.</summary>
    public RoomNode? GetNode(long nodeID)
    {
        if (!AllNodesDic.TryGetValue(nodeID, out var node))
            Log.Warning($"Room {roomId} has no place {nodeID}");
        return node;
    }

    public void SetSelectedItem(long nodeId, string itemId) => Data.GetNodeStorage(nodeId).SelectedItemId = itemId;

    /// <summary>Writes down a design as paid for and chosen.</summary>
    public void BuyItem(long nodeId, string itemId)
    {
        if (!Data.BuyItem(nodeId, itemId))
            Log.Info($"Design {itemId} is owned already");
    }

    /// <summary>
    /// The foremost place with a design at a pixel of the screen. Old furniture does not count, and hides nothing.
    /// </summary>
    public RoomNode? TapTest(Vector2 screenPos) =>
        AllNodesDic.Values.Where(node => node.TouchTest(screenPos)).MaxBy(static node => node.RenderQueue);

    public List<RoomItem> GetAllItemsOfRoom() => [.. AllNodesDic.Values.SelectMany(static node => node.ItemListWithOutOld)];

    /// <summary>The places with some of their designs, not all.</summary>
    public List<RoomNode> GetAllPurchasedNode() =>
        [.. AllNodesDic.Values.Where(static node => node.NodeStatus == RoomNode.Status.HaveItemPurchased)];

    /// <summary>Furnishes the places that are bought together with another one: ids, separated by commas.</summary>
    public void AutoInstallNode(string addition_nodes)
    {
        foreach (var entry in addition_nodes.Split(',', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries))
        {
            if (GetNode(DataUtils.NodeOf(entry)) is not { } node)
                continue;
            if (node.ItemListWithOutOld.Count == 0 || Data.IsNodeOwned(node.Id))
                continue;
            Data.BuyNodeSuccess(node.Id);
            foreach (var item in node.ItemListWithOutOld)
                BuyItem(node.Id, item.GraphicId);
            var first = node.ItemListWithOutOld[0];
            first.SaveSelection();
            node.RefreshNodeStatus();
            node.Install(first);
            first.Graphic.OnChangeDifferentItem(null, firstConfirm: false);
        }
    }

    // What a piece looks like can depend on other places in three ways. It stands on another piece and moves with its design
    // (ParentId). Some of its parts come or go once another place is owned (SubPart). And of a group of parts it shows the one that
    // fits another place's design (AlongWith).

    /// <summary>Moves the things that stand on a place, or hang from it, after its design has changed.</summary>
    public void UpdateNodeIfParentIs(long nodeId)
    {
        foreach (var node in AllNodesDic.Values)
            if (node.ParentId == nodeId)
                node.UpdateItemOffset();
    }

    /// <summary>Shows and hides the parts that depend on other places being owned.</summary>
    public void CheckTriggeredSubPart()
    {
        foreach (var node in OwnedNodes)
            node.CheckTriggeredSubPart();
    }

    /// <summary>Shows the parts that go with the designs of other places.</summary>
    public void InitAlongWithNodeGraphic()
    {
        foreach (var node in OwnedNodes)
            node.CheckPartAlongWith();
    }

    /// <summary>Updates the places with parts that depend on the piece at this place.</summary>
    public void ChangeAlongWithNodeGraphic(long graphicid)
    {
        foreach (var node in OwnedNodes)
            if (node.PartAlongWithItems.Exists(part => part.along_node == graphicid))
                node.CheckPartAlongWith();
    }

    /// <summary>Hides what one place replaces, with an animation. The place itself stays.</summary>
    public void HideReplacedBy(RoomNode place)
    {
        foreach (var node in ReplacedBy(place))
            node.AnimateHideNode();
    }

    // Hides at once everything that the furnished places replace.
    private void HideReplaced()
    {
        foreach (var place in AllNodesDic.Values)
            if (place.NodeStatus > RoomNode.Status.Own)
                foreach (var node in ReplacedBy(place))
                    node.HideNode();
    }

    private IEnumerable<RoomNode> OwnedNodes => AllNodesDic.Values.Where(node => Data.IsNodeOwned(node.Id));

    private IEnumerable<RoomNode> ReplacedBy(RoomNode node) =>
        node.Config.Node_Hide.Select(id => AllNodesDic.GetValueOrDefault(id)).OfType<RoomNode>();

    private void InitNodes()
    {
        List<TableRoom_Node> rows = DataVisiter.Instance.GetRoomNodeCfg(roomId) ?? [];
        foreach (var view in DataVisiter.Instance.GetRoomNodeViewConfig(resId)?.roomNodes ?? [])
        {
            if (rows.Find(row => row.Id == view.id) is not { } row)
                Log.Warning($"Room {roomId} has no row for its place {view.id}");
            else if (AllNodesDic.ContainsKey(view.id))
                Log.Warning($"Room {roomId} has its place {view.id} twice");
            else
                AllNodesDic[view.id] = new RoomNode(view, row, this);
        }
    }
}
