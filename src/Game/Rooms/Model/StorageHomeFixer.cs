using Game.Config.Rooms;
using Sdk.Storage;

namespace Game.Rooms.Model;

/// <summary>
/// Checks the lobby and the kitchen at every start, for players who furnished them when their places came in another order. They get
/// as many places as they have paid for, counted from the first, and the free ones on the way. Each comes with all its designs and
/// keeps the one that was chosen. A room whose owned places follow one another stays as it is.
/// <para>
/// Never give these two rooms a new place with a price: in a save it looks like one that was lost, so whoever has furnished the place
/// before it would get all designs of the room's places for nothing.
/// </para>
/// </summary>
public static class StorageHomeFixer
{
    public static void TryFix()
    {
        HomeConfigModel.Instance.Init();
        TryFix_1_0_8();
        TryFix_1_0_20();
    }

    public static bool TryFix_1_0_8() => TryFixByRoomId(roomId: 4);

    public static bool TryFix_1_0_20() => TryFixByRoomId(roomId: 1);

    /// <summary>True when the room was laid out anew.</summary>
    public static bool TryFixByRoomId(int roomId)
    {
        var rooms = StorageManager.Instance.GetStorage<StorageHome>().Rooms;
        var row = HomeConfigModel.Instance.GetRoomList().Find(row => row.Id == roomId);
        if (rooms.GetValueOrDefault(roomId) is not { } record || row is null)
            return false;
        var places = HomeConfigModel
            .Instance.GetRoomNodeList()
            .Where(place => place.Nod_Room_ID == roomId && RoomData.Counts(place))
            .ToList();
        if (IsSound(record, row.Start_Node, places))
            return false;

        // The next room opens only after this one, so this one was complete.
        var wasComplete = rooms.GetValueOrDefault(roomId + 1) is { Unlocked: true };
        var owned = wasComplete ? places : PaidFor(record.PurchasedNodeCount, row.Start_Node, places);
        var old = new Dictionary<long, StorageNode>(record.Nodes);
        record.Nodes.Clear();
        record.PurchasedNodeCount = 0;
        foreach (var place in owned)
        {
            record.Nodes[place.Id] = Furnished(place, old.GetValueOrDefault(place.Id), record.PurchasedNodeCount);
            if (!RoomData.IsFree(place))
                record.PurchasedNodeCount++;
        }
        foreach (var id in owned.SelectMany(static place => place.Node_Next).Prepend(row.Start_Node).Where(static id => id > 0))
            record.Nodes.TryAdd(id, new StorageNode { Id = id, Status = (int)RoomNode.Status.Unlock });
        record.Unlocked = true;
        record.AlreadyClean |= wasComplete;
        record.AlreadyComplete =
            wasComplete || places.Where(RoomData.IsNeeded).All(place => StatusIn(record, place.Id) > RoomNode.Status.Own);
        return true;
    }

    // The first places on the way, as many as were paid for, and the free ones between them.
    private static List<TableRoom_Node> PaidFor(int count, int first, List<TableRoom_Node> places)
    {
        var owned = new List<TableRoom_Node>();
        Visit(first);
        return owned;

        void Visit(int id)
        {
            if (places.Find(place => place.Id == id) is not { } place || owned.Contains(place))
                return;
            if (!RoomData.IsFree(place) && owned.Count(static each => !RoomData.IsFree(each)) >= count)
                return;
            owned.Add(place);
            place.Node_Next.ForEach(Visit);
        }
    }

    // It is unknown which designs were lost, so the player gets all of them.
    private static StorageNode Furnished(TableRoom_Node place, StorageNode? old, int order)
    {
        var designs = HomeConfigModel
            .Instance.GetRoomItemList()
            .Where(design => DataUtils.NodeOf(design.ItemId) == place.Id)
            .Select(static design => design.ItemId)
            .ToList();
        var node = new StorageNode
        {
            Id = place.Id,
            Status = (int)(designs.Count > 0 ? RoomNode.Status.AllItemPurchased : RoomNode.Status.Own),
            SelectedItemId = designs.Find(design => design == old?.SelectedItemId) ?? designs.LastOrDefault() ?? "",
            PurchasedOrder = order,
            EarnedExp = old?.EarnedExp ?? 0,
        };
        foreach (var design in designs)
            node.Items.Add(new StorageItem { Id = design, Status = (int)RoomItem.Status.Received });
        return node;
    }

    // True when the owned places follow one another and were paid for, and the next ones are open, and no others.
    private static bool IsSound(StorageRoom record, int first, List<TableRoom_Node> places)
    {
        var passed = new HashSet<TableRoom_Node>();
        var reached = new HashSet<long>();
        var mustBeOpen = new HashSet<long>();
        Visit(first, isDue: true);
        var open = record
            .Nodes.Values.Where(static node => node is { Id: > 0, Status: (int)RoomNode.Status.Unlock })
            .Select(static node => node.Id)
            .ToHashSet();
        // Only free places are owned without being paid for, and even they may have had a price when she got them.
        var unpaid = passed.Count - record.PurchasedNodeCount;
        return unpaid >= 0 && unpaid <= passed.Count(RoomData.IsFree) && mustBeOpen.IsSubsetOf(open) && open.IsSubsetOf(reached);

        void Visit(int id, bool isDue)
        {
            if (id <= 0)
                return;
            reached.Add(id);
            var place = places.Find(place => place.Id == id);
            // A free place that is new in the tables becomes hers when the room is read, so it does not end the way.
            if (place is null || (StatusIn(record, id) < RoomNode.Status.Own && !RoomData.IsFree(place)))
            {
                if (isDue)
                    mustBeOpen.Add(id);
                return;
            }
            if (!passed.Add(place))
                return;
            // The next places open with the first design of this one. Until it is chosen, they may be open or not.
            var isFurnished = record.Nodes.GetValueOrDefault(id) is { SelectedItemId.Length: > 0 };
            place.Node_Next.ForEach(next => Visit(next, isDue: isFurnished));
        }
    }

    private static RoomNode.Status StatusIn(StorageRoom record, long id) =>
        (RoomNode.Status)(record.Nodes.GetValueOrDefault(id)?.Status ?? 0);
}
