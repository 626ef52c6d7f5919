using Game.Config.General;
using Game.Config.Hotel;

namespace Game.Store;

/// <summary>Finds a bundle among those that the hotel's tables hold now, so no change of group leaves it behind.</summary>
public static class HotelBundleModel
{
    public static HotelBundleConfig? GetBundleByShopID(int shopId) =>
        HotelConfigManager.Instance.HotelBundleConfigs.Find(bundle => bundle.ShopItemId == shopId);
}
