using Game.Config.General;
using Game.Config.PlayerGroups;
using Game.Hotel;
using Sdk.Core;
using Sdk.Plugins;
using Sdk.Storage;

namespace Game.Ads;

/// <summary>Whether the player has paid to be rid of interstitials, and whether that may be offered. Videos that she asks for stay.</summary>
public sealed class StoreRemoveAdsModel : Singletion<StoreRemoveAdsModel>
{
    private const int Product = 15;

    private static StorageHotel Saved => StorageManager.Instance.GetStorage<StorageHotel>();

    /// <summary>What the store knows as hers is noted in the save.</summary>
    public bool HasOwnedRemoveAds() => Saved.RemoveAd = Saved.RemoveAd || ClientUserGroupConfigManager.Instance.UserShopList
        .Exists(static row => row.ProductType == Product && SDK.GetInstance().iapManager.HasOwnedProduct(row.Product_id));

    public bool CanRemoveAd() => !HasOwnedRemoveAds()
        && QZ7CfgGameConfigManager.Instance.ShopExtensionList.Find(static row => row.ProductType == Product) is { } offer && HotelUtils.IsArrivedLevel(offer.UnlockLevel);

    public void SetRemoveAd(bool remove) => Saved.RemoveAd = remove;
}
