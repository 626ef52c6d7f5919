namespace Game.Store;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public abstract partial class BaseHotelSpecialOffer
{
    public bool IsBuyALL => !IsWorking && Record.Level > tiers.Count;

    /// <summary>Grants the current tier. The id of the payment is not needed.</summary>
    public void PurchasedSuccessfully(string transactionId)
    {
        if (Cfg is { } tier)
            PurchasedSuccessfully(tier);
    }

    public string GetCurrentPrice() => Row?.PriceText ?? "";
}
