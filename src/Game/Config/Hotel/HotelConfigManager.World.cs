namespace Game.Config.Hotel;

// The world file: worlds and their maps.
public sealed partial class HotelConfigManager
{
    /// <summary>A level's id is its map's id times this, plus the level's number.</summary>
    public const int MapGrade = 1000;

    public HotelFile World { get; }

    public List<HotelWorldConfig> HotelWorldConfigs { get; private set; } = [];
    public List<HotelWorldMapConfig> HotelWorldMapConfigs { get; private set; } = [];

    // Replaced as a whole: the file is read on another thread, also once more after another save was loaded.
    public Dictionary<int, HotelWorldConfig> WorldConfigDic { get; private set; } = [];
    public Dictionary<int, List<HotelWorldMapConfig>> WorldMapsCofnigDic { get; private set; } = [];
    public Dictionary<int, HotelWorldMapConfig> MapConfigDic { get; private set; } = [];

    /// <summary>The map that this map's ticket opens, or null.</summary>
    public HotelWorldMapConfig? GetNextHotelMapConfig(int curMapId) =>
        HotelWorldMapConfigs.Find(map => map.MapId == curMapId) is { OpenMap: not 0 } row
            ? MapConfigDic.GetValueOrDefault(row.OpenMap)
            : null;

    private sealed class WorldFile : HotelFile
    {
        public WorldFile(HotelConfigManager tables)
            : base("Configs/WorldConfig/world", "world")
        {
            Sheet<HotelWorldConfig>(ConfigConst.C_HotelWorldsTableName, rows =>
            {
                tables.HotelWorldConfigs = rows;
                tables.WorldConfigDic = LastBy(rows, static row => row.WorldId);
            });
            Sheet<HotelWorldMapConfig>(ConfigConst.C_HotelWorldMapsTableName, rows =>
            {
                tables.HotelWorldMapConfigs = rows;
                tables.MapConfigDic = LastBy(rows, static row => row.MapId);
                tables.WorldMapsCofnigDic = GroupsBy(rows, static row => row.WorldId);
            });
        }

        protected override string[] Filled { get; } = [ConfigConst.C_HotelWorldsTableName, ConfigConst.C_HotelWorldMapsTableName];
    }
}
