using Game.Config.General;
using Sdk.Core;

namespace Game.Store;

/// <summary>The bundles of the player's group. Whoever wants those of a row asks <see cref="ShopRows.BundleOf"/>.</summary>
public sealed class ShopBundleConfigModel : Singletion<ShopBundleConfigModel>
{
    private HotelBundleConfig[] shopBundleList = [];

    /// <summary>False when the player's group has no bundles: the earlier ones stay.</summary>
    public bool InitConfigPre()
    {
        if (ClientUserGroupShopModel.Instance.HotelBundleConfigList is not { Count: > 0 } bundles)
            return false;
        shopBundleList = [.. bundles];
        return true;
    }

    public HotelBundleConfig? GetBundleByShopID(int shopId) => Array.Find(shopBundleList, bundle => bundle.ShopItemId == shopId);
}
