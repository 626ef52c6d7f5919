using Game.Config.General;
using Game.Config.Hotel;
using Sdk.Core;

namespace Game.Store;

/// <summary>Finds a bundle in the hotel's current tables, so it is right after a change of the player's group.</summary>
public sealed class HotelBundleModel : Singletion<HotelBundleModel>
{
    public HotelBundleConfig? GetBundleByShopID(int shopId) =>
        HotelConfigManager.Instance.HotelBundleConfigs.Find(bundle => bundle.ShopItemId == shopId);
}
