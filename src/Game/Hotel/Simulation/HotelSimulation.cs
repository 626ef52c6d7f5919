using Game.Config.Hotel;

namespace Game.Hotel;

/// <summary>Plays levels of one map without a screen. One of these serves any number of threads.</summary>
public sealed class HotelSimulation(MapCfgSet tables, MapLayout layout, HotelGlobalConfig settings)
{
    public const float Frame = 1 / 30f;

    /// <summary>No level lasts this many seconds beyond its time, unless it hangs.</summary>
    private const float Overtime = 300;

    public MapCfgSet Tables => tables;

    public MapLayout Layout => layout;

    /// <summary>Reads the map's files anew; call it on the game's thread.</summary>
    public static HotelSimulation Load(int mapId)
    {
        var map = HotelConfigManager.Instance.MapConfigDic[mapId];
        var tables = MapCfgSet.Load(map) ?? throw new FileNotFoundException($"Map {mapId} has no tables");
        return new(tables, MapLayout.Load(map), HotelConfigManager.Instance.HotelGlobalConfig);
    }

    public HotelFloor CreateFloor(IHotelHost host, int seed) => new(tables, layout, settings, host, seed);

    /// <summary>Plays to the end, without second chances. The level's outcome is none when it hung.</summary>
    public HotelLevelCollection Play(int levelId, int seed, BotSkill? skill = null) =>
        Play(CreateFloor(new SimulatedHost(tables, SimulatedHost.Usual(levelId)), seed), seed, skill);

    public static HotelLevelCollection Play(
        HotelFloor floor,
        int seed,
        BotSkill? skill = null,
        IEnumerable<int>? boosters = null,
        Action? eachFrame = null
    )
    {
        var level = floor.LevelCollection;
        var bot = new HotelBot(floor, skill ?? BotSkill.Plain, seed);
        level.Start(boosters);
        var end = floor.Clock.Now + level.LevelTime + Overtime;
        while (level.IsInPlay && floor.Clock.Now < end)
        {
            bot.Tick(Frame);
            floor.Tick(Frame);
            eachFrame?.Invoke();
            if (!level.IsOffering)
                continue;
            level.GiveUpChance = true;
            level.End();
        }
        return level;
    }
}
