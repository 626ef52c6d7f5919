using Game.Config.Hotel;
using Game.Frame;
using Game.UI;

namespace Game.Hotel;

/// <summary>
/// Starts a hotel level from any scene: for the developer menu, <c>--level</c>, and the next level after a win.
/// </summary>
public static class HotelLevelStarter
{
    /// <summary>False when no map has that level; then nothing happens.</summary>
    public static bool Start(int levelId, List<int>? boosters = null)
    {
        var mapId = HotelUtils.GetMapIdByLevelId(levelId);
        var tables = HotelConfigManager.Instance;
        if (!tables.MapConfigDic.TryGetValue(mapId, out var map))
            return false;
        var set = tables.TryGetMapConfigSet(mapId) ?? MapCfgSet.Load(map);
        if (set?.GetHotelLevelConfigById(levelId) is null)
            return false;

        // At the start of the game there is no scene yet that a curtain could cover.
        if (SceneFsm.mInstance.GetCurrSceneType() == SceneType.Non)
        {
            Prepare(levelId);
            SceneFsm.mInstance.ChangeScene(SceneType.HotelGame, boosters ?? []);
        }
        else
        {
            CommonCutSceneCtrl.Instance.OpenCutSceneWithPreload(
                CommonCutSceneCtrl.CutSceneType.Normal,
                SceneType.HotelGame,
                () => Prepare(levelId),
                boosters ?? []
            );
        }
        return true;
    }

    private static void Prepare(int levelId)
    {
        var hub = ClientMgr.Instance;
        var mapId = HotelUtils.GetMapIdByLevelId(levelId);
        hub.LeaveMap();
        UIManager.Instance.CloseAllOpenWindows();
        HotelMapModel.Instance.UnlockMap(mapId);
        if (!hub.IsMapPrepared(mapId))
            hub.EnterMap(mapId, cache: true);
        hub.GoToLevel(levelId);
    }
}
