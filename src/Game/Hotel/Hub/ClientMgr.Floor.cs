using Game.Config.Hotel;

namespace Game.Hotel;

// The floor of the prepared hotel map, on which its levels are played.
public sealed partial class ClientMgr
{
    private HotelLevelHost? levelHost;
    private bool? groupsDifficulty;

    public HotelFloor? Floor => levelHost?.Floor;

    public HotelLevelCollection? LevelCollection => Floor?.LevelCollection;

    /// <summary>Whether a level gets easier after it was lost. The player's group decides, else the hotel's settings.</summary>
    public bool IsDynamicDifficultyEnabled
    {
        get => groupsDifficulty ?? HotelConfigManager.Instance.HotelGlobalConfig.EnableDynamicDifficulty;
        set => groupsDifficulty = value;
    }

    /// <summary>
    /// Whether orders come sooner when the player would only wait. Only a server can switch it on, and the game's own does not.
    /// </summary>
    public bool IsLevelOrderAccelerate { get; set; }

    /// <summary>
    /// For the current map, after its models. <paramref name="showChanges"/> shows what is new before each level, and then goes
    /// on.
    /// </summary>
    public HotelFloor CreateFloor(MapLayout layout, Action<Action> showChanges)
    {
        DisposeFloor();
        var tables = HotelConfigManager.Instance.UseMap(layout.Id)
            ?? throw new InvalidOperationException($"Map {layout.Id} has no tables.");
        foreach (var fault in MapFaults.Of(tables))
            Engine.Log.Error($"Hotel map {layout.Id}: {fault}.");
        levelHost = new HotelLevelHost(tables, layout, showChanges);
        return levelHost.Floor;
    }

    /// <summary>Called when the hotel's scene is left: a running level ends without a result.</summary>
    public void ClearLevel()
    {
        HotelGameGuideManager.Instance.RollBack(need: true);
        LevelCollection?.CleanLevel();
    }

    public void DisposeFloor()
    {
        levelHost?.Dispose();
        levelHost = null;
    }
}
