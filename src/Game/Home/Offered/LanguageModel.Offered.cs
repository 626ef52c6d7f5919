namespace Game.Home;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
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
