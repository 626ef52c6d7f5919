namespace Game.Config;

/// <summary>How the files of each language are named.</summary>
public static class LocalizeDefine
{
    public const string ENGLISH = "En", FRENCH = "Fr", GERMAN = "De", PORTUGUESE = "Pt", JAPANESE = "Jp", KOREA = "Kr",
        CHINESE_SIMPLIFIED = "Zh", CHINESE_TRADITION = "Zht", SPANISH = "Es", ITALIAN = "It", INDONESIAN = "Id", RUSSIAN = "Ru",
        VIETNAMESE = "Vi", TURKISH = "Tr", THAI = "Th", HINDI = "Hi", Dutch = "Nl";

    public const string STR_TMP_SETTING_PATH = "Export/Fonts/{0}", STR_TMP_SETTINGS_NAME = "TMP Settings {0}";

    /// <summary>A text style in a language: its suffix, then the style's name.</summary>
    public const string STR_MATERIAL_ASSET_NAME = "LocaleFont_{0} SDF {1}";

    /// <summary>By the game's code of a language. Hindi has no files.</summary>
    public static IReadOnlyDictionary<string, string> Local2Suffix { get; } = new[]
    {
        ENGLISH, FRENCH, GERMAN, PORTUGUESE, JAPANESE, KOREA, CHINESE_SIMPLIFIED, CHINESE_TRADITION, SPANISH, ITALIAN, INDONESIAN, RUSSIAN,
        VIETNAMESE, TURKISH, THAI, Dutch,
    }.ToDictionary(static suffix => suffix.ToLowerInvariant());
}
