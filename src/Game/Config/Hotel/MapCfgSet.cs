using static Game.Config.Hotel.ConfigConst;

namespace Game.Config.Hotel;

/// <summary>The tables of one map, and the look-ups in them. The first matching row is taken; without one, null.</summary>
public sealed partial class MapCfgSet : HotelFile
{
    private const int Grade = HotelConfigManager.MapGrade;

    public MapCfgSet(HotelWorldMapConfig map)
        : base($"Configs/Map{map.MapId}Config/mapconfigs", $"map{map.MapId}configs")
    {
        Map = map;
        Sheet<HotelLevelConfig>(C_HotelLevelTableName, rows => HotelLevelConfigs = rows);
        Sheet<HotelLoopLevelConfig>(C_HotelLoopLevelTableName, rows => HotelLoopLevelConfigs = rows);
        Sheet<HotelTimelineConfig>(C_HotelTimelineTableName, rows => HotelTimelineConfigs = rows);
        Sheet<DynamicDifficultyConfig>(C_DynamicDifficultyTableName, rows => DynamicDifficultyConfigs = rows);
        Sheet<HotelUpgradeConfig>(C_HotelUpgradeTableName, rows => HotelUpgradeConfigs = rows);
        Sheet<HotelFormulaConfig>(C_HotelFormulaTableName, rows => HotelFormulaConfigs = rows);
        Sheet<ToolsAreaConfig>(C_ToolsAreaTableName, rows => ToolsAreaConfigs = rows);
        Sheet<ItemsConfig>(C_ItemsTableName, rows => ItemsConfigs = rows);
        Sheet<ResponseAreaConfig>(C_ResponseAreaTableName, rows => ResponseAreaConfigs = rows);
        Sheet<GuestGroupConfig>(C_GuestGroupTableName, rows => GuestGroupConfigs = rows);
        Sheet<KeepWinConfig>(C_KeepWinTableName, rows => KeepWinConfigs = rows);
        Sheet<SpecialGuestConfig>(C_SpecialGuestTableName, rows => SpecialGuestConfigs = rows);
    }

    public HotelWorldMapConfig Map { get; }

    public List<HotelLevelConfig> HotelLevelConfigs { get; set; } = [];
    public List<HotelLoopLevelConfig> HotelLoopLevelConfigs { get; set; } = [];
    public List<HotelTimelineConfig> HotelTimelineConfigs { get; set; } = [];
    public List<DynamicDifficultyConfig> DynamicDifficultyConfigs { get; set; } = [];
    public List<HotelUpgradeConfig> HotelUpgradeConfigs { get; set; } = [];
    public List<HotelFormulaConfig> HotelFormulaConfigs { get; set; } = [];
    public List<ToolsAreaConfig> ToolsAreaConfigs { get; set; } = [];
    public List<ItemsConfig> ItemsConfigs { get; set; } = [];
    public List<ResponseAreaConfig> ResponseAreaConfigs { get; set; } = [];
    public List<GuestGroupConfig> GuestGroupConfigs { get; set; } = [];
    public List<KeepWinConfig> KeepWinConfigs { get; set; } = [];
    public List<SpecialGuestConfig> SpecialGuestConfigs { get; set; } = [];

    /// <summary>The designed levels and, up to the map's limit, those that repeat them.</summary>
    public List<HotelLevelConfig> AllHotelLevelConfigs { get; set; } = [];

    protected override string[] Filled { get; } =
    [C_HotelLevelTableName, C_HotelUpgradeTableName, C_ToolsAreaTableName, C_ResponseAreaTableName];

    protected override bool MayLackSheets => true;

    /// <summary>Reads a map's file; null when it is missing or has no facilities.</summary>
    public static MapCfgSet? Load(HotelWorldMapConfig map)
    {
        var set = new MapCfgSet(map);
        set.InitConfig();
        return set.ResponseAreaConfigs.Count > 0 ? set : null;
    }

    public ItemsConfig? GetItemConfigByID(int id) => ItemsConfigs.Find(row => row.Id == id);

    public ToolsAreaConfig? GetToolsAreaConfigById(int id) => ToolsAreaConfigs.Find(row => row.Id == id);

    public ResponseAreaConfig? GetResponseAreaConfigById(int id) => ResponseAreaConfigs.Find(row => row.Id == id);

    public GuestGroupConfig? GetGuestGroupConfigById(int groupId) => GuestGroupConfigs.Find(row => row.Id == groupId);

    public HotelLoopLevelConfig? GetHotelLoopLevelConfigById(int id) => HotelLoopLevelConfigs.Find(row => row.Id == id);

