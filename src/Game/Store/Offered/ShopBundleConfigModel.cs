using Game.Config.General;
using Game.Config.Hotel;
using Sdk.Core;

namespace Game.Store;

/// <summary>
/// The bundles of the player's group, or of the last one that had any. The game itself asks <see cref="ShopRows.BundleOf"/>.
/// </summary>
public sealed class ShopBundleConfigModel : Singletion<ShopBundleConfigModel>
{
    private HotelBundleConfig[] bundles = [];

    /// <summary>False when the player's group has no bundles; then the earlier ones stay.</summary>
    public bool InitConfigPre()
    {
        if (HotelConfigManager.Instance.HotelBundleConfigs is not { Count: > 0 } current)
            return false;
        bundles = [.. current];
        return true;
    }

    /// <summary>Does nothing: there is nothing more to prepare.</summary>
    public void Init() { }

    /// <summary>Does nothing: it holds nothing that must be let go.</summary>
    public void Destory() { }

    public HotelBundleConfig? GetBundleByShopID(int shopId)
    {
        InitConfigPre();
        return Array.Find(bundles, bundle => bundle.ShopItemId == shopId);
    }
}
