using Game.Config.General;
using Game.Config.Hotel;

namespace Game.Store;

/// <summary>Finds a bundle in the hotel's current tables, so it is right after a change of the player's group.</summary>
public static class HotelBundleModel
{
    public static HotelBundleConfig? GetBundleByShopID(int shopId) =>
        HotelConfigManager.Instance.HotelBundleConfigs.Find(bundle => bundle.ShopItemId == shopId);
}
