using Game.Config.Rooms;
using Sdk.Storage;

namespace Game.Rooms.Model;

/// <summary>
/// Repairs the rooms whose places were changed by earlier versions. The player owns as many places as she has paid for, counted
/// from the first, and each keeps the design that she chose.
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

    /// <summary>True when the room's places did not follow one another and were laid out anew.</summary>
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

        var old = new Dictionary<long, StorageNode>(record.Nodes);
        var paid = record.PurchasedNodeCount;
        record.Nodes.Clear();
        record.PurchasedNodeCount = 0;
        record.Unlocked = true;
        // The next room opens only after this one, so this one was complete.
        if (rooms.GetValueOrDefault(roomId + 1) is { Unlocked: true })
        {
            places.ForEach(Give);
            record.AlreadyClean = true;
            record.AlreadyComplete = true;
            return true;
        }
        Open(row.Start_Node);
        GiveFrom(row.Start_Node);
        record.AlreadyComplete = places.Where(RoomData.IsNeeded).All(place => StatusIn(record, place.Id) > RoomNode.Status.Own);
        return true;

        // Gives this place and those after it, until there are as many as were paid for.
        void GiveFrom(int id)
        {
            if (paid <= 0 || places.Find(place => place.Id == id) is not { } place || StatusIn(record, id) >= RoomNode.Status.Own)
                return;
            paid--;
            Give(place);
            place.Node_Next.ForEach(GiveFrom);
        }

        // It is unknown which designs were lost, so the player gets all of them.
        void Give(TableRoom_Node place)
        {
            var designs = HomeConfigModel
                .Instance.GetRoomItemList()
                .Where(design => DataUtils.NodeOf(design.ItemId) == place.Id)
                .Select(static design => design.ItemId)
                .ToList();
            var chosen = old.GetValueOrDefault(place.Id)?.SelectedItemId;
            var node = new StorageNode
            {
                Id = place.Id,
                Status = (int)(designs.Count > 0 ? RoomNode.Status.AllItemPurchased : RoomNode.Status.Own),
                SelectedItemId = designs.Find(design => design == chosen) ?? designs.LastOrDefault() ?? "",
                PurchasedOrder = record.PurchasedNodeCount,
                EarnedExp = old.GetValueOrDefault(place.Id)?.EarnedExp ?? 0,
            };
            record.Nodes[place.Id] = node;
            record.PurchasedNodeCount++;
            foreach (var design in designs)
                node.Items.Add(new StorageItem { Id = design, Status = (int)RoomItem.Status.Received });
            place.Node_Next.ForEach(Open);
        }

        void Open(int id)
        {
            if (id > 0 && StatusIn(record, id) < RoomNode.Status.Own)
                record.Nodes[id] = new StorageNode { Id = id, Status = (int)RoomNode.Status.Unlock };
        }
    }

    // True when the owned places follow one another and are as many as were paid for, and the next ones are open, and no others.
    private static bool IsSound(StorageRoom record, int first, List<TableRoom_Node> places)
    {
        var owned = new HashSet<long>();
        var mustBeOpen = new HashSet<long>();
        var mayBeOpen = new HashSet<long>();
        Visit(first, isDue: true);
        var open = record
            .Nodes.Values.Where(static node => node is { Id: > 0, Status: (int)RoomNode.Status.Unlock })
            .Select(static node => node.Id)
            .ToHashSet();
        return record.PurchasedNodeCount == owned.Count
            && mustBeOpen.All(open.Contains)
            && open.All(id => mustBeOpen.Contains(id) || mayBeOpen.Contains(id));

        // The next places open with the first design of this one. Until it is chosen, they may be open or not.
        void Visit(int id, bool isDue)
        {
            if (id <= 0 || owned.Contains(id))
                return;
            if (places.Find(place => place.Id == id) is not { } place || StatusIn(record, id) < RoomNode.Status.Own)
            {
                var list = isDue ? mustBeOpen : mayBeOpen;
                list.Add(id);
                return;
            }
            owned.Add(id);
            var isFurnished = record.Nodes[id].SelectedItemId.Length > 0;
            place.Node_Next.ForEach(next => Visit(next, isDue: isFurnished));
        }
    }

    private static RoomNode.Status StatusIn(StorageRoom record, long id) =>
        (RoomNode.Status)(record.Nodes.GetValueOrDefault(id)?.Status ?? 0);
}
