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

    public List<HotelLevelConfig> AllHotelLevelConfigs
    {
        get => CurMapCfg.AllHotelLevelConfigs;
        set => CurMapCfg.AllHotelLevelConfigs = value;
    }

    public List<HotelUpgradeConfig> HotelUpgradeConfigs
    {
        get => CurMapCfg.HotelUpgradeConfigs;
        set => CurMapCfg.HotelUpgradeConfigs = value;
    }

    public List<ToolsAreaConfig> ToolsAreaConfigs
    {
        get => CurMapCfg.ToolsAreaConfigs;
        set => CurMapCfg.ToolsAreaConfigs = value;
    }

    public List<KeepWinConfig> KeepWinConfigs
    {
        get => CurMapCfg.KeepWinConfigs;
        set => CurMapCfg.KeepWinConfigs = value;
    }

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
                Keep(mapId, set);
        }
        CurMapCfg = set ?? NoMap;
        return set;
    }

    /// <summary>Forgets all maps, so that they are read anew: their files may have been replaced.</summary>
    public void ClearMapConfigs()
    {
        foreach (var release in mDelayProcess.Values)
            release.Kill();
        mDelayProcess.Clear();
        mMapConfigDict.Clear();
        mMapQueue.Clear();
        CurMapCfg = NoMap;
    }

    /// <summary>Reads a map's file anew and makes it the current one, without keeping it. Null, and no change, when it has none.</summary>
    public MapCfgSet? InitMapConfigsEx(int mapId)
    {
        var set = MapConfigDic.TryGetValue(mapId, out var map) ? MapCfgSet.Load(map) : null;
        CurMapCfg = set ?? CurMapCfg;
        return set;
    }

    /// <summary>A map's tables while they are kept; neither reads them nor makes them the current ones.</summary>
    public MapCfgSet? TryGetMapConfigSet(int mapId) => mMapConfigDict.GetValueOrDefault(mapId);

    public HotelLevelConfig? GetHotelLevelConfigById(int levelId) => CurMapCfg.GetHotelLevelConfigById(levelId);

    public List<HotelLevelConfig> GetChapterLevelCfgs(int chapter) => CurMapCfg.GetChapterLevelCfgs(chapter);

    /// <summary>The row for the round of any map's level, of as many as the current map has; 0 for a designed level.</summary>
    public int GetLoopLevelId(int levelId) =>
        MapConfigDic.TryGetValue(levelId / MapGrade, out var map)
            ? Math.Min(map.RoundOf(levelId), CurMapCfg.HotelLoopLevelConfigs.Count)
            : 0;

    /// <summary>True for a level after the designed ones of its map, and for a level without a map.</summary>
    public bool IsLoopLevel(int levelId) =>
        !MapConfigDic.TryGetValue(levelId / MapGrade, out var map) || map.IsAfterDesigned(levelId);

    // Only a map that is read has a place in the queue. One whose release was stopped stays, and takes no place from the others.
    private void Keep(int mapId, MapCfgSet set)
    {
        mMapConfigDict[mapId] = set;
        mMapQueue.Enqueue(mapId);
        if (mMapQueue.Count > KeptMaps)
            DelayDeleteMap(mMapQueue.Dequeue());
    }

    /// <summary>Forgets a map after a while, so that a player who comes straight back finds the tables still there.</summary>
    public Tween DelayDeleteMap(int mapId) => mDelayProcess[mapId] = Tweens.Delay(DELAY_TIME, () =>
        {
            mDelayProcess.Remove(mapId);
            mMapConfigDict.Remove(mapId);
        });
}
