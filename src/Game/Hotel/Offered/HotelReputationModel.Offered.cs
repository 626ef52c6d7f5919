using Game.Config.Hotel;
using Game.Rooms.Model;

namespace Game.Hotel;

public sealed partial class HotelReputationModel
{
    /// <summary>True at the first call for each room on this device.</summary>
    public bool NeedFixForUpdateVersion(int roomId) => TryNoteRepair(roomId);

    /// <summary>True when the design earned experience and a higher level is left.</summary>
    public bool OnUnlockRoomItem(RoomItem item)
    {
        var map = item.room.Data.MapId;
        var hasEarned = SetMapRoomNodeExp(map, item.room.Id, item.Node.Id, item.Exp);
        return hasEarned && GetCurLv(map) < GetMaxLevel(map);
    }

    /// <summary>After <see cref="TryUpdateLv"/>, with its answer. The callback gets the new level's row, or null.</summary>
    public void OnUpdateExp(int mapId, bool updateLv, Action<HotelReputation?>? onAnimaEnd)
    {
        var reached = updateLv ? PayLevel(mapId) : null;
        onAnimaEnd?.Invoke(reached);
        Announce(mapId, reached);
    }
}
