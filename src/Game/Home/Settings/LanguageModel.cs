using Game.Config;
using Sdk.Core;
using Sdk.Storage;

namespace Game.Home;

/// <summary>The language that the player reads; it is saved with the progress.</summary>
public sealed partial class LanguageModel : Singletion<LanguageModel>
{
    public const string Usual = "en";

    private static readonly (string Code, string Name)[] Languages =
    [
        (Usual, "English"),
        ("fr", "Français"),
        ("de", "Deutsch"),
        ("pt", "Português"),
        ("es", "Español"),
        ("ru", "Русский"),
        ("it", "Italiano"),
        ("nl", "Nederlands"),
        ("id", "Bahasa Indonesia"),
        ("vi", "Tiếng Việt"),
        ("tr", "Türkçe"),
        ("th", "ภาษาไทย"),
        ("jp", "日本語"),
        ("kr", "한국어"),
        ("zh", "简体中文"),
        ("zht", "繁體中文"),
        ("hi", "हिन्दी"),
    ];

    private static StorageCommon Common => StorageManager.Instance.GetStorage<StorageCommon>();

    /// <summary>All languages by their codes, in the order in which they are listed.</summary>
    public Dictionary<string, Language> GetCfg() =>
        Languages.ToDictionary(
            static each => each.Code,
            static each => new Language(each.Code, each.Name, LocalizationManager.SupportedLocale.Contains(each.Code))
        );

    /// <summary>The saved language, whether or not the game speaks it.</summary>
    public string GetLocale()
    {
        if (string.IsNullOrEmpty(Common.Locale))
        {
            Common.OrigLocale = Usual;
            Common.Locale = Usual;
        }
        return Common.Locale;
    }

    public void SetLocale(string language) => Common.Locale = language;
}
