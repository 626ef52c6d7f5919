namespace Game.Config;

public sealed partial class LocalizationManager
{
    private readonly TMPSettings spacing = new();

    /// <inheritdoc cref="SupportedLocale"/>
    public IReadOnlyList<string> supportedLocale => SupportedLocale;

    /// <summary>The spacing of a text style in the player's language; none where nothing is set.</summary>
    /// <param name="path">The label that asks; it changes nothing.</param>
    public TMPSettingParam GetLocaleParam(string suffix, string path = "") => spacing.GetLocaleParam(currentLocale, suffix);

    public void ForceShowKey() => ShowsKeys = true;

    public string GetLocalizedStringWithFormat(string key, object? value) => GetLocalizedStringWithFormats(key, value);
}
