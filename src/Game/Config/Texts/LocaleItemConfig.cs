namespace Game.Config;

/// <summary>One text of a language.</summary>
public sealed class LocaleItemConfig
{
    public string Key = "";
    public string Value = "";
}
