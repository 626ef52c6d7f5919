using Game.Config.Rooms;
using Game.Frame;
using Sdk.Storage;

namespace Game.Rooms.Model;

/// <summary>
/// How far a room has come: its table rows and its record in the save, with the rules of places and designs. It draws nothing.
/// </summary>
public sealed partial class RoomData
{
    private readonly IReadOnlyList<TableRoom_Node> nodes;
    private readonly IReadOnlyList<TableRoom_Item> items;
    private readonly StorageRoom record;

    /// <summary>A room of the player's own hotel.</summary>
    public RoomData(int roomId)
        : this(
            DataVisiter.Instance.GetRoomCfg(roomId) ?? throw new ArgumentException($"There is no room {roomId}"),
            DataVisiter.Instance.GetRoomNodeCfg(roomId) ?? [],
            DataVisiter.Instance.GetRoomItemConfig(),
            RecordOf(roomId)
        ) { }

    public RoomData(TableRoom room, IReadOnlyList<TableRoom_Node> nodes, IReadOnlyList<TableRoom_Item> items, StorageRoom record)
    {
        RoomConfig = room;
        this.nodes = nodes;
        this.items = items;
        this.record = record;
        Open();
    }

    public TableRoom RoomConfig { get; }

    public int MapId => RoomConfig.MapId;

    public string HomeMusic => RoomConfig.HomeMusic;

    public string RoomName => RoomConfig.Room_Name;

    /// <summary>Places of the room before that open this one.</summary>
    public int UnlockNeedOwnNodeCount => RoomConfig.UnlockNodeCount;

    /// <summary>True for a room that is only announced.</summary>
    public bool IsToBeContinuedRoomLevel => RoomConfig.Start_Node <= 0;

    /// <summary>
    /// The places that invite the player to act, as of the last <see cref="UpdateCurrentSuggestNode"/>. Only the room on screen has
    /// some.
    /// </summary>
    public Dictionary<int, TableRoom_Node> SuggestNodesDic { get; } = [];

    /// <summary>The room on screen. When that is another room, none of this room's places is found in it.</summary>
    public Room? CurrentRoom => RoomManager.Instance.CurrentInRoom;

    public bool Unlocked
    {
        get => record.Unlocked;
        set => record.Unlocked = value;
    }

    /// <summary>The show of the finished room has begun once.</summary>
    public bool IsShowComplete
    {
        get => record.AlreadyComplete;
        set => record.AlreadyComplete = value;
    }

    /// <summary>True once the scene with which the room begins was offered.</summary>
    public bool HasOfferedFirstScene
    {
        get => record.AlreadyUnlockDialogue;
        set => record.AlreadyUnlockDialogue = value;
    }

    public bool IsAlreadyReward
    {
        get => record.AlreadyReward;
        set => record.AlreadyReward = value;
    }

    public bool AlreadyShared
    {
        get => record.AlreadyShare;
        set => record.AlreadyShare = value;
    }

    public bool AlreadyClean
    {
        get => record.AlreadyClean;
        set => record.AlreadyClean = value;
    }

    public uint EnterTime
    {
        get => record.EnterTime;
        set => record.EnterTime = value;
    }

    /// <summary>Every place that the room needs is owned: with their designs chosen, its show is due.</summary>
    public bool HasAllPlaces => nodes.Any(IsNeeded) && nodes.Where(IsNeeded).All(node => IsNodeOwned(node.Id));

    /// <summary>A place that the room needs is paid for, and its design is still to be chosen.</summary>
    public bool IsChoiceOpen => nodes.Any(node => IsNeeded(node) && IsNodeOwned(node.Id) && !IsNodeInstalled(node.Id));

    /// <summary>How many places have their furniture. The player sees this number.</summary>
    public int FurnishedCount => nodes.Count(node => Counts(node) && IsNodeInstalled(node.Id));

    /// <summary>The places that are paid for, whether or not a design is chosen.</summary>
    public int CurrentOwnNodeCount => nodes.Count(node => Counts(node) && IsNodeOwned(node.Id));

    /// <summary>The price of a place; nothing for a free one.</summary>
    public static ItemData PriceOf(TableRoom_Node node) => ItemData.Parse(node.Unlock_Cost);

