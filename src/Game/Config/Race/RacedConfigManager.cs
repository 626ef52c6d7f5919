namespace Game.Config.Race;

/// <summary>The file of an event beside which a race runs. The race is read from the same text.</summary>
/// <param name="isReadAtStart">It is also read before any event has brought a text: that it has no race then is no error.</param>
public abstract class RacedConfigManager<T>(string path, bool isReadAtStart = false) : ConfigManager<T>(path)
    where T : RacedConfigManager<T>, new()
{
    /// <summary>Without rows when no text was handed in.</summary>
    public RankConfigManager RankConfig { get; private set; } = new();

    protected override void Loaded(string? configJson)
    {
        RankConfig = new RankConfigManager();
        if (!isReadAtStart || !string.IsNullOrEmpty(configJson))
            RankConfig.InitConfig(configJson);
    }
}
