using Engine.UI;
using Game.Config;
using Sdk.Core;
using Sdk.Storage;

namespace Game.UI;

/// <summary>The language that the player reads; it is saved with the progress.</summary>
public sealed class LanguageModel : Singletion<LanguageModel>
{
    /// <summary>The languages of the game and how each calls itself.</summary>
    public static IReadOnlyDictionary<string, string> Names { get; } = new Dictionary<string, string> { ["en"] = "English" };

    private static StorageCommon Common => StorageManager.Instance.GetStorage<StorageCommon>();

    public string GetLocale() => LocalizationManager.GetLocal(Common.Locale);

    /// <summary>The language in which she began.</summary>
    public string GetOrigLLocale() => Common.OrigLocale is { Length: > 0 } first ? first : Common.OrigLocale = "en";

    /// <summary>Saves the language and shows all texts in it; false when it is in use already.</summary>
    public bool SetLocale(string language)
    {
        Common.Locale = language;
        if (!LocalizationManager.Instance.SetCurrentLocale(language))
            return false;
        Label.TranslateAll();
        return true;
    }
}
