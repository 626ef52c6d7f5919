/*
 * Fills the card with the row's price and swaps the buying button for the grey one once the player
 * owns the removal, so exactly one of them shows.
 */
using Engine.UI;

namespace Game.Store;

/// <summary>The card that ends the advertisements.</summary>
public sealed class UIStoreRemoveAds : UIStoreBaseItem
{
    public override UIStoreItemType ItemType => UIStoreItemType.RemoveAd;

    public override Button? BuyButton => Node.Find<Button>("GetButton");

    protected override StoreSaleConfig? Discount => null;

    public override void Refresh()
    {
        Write("GetButton/Text", Cfg.PriceText);
        var isOwned = StoreRemoveAdsModel.Instance.HasOwnedRemoveAds();
        Show("GreyButton", isOwned);
        Show("GetButton", !isOwned);
    }
}
