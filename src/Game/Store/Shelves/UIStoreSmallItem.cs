/*
 * Shows an amount of coins with its price and, while a sale gives free copies, how far the player
 * has come. Refresh chooses between the buying and the claiming button; Awake wires the latter to
 * StoreModel.
 */
using Engine.UI;
using Game.Config;

namespace Game.Store;

/// <summary>The card for an amount of coins.</summary>
public sealed class UIStoreSmallItem : UIStoreBaseItem
{
    public override UIStoreItemType ItemType => UIStoreItemType.Small;

    public override void Refresh()
    {
        Write("Diamond/Count", $"{Cfg.Amount}");
        Node.Find<Image>("BundleImage")!.Show(Cfg.Image);
        ShowTag("Tag2", "Tag1", "HotTag");
        // Any other kind of sale, or one whose copy is claimed already, counts as none here.
        var sale = SaleCfg is { Kind: StoreSaleGemType.BuyGetFree } running && !Model.IsClaim(ID) ? running : null;
        ShowPrice("Discount", Cfg.ShowDiscount > 0 ? $"+{Cfg.ShowDiscount:0}%" : "");
        Show("BuyTwoGetOneTag", sale is not null);
        // If StoreSaleData1 is 2, a count of 1 keeps the buying button, and 2 brings up the
        // claiming one.
        var isEarned = sale is not null && Model.GetBuyCount(ID) >= sale.StoreSaleData1;
        Show("GetButton", isEarned);
        Show("BuyButton", !isEarned);
        if (sale is null)
            return;
        Write("BuyTwoGetOneTag/ProgressText", $"{Model.GetBuyCount(ID)}/{sale.StoreSaleData1}");
        Write("BuyTwoGetOneTag/TitleText01", LocalizationManager.Say("UI_shop_tag_buy", sale.StoreSaleData1));
        Write("BuyTwoGetOneTag/TitleText02", LocalizationManager.Say("UI_shop_tag_get", sale.StoreSaleData2));
    }

    public void OnClickClaimFree() => Model.ClaimFree(ID);

    protected override void Awake()
    {
        base.Awake();
        Node.Find<Button>("GetButton")!.OnClick(OnClickClaimFree);
    }
}
