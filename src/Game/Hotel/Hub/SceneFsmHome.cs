using Engine;
using Game.Config;
using Game.Config.Hotel;
using Game.Home;
using Game.Rooms;

namespace Game.Hotel;

/// <summary>
/// Home for somebody who comes from the hotel's maps: the same room with its hotel prepared, once her highest level is back on a
/// map of her own.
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

    /// <summary>An event's map, or one that is gone, must not hold the highest level.</summary>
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
