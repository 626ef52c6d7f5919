using Engine;
using Game.Config;
using Game.Config.Hotel;
using Game.Home;
using Game.Rooms;

namespace Game.Hotel;

/// <summary>
/// The home screen after the hotel's maps: the same room, with its hotel prepared. The highest level must not be on the map of an
/// event, which is repaired first.
/// </summary>
public sealed class SceneFsmHome : SceneFsmQZ7Room
{
    public override void Enter(object[] args)
    {
        TryFixErrorMaxLevel();
        if (QZ7Utils.GetTableRoomList().Find(static room => room.Id == RoomManager.Instance.JumpToRoomId)?.MapId is { } mapId)
        {
            var hub = ClientMgr.Instance;
            if (hub.IsMapPrepared(mapId))
                hub.CurLevelId = HotelMapModel.Instance.GetLatestLevelByMap(mapId);
            else
                hub.EnterMap(mapId, true);
        }
        base.Enter([]);
    }

    /// <summary>The highest level must not be on the map of an event, nor on one that no longer exists.</summary>
    public static void TryFixErrorMaxLevel()
    {
        var level = ClientMgr.Instance.MaxLevel;
        var maps = HotelMapModel.Instance;
        if (
            level == 0
            || HotelConfigManager.Instance.MapConfigDic.GetValueOrDefault(level / HotelConst.MapGrade) is { IsActivityMap: false }
        )
            return;
        if (
            maps.GetAllUnlockMap()
                .Where(map => HotelConfigManager.Instance.MapConfigDic.ContainsKey(map.MapId) && !maps.IsActivityMap(map.MapId))
                .MaxBy(static map => map.MapId)
            is not { } highest
        )
            return;
        Log.Info($"The highest hotel level was {level} and is now {highest.LevelId}");
        ClientMgr.Instance.MaxLevel = highest.LevelId;
    }
}
