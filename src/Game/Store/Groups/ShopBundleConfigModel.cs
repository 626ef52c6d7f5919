using Game.Config.General;
using Sdk.Core;

namespace Game.Store;

/// <summary>
/// The bundles in which <see cref="ShopRows.BundleOf"/> looks first: those of the player's group, or of the last one that had any.
/// </summary>
public sealed class ShopBundleConfigModel : Singletion<ShopBundleConfigModel>
{
    private HotelBundleConfig[] shopBundleList = [];

    /// <summary>
    /// False when the player's group has no bundles. Then the earlier ones stay, because one that was paid for may not have been
    /// granted yet.
    /// </summary>
    public bool InitConfigPre()
    {
        if (ClientUserGroupShopModel.Instance.HotelBundleConfigList is not { Count: > 0 } bundles)
            return false;
        shopBundleList = [.. bundles];
        return true;
    }

    public HotelBundleConfig? GetBundleByShopID(int shopId) => Array.Find(shopBundleList, bundle => bundle.ShopItemId == shopId);
}
