using Engine;
using Engine.Animation;
using Game.Config.Hotel;
using Game.Config.Rooms;
using Game.Hotel;
using Game.Rooms;
using Sdk.Assets;

namespace Game.Home;

/// <summary>The home screen after the hotel's maps: the usual room, with its hotel prepared.</summary>
public sealed class SceneFsmHome : SceneFsmQZ7Room
{
    public override void Enter(object[] args)
    {
        Events.Activity.Model.Instance.TryPullActivityRes();
        TryFixErrorMaxLevel();
        var room = HomeConfigModel.Instance.GetRoomList().Find(static room => room.Id == RoomManager.Instance.NextRoomId);
        if (room is not null && ClientMgr.Instance.IsMapPrepared(room.MapId))
            ClientMgr.Instance.GoToMap(room.MapId);
        else if (room is not null)
            ClientMgr.Instance.EnterMap(room.MapId, cache: true);
        base.Enter([]);
    }

    public override void Exit()
    {
        base.Exit();
        Root.Node.KillTweens(complete: true, below: true);
        DownloadManager.Instance.AbortAllDownloadTask();
    }

    /// <summary>Moves the highest level off the map of an event, and off one that no longer exists.</summary>
    public static void TryFixErrorMaxLevel()
    {
        var level = ClientMgr.Instance.MaxLevel;
        var maps = HotelMapModel.Instance;
        var tables = HotelConfigManager.Instance.MapConfigDic;
        if (level == 0 || tables.GetValueOrDefault(HotelUtils.GetMapIdByLevelId(level)) is { IsActivityMap: false })
            return;
        // Old saves can hold a map twice; the later entry counts.
        var highest = maps.GetAllUnlockMap()
            .Where(map => tables.ContainsKey(map.MapId) && !maps.IsActivityMap(map.MapId))
            .OrderBy(static map => map.MapId)
            .LastOrDefault();
        if (highest is null)
            return;
        Log.Info($"The highest hotel level was {level} and is now {highest.LevelId}");
        ClientMgr.Instance.MaxLevel = highest.LevelId;
    }
}
