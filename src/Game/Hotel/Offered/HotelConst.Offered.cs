namespace Game.Hotel;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public static partial class HotelConst
{
    /// <summary>The game's pages in the stores; empty while it has none.</summary>
    public const string RateUsURL_Android = "";
    public const string RateUsURL_iOS = "";
}