    /// <summary>The price of a design, each resource once; empty for a free one.</summary>
    public static List<ItemData> PriceOf(TableRoom_Item item) =>
        ItemData.MergeList(ItemData.ParseList(item.Item_Price).Where(static cost => cost.count > 0));

    /// <summary>Opens the first place, and repairs what an earlier version or a closed game has left incomplete.</summary>
    public void Open()
    {
        if (!IsToBeContinuedRoomLevel)
            UnlockNode(RoomConfig.Start_Node);
        foreach (var node in nodes)
            Reconcile(node.Id);
        UpdateCurrentSuggestNode();
    }

    public void UnlockNode(long nodeId)
    {
        if (GetNodeStatus(nodeId) == RoomNode.Status.Lock)
            SetNodeStatus(nodeId, RoomNode.Status.Unlock);
        TryFreeBuy(nodeId);
    }

    /// <summary>An open place without a price is owned at once, and does not count as paid for.</summary>
    public void TryFreeBuy(long nodeId)
    {
        if (GetNodeStatus(nodeId) != RoomNode.Status.Unlock)
            return;
        var row = nodes.FirstOrDefault(node => node.Id == nodeId);
        if (row is not null && IsFree(row))
            SetNodeStatus(nodeId, RoomNode.Status.Own);
    }

    /// <summary>Writes down that a place was paid for, once.</summary>
    public void BuyNodeSuccess(long nodeId)
    {
        if (IsNodeOwned(nodeId))
            return;
        SetNodeStatus(nodeId, RoomNode.Status.Own);
        GetNodeStorage(nodeId).PurchasedOrder = record.PurchasedNodeCount;
        record.PurchasedNodeCount++;
    }

    /// <summary>Writes down that a design was paid for, and chooses it; false when it is owned already.</summary>
    public bool BuyItem(long nodeId, string itemId)
    {
        var item = GetItemStorage(nodeId, itemId);
        if (item.Status != (int)RoomItem.Status.UnBuy)
            return false;
        GetNodeStorage(nodeId).SelectedItemId = itemId;
        item.Status = (int)RoomItem.Status.Received;
        return true;
    }

    /// <summary>Updates the status of a place when some or all of its designs are owned.</summary>
    public void RefreshNodeStatus(long nodeId)
    {
        var designs = items.Where(item => DataUtils.NodeOf(item.ItemId) == nodeId).ToList();
        var received = designs.Count(item => GetItemStatus(nodeId, item.ItemId) == RoomItem.Status.Received);
        if (received == designs.Count)
            SetNodeStatus(nodeId, RoomNode.Status.AllItemPurchased);
        else if (received > 0)
            SetNodeStatus(nodeId, RoomNode.Status.HaveItemPurchased);
    }

    public RoomNode.Status GetNodeStatus(long nodeId) => (RoomNode.Status)(Find(nodeId)?.Status ?? 0);

    public void SetNodeStatus(long nodeId, RoomNode.Status status) => GetNodeStorage(nodeId).Status = (int)status;

    public bool IsNodeOwned(long nodeId) => GetNodeStatus(nodeId) >= RoomNode.Status.Own;

    public bool IsNodeInstalled(long nodeId) => !string.IsNullOrEmpty(GetNodeSelectedItemId(nodeId));

    public string? GetNodeSelectedItemId(long nodeId) => Find(nodeId)?.SelectedItemId;

    /// <summary>The record of a place, made when it is missing.</summary>
    public StorageNode GetNodeStorage(long nodeId) => record.Nodes.GetOrAdd(nodeId, static id => new() { Id = id });

    /// <summary>The record of a design, made when it is missing.</summary>
    public StorageItem GetItemStorage(long nodeId, string itemId)
    {
        var node = GetNodeStorage(nodeId);
        if (node.Items.FirstOrDefault(item => item.Id == itemId) is { } known)
            return known;
        var item = new StorageItem { Id = itemId, Locked = StartsLocked(itemId) };
        node.Items.Add(item);
        return item;
    }

    public RoomItem.Status GetItemStatus(long nodeId, string itemId) =>
        GetItemStorage(nodeId, itemId) is { Locked: false } item ? (RoomItem.Status)item.Status : RoomItem.Status.Lock;

