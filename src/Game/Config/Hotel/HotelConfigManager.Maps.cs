using Engine.Animation;

namespace Game.Config.Hotel;

// The maps' own files: read when a map is entered, and kept for the two that were read last. Look-ups use the map that was
// entered last.
public sealed partial class HotelConfigManager
{
    public const float DELAY_TIME = 2;
    private const int KeptMaps = 2;

    private readonly Dictionary<int, MapCfgSet> mMapConfigDict = [];
    private readonly Queue<int> mMapQueue = [];
    private readonly Dictionary<int, Tween> mDelayProcess = [];

    /// <summary>Empty until a map is entered.</summary>
    public MapCfgSet CurMapCfg { get; private set; } = NoMap;

    public List<HotelLevelConfig> AllHotelLevelConfigs => CurMapCfg.AllHotelLevelConfigs;
    public List<HotelUpgradeConfig> HotelUpgradeConfigs => CurMapCfg.HotelUpgradeConfigs;
    public List<ToolsAreaConfig> ToolsAreaConfigs => CurMapCfg.ToolsAreaConfigs;
    public List<KeepWinConfig> KeepWinConfigs => CurMapCfg.KeepWinConfigs;

    private static MapCfgSet NoMap => new(new HotelWorldMapConfig());

    /// <summary>Makes a map's tables the current ones; null when it has none.</summary>
    public MapCfgSet? UseMap(int mapId)
    {
        if (mDelayProcess.Remove(mapId, out var release))
            release.Kill();
        if (!mMapConfigDict.TryGetValue(mapId, out var set))
        {
            set = InitMapConfigsEx(mapId);
            if (set is not null)
                mMapConfigDict[mapId] = set;
        }
        CurMapCfg = set ?? NoMap;
        if (set is not null && !mMapQueue.Contains(mapId))
            mMapQueue.Enqueue(mapId);
        if (mMapQueue.Count > KeptMaps)
            DelayDeleteMap(mMapQueue.Dequeue());
        return set;
    }

    /// <summary>A map's tables while they are kept; neither reads them nor makes them the current ones.</summary>
    public MapCfgSet? TryGetMapConfigSet(int mapId) => mMapConfigDict.GetValueOrDefault(mapId);

    public HotelLevelConfig? GetHotelLevelConfigById(int levelId) => CurMapCfg.GetHotelLevelConfigById(levelId);

    public List<HotelLevelConfig> GetChapterLevelCfgs(int chapter) => CurMapCfg.GetChapterLevelCfgs(chapter);

    public int GetLoopLevelId(int levelId) => CurMapCfg.GetLoopLevelId(levelId);

    /// <summary>True for a level after the designed ones of its map, and for a level without a map.</summary>
    public bool IsLoopLevel(int levelId) =>
        !MapConfigDic.TryGetValue(levelId / MapGrade, out var map) || map.IsAfterDesigned(levelId);

    private MapCfgSet? InitMapConfigsEx(int mapId) => MapConfigDic.TryGetValue(mapId, out var map) ? MapCfgSet.Load(map) : null;

    // Released only after a while, so that a player who comes straight back finds the tables still there.
    private void DelayDeleteMap(int mapId) => mDelayProcess[mapId] = Tweens.Delay(DELAY_TIME, () =>
        {
            mDelayProcess.Remove(mapId);
            mMapConfigDict.Remove(mapId);
        });
}
