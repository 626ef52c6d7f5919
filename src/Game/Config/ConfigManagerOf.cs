namespace Game.Config;

/// <summary>A configuration file with a single manager for the whole run.</summary>
public abstract class ConfigManager<T>(string path) : ConfigManager(path)
    where T : ConfigManager<T>, new()
{
    public static T Instance { get; } = new();
}
