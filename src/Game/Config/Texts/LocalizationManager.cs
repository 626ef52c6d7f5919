using System.Text;
using Engine;
using Sdk.Storage;

namespace Game.Config;

/// <summary>
/// Translates text keys for the player. A key may have the prefix "&amp;key."; a text that is no key is returned unchanged.
/// </summary>
public sealed partial class LocalizationManager
{
    private const string Prefix = "&key";

    /// <summary>Names that the texts of a gallery event contain, and their keys.</summary>
    private static readonly (string Place, string Key)[] GalleryNames =
    [
        ("{GalleryActivityItem}", "GalleryActivityItem_Easter_2021"),
        ("{GalleryActivityCurrencyName}", "GalleryActivityCurrencyName_Easter_2021"),
        ("{GalleryActivityName}", "GalleryActivityName_Easter_2021"),
    ];

    private string currentLocale = "en";

    public static LocalizationManager Instance { get; } = new();

    /// <summary>Whether every text shows its key, for the writers of texts.</summary>
    public bool ShowsKeys { get; set; }

    /// <summary>The languages that have a table.</summary>
    public static IReadOnlyList<string> SupportedLocale { get; } = ["en"];

    public string GetCurrentLocale() => currentLocale;

    /// <summary>The language itself when the game has it, else English.</summary>
    public string GetLocal(string? language) => language != null && SupportedLocale.Contains(language) ? language : "en";

    /// <summary>The machine's language, in the game's own names, or English when the game does not have it.</summary>
    public string GetSystemLanguage() =>
        GetLocal(
            Host.Device.Language switch
            {
                "ja" => "jp",
                "ko" => "kr",
                var other => other,
            }
        );

    /// <summary>
    /// Takes the player's language from the save, or the machine's when she has chosen none or the game no longer has it.
    /// </summary>
    public void MatchLanguage()
    {
        var common = StorageManager.Instance.GetStorage<StorageCommon>();
        if (!SupportedLocale.Contains(common.Locale))
        {
            common.OrigLocale = GetSystemLanguage();
            common.Locale = common.OrigLocale;
        }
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

    /// <summary>A text with the values filled in. One without values comes from Label.Translate.</summary>
    public static string Say(string key, params object?[] values) => Instance.GetLocalizedStringWithFormats(key, values);

    public string GetLocalizedString(string? key) => GetLocalizedString(key, currentLocale);

    public string GetLocalizedString(string? key, string locale)
    {
        var bare = (key ?? "").Trim();
        if (bare.StartsWith(Prefix, StringComparison.Ordinal))
            bare = bare.Length > Prefix.Length ? bare[(Prefix.Length + 1)..] : ""; // without the dot
        if (ShowsKeys || bare.Length == 0)
            return bare;
        return ReplaceGalleryActivityString(LocaleConfigManager.Instance.GetLocalString(bare, locale), locale);
    }

    /// <summary>Fills in the names of a gallery event, where a text has a place for them.</summary>
    public string ReplaceGalleryActivityString(string str, string locale)
    {
        if (str.Contains("{Gallery", StringComparison.Ordinal))
        {
            foreach (var (place, name) in GalleryNames)
                str = str.Replace(place, LocaleConfigManager.Instance.GetLocalString(name, locale), StringComparison.Ordinal);
        }
        return str;
    }

    /// <summary>The text with the values filled in; a key without a text stays as it is.</summary>
    public string GetLocalizedStringWithFormats(string key, params object?[]? values)
    {
        var text = GetLocalizedString(key);
        return text.Length == 0 || text == key ? text : Format(text, values);
    }

    /// <summary>Puts the values in place of "%s", in order. Without a value, the "%s" stays.</summary>
    public static string Format(string? text, params object?[]? values)
    {
        if (string.IsNullOrEmpty(text) || values is null)
            return text ?? "";
        var result = new StringBuilder();
        var copied = 0;
        var value = 0;
        for (var i = 0; i < text.Length - 1 && value < values.Length; i++)
        {
            if (text[i] != '%' || text[i + 1] is not ('s' or 'S'))
                continue;
            result.Append(text, copied, i - copied).Append(values[value]);
            value++;
            copied = i + 2;
        }
        return result.Append(text, copied, text.Length - copied).ToString();
    }
}
