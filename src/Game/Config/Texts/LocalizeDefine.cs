namespace Game.Config;

/// <summary>The names of each language's files.</summary>
public static class LocalizeDefine
{
    public const string ENGLISH = "En";
    public const string FRENCH = "Fr";
    public const string GERMAN = "De";
    public const string PORTUGUESE = "Pt";
    public const string JAPANESE = "Jp";
    public const string KOREA = "Kr";
    public const string CHINESE_SIMPLIFIED = "Zh";
    public const string CHINESE_TRADITION = "Zht";
    public const string SPANISH = "Es";
    public const string ITALIAN = "It";
    public const string INDONESIAN = "Id";
    public const string RUSSIAN = "Ru";
    public const string VIETNAMESE = "Vi";
    public const string TURKISH = "Tr";
    public const string THAI = "Th";
    public const string HINDI = "Hi";
    public const string Dutch = "Nl";

    /// <summary>The plain style of a text.</summary>
    public const string STR_DEFAULT_TMP_MATERIAL = "Material";

    /// <summary>A language's own font: its suffix, then the file's name.</summary>
    public const string STR_TMP_FONT_ASSET_PATH = "Export/Fonts/{0}/{1}";
    public const string STR_FONT_ASSET_NAME = "LocaleFont_{0} SDF";

    public const string STR_TMP_SETTING_PATH = "Export/Fonts/{0}";
    public const string STR_TMP_SETTINGS_NAME = "TMP Settings {0}";

    /// <summary>A text style in a language: its suffix, then the style's name.</summary>
    public const string STR_MATERIAL_ASSET_NAME = "LocaleFont_{0} SDF {1}";

    /// <summary>The suffix for the game's code of a language. Hindi has no files.</summary>
    public static IReadOnlyDictionary<string, string> Local2Suffix { get; } =
        new[]
        {
            ENGLISH,
            FRENCH,
            GERMAN,
            PORTUGUESE,
            JAPANESE,
            KOREA,
            CHINESE_SIMPLIFIED,
            CHINESE_TRADITION,
            SPANISH,
            ITALIAN,
            INDONESIAN,
            RUSSIAN,
            VIETNAMESE,
            TURKISH,
            THAI,
            Dutch,
        }.ToDictionary(static suffix => suffix.ToLowerInvariant());
}
