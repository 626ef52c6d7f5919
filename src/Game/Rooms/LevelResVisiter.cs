using Engine;
using Game.Config.Rooms;
using Game.Rooms.Graphics;
using Sdk.Assets;
using Sdk.Core;

namespace Game.Rooms;

/// <summary>Says whether the player has all that a room is drawn from.</summary>
public sealed class LevelResVisiter : Singletion<LevelResVisiter>
{
    public bool IsRoomResReady(int roomId) =>
        DataVisiter.Instance.GetRoomCfg(roomId) is { RoomRes_id: var resId and not DataUtils.ComingSoonId }
        && Resources.Has<GameObject>(RoomGraphic.BackgroundOf(resId))
        && DataVisiter.Instance.GetRoomNodeViewConfig(resId) is { roomNodes: [_, ..] places }
        && places.SelectMany(static place => place.ItemCfgs).All(item => Resources.Has<GameObject>($"{PathManager.Fill(PathManager.ROOM_PREFAB_PATH, resId)}/{item.id}"));

    /// <summary>True for a room that cannot be entered for lack of files.</summary>
    public bool TryShowHomeLackRes(int roomId) => !IsRoomResReady(roomId);
}
