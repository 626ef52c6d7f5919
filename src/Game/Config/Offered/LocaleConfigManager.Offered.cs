namespace Game.Config;

public sealed partial class LocaleConfigManager
{
    /// <summary>The text of a key in these tables only, with the keys in it filled in from all; empty when they have none.</summary>
    public string ReplaceKeyVlaue(IReadOnlyDictionary<string, Dictionary<string, string>> tables, string locale, string key) =>
        TextIn(tables, key, locale) is { } text ? Expand(text, locale, [key]) : "";
}
