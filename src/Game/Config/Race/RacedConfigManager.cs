namespace Game.Config.Race;

/// <summary>The file of an event beside which a race runs. The race is read from the same text.</summary>
public abstract class RacedConfigManager<T>(string path) : ConfigManager<T>(path)
    where T : RacedConfigManager<T>, new()
{
    /// <summary>Has no rows when the load was given no text.</summary>
    public RankConfigManager RankConfig { get; private set; } = new();

    protected override void Loaded(string? configJson)
    {
        RankConfig = new RankConfigManager();
        RankConfig.InitConfig(configJson);
    }
}
