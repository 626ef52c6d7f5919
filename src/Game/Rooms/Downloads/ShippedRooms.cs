/*
 * Tells whether a room is complete in the game's own resources: its row, its background and the
 * tree of each item must exist. Fetch yields no steps, so waiting on it ends at once and changes
 * nothing.
 */
using Engine;
using Game.Config.Rooms;
using Game.Rooms.Graphics;
using Sdk.Assets;

namespace Game.Rooms;

/// <summary>The rooms that came with the game. What is missing here cannot be fetched.</summary>
public sealed class ShippedRooms : IRoomSource
{
    public bool IsReachable => true;

    public bool Has(int roomId)
    {
        if (DataVisiter.Instance.GetRoomCfg(roomId) is not { } room || room.RoomRes_id == DataUtils.ComingSoonId)
            return false;
        if (!Resources.Has<GameObject>(RoomGraphic.BackgroundOf(room.RoomRes_id)))
            return false;
        var places = DataVisiter.Instance.GetRoomNodeViewConfig(room.RoomRes_id)?.roomNodes ?? [];
        var folder = PathManager.Fill(PathManager.ROOM_PREFAB_PATH, room.RoomRes_id);
        // All is true for an empty list, so a room without places must be refused separately.
        return places.Count > 0
            && places.SelectMany(static place => place.ItemCfgs).All(item => Resources.Has<GameObject>($"{folder}/{item.id}"));
    }

    public IEnumerable<float> Fetch(int roomId) => [];
}
