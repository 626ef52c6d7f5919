using Engine.Data;
using Game.Frame;
using Game.Rooms;
using Game.Rooms.Decorating;

namespace Game.Hotel;

// An update may have changed what a design is worth: each room is counted again, once. A star that is reached so is not paid.
public sealed partial class HotelReputationModel
{
    public void Init()
    {
        Reputation.Instance.Model = this;
        EventDispatcher.Instance.AddEventListener(EventEnum.OnEnterRoom, _ =>
        {
            if (RoomManager.Instance.CurrentInRoom is { } room)
                ReputationFixTest(room.Id);
        });
    }

    public void ReputationFixTest(int roomId)
    {
        if (TryNoteRepair(roomId))
            FixRoomRepExpForVersionUpdate();
    }

    public void FixRoomRepExpForVersionUpdate()
    {
        if (RoomManager.Instance.CurrentInRoom is not { } room)
            return;
        foreach (var node in room.GetAllPurchasedNode())
        {
            var earned = GetRoomReputation(room.Data.MapId, room.Id).NodeReputationData;
            var best = node.ItemListWithOutOld.Where(static item => item.IsPurchased).MaxBy(static item => item.Exp);
            if (best is null)
                continue;
            if (earned.ContainsKey($"{node.Id}"))
                earned[$"{node.Id}"] = best.Exp;
            TryUpdateLv(room.Data.MapId);
        }
    }

    /// <summary>False when the room was counted again on this device before.</summary>
    private static bool TryNoteRepair(int roomId)
    {
        var key = $"NeedFixForUpdateVersion_Room{roomId}";
        if (Preferences.GetInt(key) != 0)
            return false;
        Preferences.SetInt(key, 1);
        return true;
    }
}
