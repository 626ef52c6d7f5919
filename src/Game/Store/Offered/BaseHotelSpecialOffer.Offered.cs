namespace Game.Store;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public abstract partial class BaseHotelSpecialOffer
{
    public bool IsBuyALL => !IsWorking && Record.Level > tiers.Count;

    public string GetCurrentPrice() => Row?.PriceText ?? "";
}
