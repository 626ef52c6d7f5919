using Game.Config.Hotel;
using Game.Frame;
using Game.Rooms;

namespace Game.Hotel;

/// <summary>What the manager of the rooms offers about the hotel's maps.</summary>
public static class RoomManagerMaps
{
    extension(RoomManager)
    {
        /// <summary>Opens the hotel map that follows this one.</summary>
        public static void UnlockMap(int mapId)
        {
            var next = HotelConfigManager.Instance.GetNextHotelMapConfig(mapId);
            if (next is null || HotelMapModel.Instance.IsUnlock(next.MapId))
                return;
            HotelMapModel.Instance.UnlockMap(next.MapId);
            EventDispatcher.Queue(EventEnum.OnUnlockMap, next.MapId);
        }
    }

    /// <summary>Tells the hotel's levels what the player is saving for.</summary>
    public static void RecordDecorLeastCost(this RoomManager rooms)
    {
        if (rooms.CurrentInRoom is { } room)
            ClientMgr.Instance.SetDecorCurrentBuyNodeMinNeed(room.Id, rooms.GetDecorLeastCost());
    }
}
