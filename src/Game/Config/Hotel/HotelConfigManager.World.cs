namespace Game.Config.Hotel;

// The world file: worlds and their maps.
public sealed partial class HotelConfigManager
{
    /// <summary>A level's id is its map's id times this, plus the level's number.</summary>
    public const int MapGrade = 1000;

    public HotelFile World { get; }

    public List<HotelWorldConfig> HotelWorldConfigs { get; private set; } = [];
    public List<HotelWorldMapConfig> HotelWorldMapConfigs { get; private set; } = [];

    // These stay the same objects when the file is read again: others may keep them.
    public Dictionary<int, HotelWorldConfig> WorldConfigDic { get; } = [];
    public Dictionary<int, List<HotelWorldMapConfig>> WorldMapsCofnigDic { get; } = [];
    public Dictionary<int, HotelWorldMapConfig> MapConfigDic { get; } = [];

    /// <summary>The map that this map's ticket opens, or null.</summary>
    public HotelWorldMapConfig? GetNextHotelMapConfig(int curMapId) =>
        HotelWorldMapConfigs.Find(map => map.MapId == curMapId) is { OpenMap: not 0 } row
            ? MapConfigDic.GetValueOrDefault(row.OpenMap)
            : null;

    private static void Refill<T>(Dictionary<int, T> old, Dictionary<int, T> rows)
    {
        old.Clear();
        foreach (var (id, row) in rows)
            old.Add(id, row);
    }

    private sealed class WorldFile : HotelFile
    {
        public WorldFile(HotelConfigManager tables)
            : base("Configs/WorldConfig/world", "world")
        {
            Sheet<HotelWorldConfig>(ConfigConst.C_HotelWorldsTableName, rows =>
            {
                tables.HotelWorldConfigs = rows;
                Refill(tables.WorldConfigDic, LastBy(rows, static row => row.WorldId));
            });
            Sheet<HotelWorldMapConfig>(ConfigConst.C_HotelWorldMapsTableName, rows =>
            {
                tables.HotelWorldMapConfigs = rows;
                Refill(tables.MapConfigDic, LastBy(rows, static row => row.MapId));
                Refill(tables.WorldMapsCofnigDic, GroupsBy(rows, static row => row.WorldId));
            });
        }

        protected override string[] Filled { get; } = [ConfigConst.C_HotelWorldsTableName, ConfigConst.C_HotelWorldMapsTableName];
    }
}
