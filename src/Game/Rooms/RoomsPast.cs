using Game.Cards.Rules;
using Game.Config.Rooms;
using Game.Frame;
using Game.Rooms.Model;
using Sdk.Storage;

namespace Game.Rooms;

/// <summary>Sets the hotel to a state without playing: for ready-made players and the developer menu.</summary>
public static class RoomsPast
{
    /// <summary>Marks the scenes of a room that was furnished without playing as seen. The story sets it.</summary>
    public static Action<Room> MarkSeen { get; set; } = static _ => { };

    // From level 30 on, the branch maps bring a star for about every seventh level of the main map.
    private const int BranchAfter = 30;
    private const int LevelsABranchStar = 7;

    /// <summary>Spends the stars of the player's levels on the rooms, except those that she still has.</summary>
    public static void Make(ReadyPlayer player)
    {
        // One star is a new player's from the beginning.
        var stars =
            1
            - UserData.Instance.GetRes(ResourceId.Star)
            + Math.Max(player.Level - BranchAfter, 0) / LevelsABranchStar
            + Enumerable
                .Range(0, player.Level - 1)
                .Sum(static index => CardPassModle.Instance.GetCardPassDataByMapType(index)?.RewardDecoration ?? 0);
        foreach (var row in HomeConfigModel.Instance.GetRoomList())
        {
            var room = Arrive(row.Id);
            stars -= ItemData.Parse(row.UnlockCost).count;
            if (stars < 0)
                return;
            var places = 0;
            foreach (var node in room.Data.GetAllNode().Values)
            {
                stars -= RoomData.PriceOf(node).count;
                if (stars < 0)
                    break;
                places++;
            }
            Furnish(room, places);
            if (!room.HasAllPlaces)
                return;
        }
    }

    /// <summary>Makes a room her home, with all rooms before it finished.</summary>
    public static void GoTo(int roomId)
    {
        foreach (var row in HomeConfigModel.Instance.GetRoomList().Where(row => row.Id < roomId))
            Furnish(Arrive(row.Id), int.MaxValue);
        Arrive(roomId);
    }

    /// <summary>
    /// Sweeps a room and furnishes its first places, all in one design (1 to 3) or, with 0, the empty ones in their free design.
    /// </summary>
    public static void Furnish(Room room, int places, int design = 0)
    {
        var data = room.Data;
        data.AlreadyClean = true;
        data.HasOfferedFirstScene = true;
        foreach (var node in data.GetAllNode().Values.Take(places).Where(node => design > 0 || !data.IsNodeInstalled(node.Id)))
        {
            var designs = DataVisiter.Instance.GetRoomItemConfig().FindAll(item => DataUtils.NodeOf(item.ItemId) == node.Id);
            var chosen = designs.ElementAtOrDefault(design - 1) ?? designs.MinBy(static item => item.SortOrder);
            if (chosen is null)
                continue;
            data.BuyNodeSuccess(node.Id);
            data.BuyItem(node.Id, chosen.ItemId);
            room.SetSelectedItem(node.Id, chosen.ItemId);
        }
        data.Open();
        if (room.HasAllPlaces)
        {
            data.IsShowComplete = true;
            data.IsAlreadyReward = true;
        }
        MarkSeen(room);
    }

    /// <summary>Makes a room as dirty and empty as on its first day. It must not be on screen.</summary>
    public static Room Reset(int roomId)
    {
        StorageManager.Instance.GetStorage<StorageHome>().Rooms.Remove(roomId);
        RoomManager.Instance.ClearAllRoomsCache();
        return Arrive(roomId);
    }

    /// <summary>Opens a room and makes it her home, as if she had been there.</summary>
    public static Room Arrive(int roomId)
    {
        var rooms = RoomManager.Instance;
        rooms.UnLockRoom(roomId);
        if (!RoomManager.IsEventRoom(roomId))
            rooms.SetEnterRoomId(roomId);
        var room = rooms.GetRoom(roomId)!;
        room.EnterTimes = Math.Max(room.EnterTimes, 1);
        return room;
    }
}
