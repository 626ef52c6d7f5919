namespace Game.Config;

// Nothing in the game itself calls these: they are for scripts and partners.
public sealed partial class LocalizationManager
{
    public void ForceShowKey() => ShowsKeys = true;

    public string GetLocalizedStringWithFormat(string key, object? value) => GetLocalizedStringWithFormats(key, value);
}
