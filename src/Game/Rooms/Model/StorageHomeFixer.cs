using Game.Config.Rooms;
using Sdk.Storage;

namespace Game.Rooms.Model;

/// <summary>
/// Mends the rooms whose places were changed by earlier versions. It only gives: what the player bought and chose stays.
/// </summary>
public static class StorageHomeFixer
{
    public static void TryFix()
    {
        HomeConfigModel.Instance.Init();
        TryFix_1_0_8();
        TryFix_1_0_20();
    }

    public static bool TryFix_1_0_8() => TryFixByRoomId(4);

    public static bool TryFix_1_0_20() => TryFixByRoomId(1);

    /// <summary>True when the room had fewer places than were paid for, or a gap before one that is owned.</summary>
    public static bool TryFixByRoomId(int roomId)
    {
        var rooms = StorageManager.Instance.GetStorage<StorageHome>().Rooms;
        if (rooms.GetValueOrDefault(roomId) is not { } record || DataVisiter.Instance.GetRoomCfg(roomId) is null)
            return false;
        var room = new RoomData(roomId);
        var rows = room.GetAllNode();
        var chain = new List<TableRoom_Node>();
        Walk(room.RoomConfig.Start_Node);

        var paid = record.PurchasedNodeCount;
        var added = rows
            .Values.SelectMany(static row => row.Addition_nodes.Split(',', StringSplitOptions.TrimEntries))
            .Select(DataUtils.NodeOf)
            .ToHashSet();
        var gaps = chain.FindAll(row => !room.IsNodeOwned(row.Id) && LeadsToOwned(row));
        if (gaps.Count == 0 && (paid <= Owned() || chain.TrueForAll(row => room.IsNodeOwned(row.Id))))
            return false;

        var isFinished = rooms.GetValueOrDefault(roomId + 1) is { Unlocked: true };
        record.PurchasedNodeCount = Owned();
        gaps.ForEach(Give);
        foreach (var row in isFinished ? rows.Values.Where(static row => !row.Node_Count) : chain.TakeWhile(_ => Owned() < paid))
            Give(row);
        room.Unlocked = true;
        if (isFinished)
            room.AlreadyClean = room.IsShowComplete = true;
        room.Open();
        return true;

        int Owned() => rows.Keys.Count(id => room.IsNodeOwned(id));

        void Walk(int id)
        {
            if (rows.GetValueOrDefault(id) is not { } row || chain.Contains(row))
                return;
            chain.Add(row);
            row.Node_Next.ForEach(Walk);
        }

        // Only forwards along the chain, and not through a place that has another owned one before it.
        bool LeadsToOwned(TableRoom_Node row) =>
            chain
                .Skip(chain.IndexOf(row) + 1)
                .Any(next =>
                    row.Node_Next.Contains(next.Id)
                    && !added.Contains(next.Id)
                    && !chain.Exists(other => other.Node_Next.Contains(next.Id) && room.IsNodeOwned(other.Id))
                    && (room.IsNodeOwned(next.Id) || LeadsToOwned(next))
                );

        // Nobody knows which design was lost, so she gets them all.
        void Give(TableRoom_Node row)
        {
            if (room.IsNodeOwned(row.Id))
                return;
            room.BuyNodeSuccess(row.Id);
            foreach (
                var item in HomeConfigModel.Instance.GetRoomItemList().Where(item => DataUtils.NodeOf(item.ItemId) == row.Id)
            )
                room.BuyItem(row.Id, item.ItemId);
        }
    }
}
