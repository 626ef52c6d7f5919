namespace Game.Config;

/// <summary>A text that comes with an event, in all its languages.</summary>
public sealed class AddedI18nConfig
{
    public string Key = "";
    public string En = "";
    public string De = "";
    public string Fr = "";
    public string Kr = "";
    public string Jp = "";
    public string Pt = "";
    public string Es = "";
    public string It = "";
    public string Id = "";
    public string Ru = "";
    public string Vi = "";
    public string Tr = "";
    public string Th = "";
    public string Nl = "";
    public string Zh = "";
    public string Zht = "";

    /// <summary>The text in a language; in English when the table has no such column.</summary>
    public string GetI18nString(string? language) =>
        language switch
        {
            "de" => De,
            "fr" => Fr,
            "kr" => Kr,
            "jp" => Jp,
            "pt" => Pt,
            "es" => Es,
            "it" => It,
            "id" => Id,
            "ru" => Ru,
            "vi" => Vi,
            "tr" => Tr,
            "th" => Th,
            "nl" => Nl,
            "zh" => Zh,
            "zht" => Zht,
            _ => En,
        };
}