    /// <summary>
    /// The row of any level up to the map's limit. They are all made when the file is read, and anew once the list was emptied.
    /// </summary>
    public HotelLevelConfig? GetHotelLevelConfigById(int levelId) => EveryLevel().Find(row => row.LevelId == levelId);

    public List<HotelLevelConfig> GetChapterLevelCfgs(int chapter) => EveryLevel().FindAll(row => row.Chapter == chapter);

    public DynamicDifficultyConfig? GetDynamicDifficultyConfigByFailures(int failures) =>
        DynamicDifficultyConfigs.Find(row => row.FailRange is [var least, var most, ..] && least <= failures && failures <= most);

    /// <summary>Copies of the level's rows; a repeating level also has those of the level that it repeats.</summary>
    public List<SpecialGuestConfig> GetSpecialGuestConfigs(int levelId)
    {
        var repeated = IsLoop(levelId) ? RepeatedBy(levelId) : levelId;
        var guests = SpecialGuestConfigs
            .Where(row => row.LevelId == levelId || row.LevelId == repeated)
            .Select(static row => row.Clone())
            .ToList();
        guests.ForEach(guest => guest.LevelId = levelId);
        return guests;
    }

    /// <summary>The id of the row for a level's round; 0 for a designed level.</summary>
    public int GetLoopLevelId(int levelId) => Math.Min(Map.RoundOf(levelId), HotelLoopLevelConfigs.Count);

    /// <summary>
    /// The row of a designed level, or a new row for a repeating one. <see cref="GetHotelLevelConfigById"/> finds the repeating
    /// rows that were made once for all.
    /// </summary>
    public HotelLevelConfig? GetAnyHotelLevelConfigById(int levelId) => IsLoop(levelId) ? Repeating(levelId) : Designed(levelId);

    public void CreateAllHotelLevelConfigs()
    {
        AllHotelLevelConfigs.Clear();
        AllHotelLevelConfigs.AddRange(
            Enumerable.Range(Map.MapId * Grade + 1, Map.LevelLimit).Select(GetAnyHotelLevelConfigById).OfType<HotelLevelConfig>()
        );
    }

    protected override void Loaded(string? configJson) => CreateAllHotelLevelConfigs();

    private List<HotelLevelConfig> EveryLevel()
    {
        if (AllHotelLevelConfigs.Count == 0)
            CreateAllHotelLevelConfigs();
        return AllHotelLevelConfigs;
    }

    private HotelLevelConfig? Designed(int levelId) => HotelLevelConfigs.Find(row => row.LevelId == levelId);

    // The designed level that it repeats, made harder by the row of its round.
    private HotelLevelConfig? Repeating(int levelId)
    {
        var level = Designed(RepeatedBy(levelId))?.Clone();
        var loop = GetHotelLoopLevelConfigById(GetLoopLevelId(levelId));
        var last = Designed(Map.MapId * Grade + Map.LevelCount);
        if (level is not { RoomStayTime.Count: >= 2 } || loop is not { RoomStayTime.Count: >= 2 } || last is null)
            return null;

        level.LevelId = levelId;
        level.LevelNumber = levelId % Grade;
        level.GoldOrderCount = 0;
        level.RoomStayTime = [level.RoomStayTime[0] + loop.RoomStayTime[0], level.RoomStayTime[1] + loop.RoomStayTime[1]];
        level.GuestCount += loop.GuestCount;
        level.TimeOut += loop.Timeout;
        level.RoomServiceLimit += loop.RoomServiceLimit;
        level.ObjectiveValue += (LevelObjectiveType)level.ObjectiveType switch
        {
            LevelObjectiveType.Coin => loop.ObjectiveValue0,
            LevelObjectiveType.Praise => loop.ObjectiveValue1,
            LevelObjectiveType.Satisfaction => loop.ObjectiveValue2,
            LevelObjectiveType.MatchingRoom => loop.ObjectiveValue3,
            _ => 0,
        };
        level.Chapter = last.Chapter + loop.Id;
        level.Reward = loop.Chapter.IndexOf(PastDesigned(levelId) % Map.LoopLevelCount + 1) switch
        {
            0 => loop.Reward1,
            1 => loop.Reward2,
            2 => loop.Reward3,
            _ => "",
        };
        return level;
    }

    // A level of another map repeats none of this one's.
    private bool IsLoop(int levelId) => levelId / Grade == Map.MapId && Map.RoundOf(levelId) > 0;

    // 0 for the first repeating level.
    private int PastDesigned(int levelId) => levelId % Grade - Map.LevelCount - 1;

    private int RepeatedBy(int levelId) =>
        Map.MapId * Grade + Map.LevelCount - Map.LoopLevelCount + 1 + PastDesigned(levelId) % Map.LoopLevelCount;
}
