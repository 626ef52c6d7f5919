using Game.Config.General;
using Game.Hotel;
using Game.Store;
using Game.Wallet;
using Sdk.Core;
using Sdk.Plugins;
using Sdk.Storage;

namespace Game.Ads;

/// <summary>
/// Whether the player has paid to be rid of interstitials, and whether that may be offered. Videos that she asks for stay.
/// </summary>
public sealed class StoreRemoveAdsModel : Singletion<StoreRemoveAdsModel>
{
    /// <summary>What her group is sold.</summary>
    public Shop? Row => Shelf.ShopList.Find(static row => row.Type == eStoreProductType.RemoveAds);

    public bool IsOwnedInStore =>
        Shelf.IsInit
        && Shelf
            .GetRemoveAdsShopConfigList()
            .Exists(static row => SDK.GetInstance().iapManager.HasOwnedProduct(StoreModel.GetProductId(row)));

    private static ClientUserGroupShopModel Shelf => ClientUserGroupShopModel.Instance;

    private static StorageHotel Saved => StorageManager.Instance.GetStorage<StorageHotel>();

    /// <summary>What the store knows as hers is noted in the save.</summary>
    public bool HasOwnedRemoveAds() => Saved.RemoveAd = Saved.RemoveAd || IsOwnedInStore;

    public bool CanRemoveAd() =>
        !HasOwnedRemoveAds()
        && QZ7CfgGameConfigManager.Instance.ShopExtensionList.Find(static row =>
            row.ProductType == (int)eStoreProductType.RemoveAds
        )
            is { } offer
        && HotelUtils.IsArrivedLevel(offer.UnlockLevel);

    public void SetRemoveAd(bool remove) => Saved.RemoveAd = remove;

    public void Buy()
    {
        if (Row is not { } row)
            return;
        SolitaireBIManager.Instance.SendGameEvent("GameEventBtnClickClaim", "", ("source", "no_ads_pop"));
        StoreModel.Instance.Purchase(row.Id);
    }
}
