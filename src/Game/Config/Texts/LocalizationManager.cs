using System.Text;
using Engine;
using Sdk.Storage;

namespace Game.Config;

/// <summary>
/// Turns text keys into what the player reads. A key may carry the prefix "&amp;key."; what is no key comes back as it stands.
/// </summary>
public sealed class LocalizationManager
{
    private const string Prefix = "&key";

    /// <summary>Names that a gallery event lends to its texts, and the keys that hold them.</summary>
    private static readonly (string Place, string Key)[] GalleryNames =
    [
        ("{GalleryActivityItem}", "GalleryActivityItem_Easter_2021"),
        ("{GalleryActivityCurrencyName}", "GalleryActivityCurrencyName_Easter_2021"),
        ("{GalleryActivityName}", "GalleryActivityName_Easter_2021"),
    ];

    private string currentLocale = "en";

    public static LocalizationManager Instance { get; } = new();

    /// <summary>Every text shows its key, for those who write them.</summary>
    public bool ShowsKeys { get; set; }

    /// <summary>The languages that have a table.</summary>
    public static IReadOnlyList<string> SupportedLocale { get; } = ["en"];

    public string GetCurrentLocale() => currentLocale;

    /// <summary>The language itself when the game speaks it, else English.</summary>
    public static string GetLocal(string? language) => language != null && SupportedLocale.Contains(language) ? language : "en";

    /// <summary>The machine's language, in the game's own names, or English when the game does not speak it.</summary>
    public static string GetSystemLanguage() =>
        GetLocal(
            Host.Device.Language switch
            {
                "ja" => "jp",
                "ko" => "kr",
                var other => other,
            }
        );

    /// <summary>
    /// Takes the player's language from the save, or the machine's when none was chosen or it is no longer spoken.
    /// </summary>
    public void MatchLanguage()
    {
        var common = StorageManager.Instance.GetStorage<StorageCommon>();
        if (!SupportedLocale.Contains(common.Locale))
            common.Locale = common.OrigLocale = GetSystemLanguage();
        SetCurrentLocale(common.Locale);
    }

    /// <summary>False when nothing changes: the language is unknown or already in use.</summary>
    public bool SetCurrentLocale(string? locale)
    {
        if (string.IsNullOrEmpty(locale) || locale == currentLocale || !SupportedLocale.Contains(locale))
            return false;
        currentLocale = locale;
        return true;
    }

    public void ForceShowKey() => ShowsKeys = true;

    public string GetLocalizedString(string? key) => GetLocalizedString(key, currentLocale);

    public string GetLocalizedString(string? key, string locale)
    {
        var bare = (key ?? "").Trim();
        if (bare.StartsWith(Prefix, StringComparison.Ordinal))
            bare = bare.Length > Prefix.Length ? bare[(Prefix.Length + 1)..] : "";
        if (ShowsKeys || bare.Length == 0)
            return bare;
        var tables = LocaleConfigManager.Instance;
        var text = tables.GetLocalString(bare, locale);
        if (text.Contains("{Gallery", StringComparison.Ordinal))
        {
            foreach (var (place, name) in GalleryNames)
                text = text.Replace(place, tables.GetLocalString(name, locale), StringComparison.Ordinal);
        }
        return text;
    }

    public string GetLocalizedStringWithFormat(string key, object? value) => GetLocalizedStringWithFormats(key, value);

    public string GetLocalizedStringWithFormats(string key, params object?[] values)
    {
        var text = GetLocalizedString(key);
        return text.Length == 0 || text == key ? text : Format(text, values);
    }

    /// <summary>Puts the values in place of "%s", in order. Missing values leave their place as written.</summary>
    public static string Format(string text, params object?[] values)
    {
        var result = new StringBuilder();
        var copied = 0;
        var value = 0;
        for (var i = 0; i < text.Length - 1 && value < values.Length; i++)
        {
            if (text[i] != '%' || text[i + 1] == '%')
                continue;
            if (text[i + 1] is 's' or 'S')
            {
                result.Append(text, copied, i - copied).Append(values[value++]);
                copied = i + 2;
            }
            i++;
        }
        return result.Append(text, copied, text.Length - copied).ToString();
    }
}
