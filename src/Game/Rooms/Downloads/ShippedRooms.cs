using Engine;
using Game.Config.Rooms;
using Game.Rooms.Graphics;
using Sdk.Assets;

namespace Game.Rooms;

/// <summary>The rooms that came with the game. What is missing here cannot be fetched.</summary>
public sealed class ShippedRooms : IRoomSource
{
    public bool IsReachable => true;

    public bool Has(int roomId) =>
        DataVisiter.Instance.GetRoomCfg(roomId) is { RoomRes_id: var resId and not DataUtils.ComingSoonId }
        && Resources.Has<GameObject>(RoomGraphic.BackgroundOf(resId))
        && DataVisiter.Instance.GetRoomNodeViewConfig(resId) is { roomNodes: [_, ..] places }
        && places
            .SelectMany(static place => place.ItemCfgs)
            .All(item => Resources.Has<GameObject>($"{PathManager.Fill(PathManager.ROOM_PREFAB_PATH, resId)}/{item.id}"));

    public IEnumerable<float> Fetch(int roomId) => [];
}
