namespace Game.Hotel;

public static partial class HotelConst
{
    /// <summary>The game's pages in the stores; empty while it has none.</summary>
    public const string RateUsURL_Android = "";
    public const string RateUsURL_iOS = "";
}