    /// <summary>The design has just become available.</summary>
    public bool IsItemNew(long nodeId, string itemId) => GetItemStorage(nodeId, itemId).NewStatus;

    public Dictionary<int, TableRoom_Node> GetAllNode() => nodes.ToDictionary(static node => node.Id);

    public Dictionary<int, TableRoom_Node> GetAllPreviewNode() => nodes.Where(Counts).ToDictionary(static node => node.Id);

    public void GetPurchasedItemCount(out int purchasedCount, out int totalCount)
    {
        purchasedCount = record.Nodes.Values.Sum(static node =>
            node.Items.Count(static item => item.Status == (int)RoomItem.Status.Received)
        );
        totalCount = items.Count(item => item.RoomRes_id == RoomConfig.RoomRes_id);
    }

    /// <summary>
    /// Opens the places that follow the furnished ones. Call it in the same write that furnishes them: a save without it looks
    /// broken and would be repaired.
    /// </summary>
    public void OpenFollowing()
    {
        foreach (var next in nodes.Where(node => IsNodeInstalled(node.Id)).SelectMany(static node => node.Node_Next))
            UnlockNode(next);
    }

    /// <summary>Opens the places that follow the furnished ones, and finds those that get a bubble.</summary>
    public void UpdateCurrentSuggestNode()
    {
        OpenFollowing();
        SuggestNodesDic.Clear();
        if (nodes.Count == 0)
            return;
        foreach (var node in nodes.Where(node => SuggestTest(node.Id)).Concat(nodes.Where(node => NewTest(node.Id))))
            SuggestNodesDic.TryAdd(node.Id, node);
        EventDispatcher.Queue(EventEnum.OnUpdateSuggestNode);
    }

    /// <summary>The place is on screen and can be bought or furnished.</summary>
    public bool SuggestTest(long nodeId) =>
        IsOnScreen(nodeId) && GetNodeStatus(nodeId) is RoomNode.Status.Unlock or RoomNode.Status.Own;

    /// <summary>The place is on screen and has a design that the player has not seen.</summary>
    public bool NewTest(long nodeId)
    {
        // IsItemNew would make a record for a place that has none.
        if (Find(nodeId) is null || CurrentRoom?.AllNodesDic.GetValueOrDefault(nodeId) is not { } node)
            return false;
        return node.ItemListWithOutOld.Exists(item => IsItemNew(nodeId, item.GraphicId));
    }

    /// <summary>True for a place that the player sees counted. The table's column says the opposite of its name.</summary>
    internal static bool Counts(TableRoom_Node node) => !node.Node_Count;

    /// <summary>True for a place without which the room is not complete.</summary>
    internal static bool IsNeeded(TableRoom_Node node) => Counts(node) && node.Is_Specail != 1;

    internal static bool IsFree(TableRoom_Node node) => PriceOf(node).count <= 0;

    private static StorageRoom RecordOf(int roomId) =>
        StorageManager.Instance.GetStorage<StorageHome>().Rooms.GetOrAdd(roomId, static id => new() { Id = id });

    // A furnished place without a chosen design would have no bubble and never open the next one. A chosen design that the player
    // does not own could never be confirmed.
    private void Reconcile(long nodeId)
    {
        if (Find(nodeId) is not { } node)
            return;
        if (!IsNodeInstalled(nodeId) && GetNodeStatus(nodeId) > RoomNode.Status.Own)
        {
            if (node.Items.FirstOrDefault(static item => item.Status == (int)RoomItem.Status.Received) is { } owned)
                node.SelectedItemId = owned.Id;
            else
                SetNodeStatus(nodeId, RoomNode.Status.Own);
        }
        if (!IsNodeInstalled(nodeId))
            return;
        BuyItem(nodeId, node.SelectedItemId);
        RefreshNodeStatus(nodeId);
    }

    private bool IsOnScreen(long nodeId) => CurrentRoom?.AllNodesDic.ContainsKey(nodeId) == true;

    private bool StartsLocked(string itemId) => items.FirstOrDefault(item => item.ItemId == itemId) is { Unlock_lv: > 0 };

    private StorageNode? Find(long nodeId) => record.Nodes.GetValueOrDefault(nodeId);
}
