namespace Game.Home;

public sealed partial class LanguageModel
{
    /// <summary>The language in which she began.</summary>
    public string GetOrigLLocale()
    {
        if (string.IsNullOrEmpty(Common.OrigLocale))
            Common.OrigLocale = Usual;
        return Common.OrigLocale;
    }
}
