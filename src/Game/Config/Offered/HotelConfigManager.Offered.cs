using Game.Config.General;

namespace Game.Config.Hotel;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public sealed partial class HotelConfigManager
{
    public static bool IsDisableWinStreakLevel(int levelId) => levelId < 1;

    /// <summary>Reads a map's file anew and makes it the current one, without keeping it.</summary>
    public void InitMapConfigs(int mapId) => CurMapCfg = InitMapConfigsEx(mapId) ?? NoMap;

    public void ClearMapConfigs()
    {
        foreach (var release in mDelayProcess.Values)
            release.Kill();
        mDelayProcess.Clear();
        mMapConfigDict.Clear();
        mMapQueue.Clear();
        CurMapCfg = NoMap;
    }

    public bool IsLoopLevelNotLastMap(int levelId)
    {
        var mapId = levelId / MapGrade;
        var isOnLastMap = MapConfigDic.ContainsKey(mapId) && IsTheLastMap(mapId);
        return IsLoopLevel(levelId) && !isOnLastMap;
    }

    public void InitWorldConfigs() => World.InitConfig();

    public bool IsTheLastMap(int mapId) =>
        mapId > 0 && HotelWorldMapConfigs.Count > 0 && !HotelWorldMapConfigs.Exists(map => map.MapId > mapId && map.IsInGame);

    /// <summary>Items and the story's lines are in the card game's file, which is read first.</summary>
    public List<HotelItemConfig> HotelItemConfigs => QZ7CfgGameConfigManager.Instance.HotelItemConfigList;

    public void InitGameConfigs() => InitConfig();

    public HotelItemConfig? GetData_ItemsConfig(int id) => QZ7Utils.GetItem(id);
}
