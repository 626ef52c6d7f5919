using Sdk.Core;

namespace Game.Config;

/// <summary>Texts that events bring with them. They are preferred to the tables for the rest of the run.</summary>
public sealed class ReplaceLocalConfigManager : Singletion<ReplaceLocalConfigManager>
{
    private readonly Dictionary<string, Dictionary<string, string>> localeConfigs = [];

    /// <summary>By language, then by key.</summary>
    public Dictionary<string, Dictionary<string, string>> GetLocaleConfigs() => localeConfigs;

    /// <summary>Adds or replaces texts. A language without a text keeps its old one.</summary>
    public void AddedI18nConfigs(IReadOnlyList<AddedI18nConfig> rows)
    {
        foreach (var row in rows)
        {
            foreach (var locale in LocalizationManager.SupportedLocale)
            {
                localeConfigs.TryAdd(locale, []);
                if (row.GetI18nString(locale) is { Length: > 0 } text)
                    localeConfigs[locale][row.Key] = text;
            }
        }
    }
}
