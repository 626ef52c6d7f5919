using Game.Cards.Rules;
using Game.Config.General;
using Game.UI;
using Game.Wallet;
using Sdk.Core;
using Sdk.Storage;

namespace Game.Store;

/// <summary>
/// Whether the player has paid to have no interstitials, and whether to offer that. The table says from which level on; as shipped
/// from none, because no break has an advert. Videos for rewards stay.
/// </summary>
public sealed class StoreRemoveAdsModel : Singletion<StoreRemoveAdsModel>
{
    /// <summary>The row for the player's group.</summary>
    public Shop? Row => ShopRows.OfGroup.Find(static row => row.Type == eStoreProductType.RemoveAds);

    /// <summary>By the rows of every group, because she may have bought it before hers changed.</summary>
    public bool IsOwnedInStore =>
        ShopRows.All.Any(static row => row.Type == eStoreProductType.RemoveAds && CommonUtils.HasProduct(row));

    private static StorageHotel Saved => StorageManager.Instance.GetStorage<StorageHotel>();

    /// <summary>A purchase known to the store is also noted in the save.</summary>
    public bool HasOwnedRemoveAds()
    {
        if (!Saved.RemoveAd && IsOwnedInStore)
            Saved.RemoveAd = true;
        return Saved.RemoveAd;
    }

    public bool CanRemoveAd()
    {
        if (HasOwnedRemoveAds())
            return false;
        var offer = QZ7CfgGameConfigManager.Instance.ShopExtensionList.Find(static row =>
            row.ProductType == (int)eStoreProductType.RemoveAds
        );
        return offer is not null && CardPassModle.Instance.IsReached(offer.UnlockLevel);
    }

    public void SetRemoveAd(bool remove) => Saved.RemoveAd = remove;

    public void Buy()
    {
        if (Row is not { } row)
            return;
        SolitaireBIManager.Instance.SendGameEvent("GameEventBtnClickClaim", "", ("source", "no_ads_pop"));
        StoreModel.Instance.Purchase(row.Id);
    }
}
