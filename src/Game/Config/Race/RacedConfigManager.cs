namespace Game.Config.Race;

/// <summary>The file of an event beside which a race runs. The race is read from the same text.</summary>
/// <param name="isReadAtStart">Whether the file is also read before an event has sent its text. The race may be missing then.</param>
public abstract class RacedConfigManager<T>(string path, bool isReadAtStart = false) : ConfigManager<T>(path)
    where T : RacedConfigManager<T>, new()
{
    /// <summary>Has no rows when the load was given no text.</summary>
    public RankConfigManager RankConfig { get; private set; } = new();

    protected override void Loaded(string? configJson)
    {
        RankConfig = new RankConfigManager();
        var mayBeMissing = isReadAtStart && string.IsNullOrEmpty(configJson);
        if (!mayBeMissing)
            RankConfig.InitConfig(configJson);
    }
}
