using Game.Config.General;
using Game.Config.Hotel;
using Sdk.Core;

namespace Game.Store;

/// <summary>Finds a bundle in the hotel's current tables, so it is right after a change of the player's group.</summary>
public sealed class HotelBundleModel : Singletion<HotelBundleModel>
{
    /// <summary>Of rows with the same id the last one counts.</summary>
    public HotelBundleConfig? GetBundleByShopID(int shopId) =>
        HotelConfigManager
            .Instance.HotelBundleConfigs.GroupBy(static bundle => bundle.Id)
            .Select(static rows => rows.Last())
            .FirstOrDefault(bundle => bundle.ShopItemId == shopId);

    /// <summary>Does nothing: there is nothing to prepare.</summary>
    public void Init() { }

    /// <summary>Does nothing: it holds nothing that must be let go.</summary>
    public void Dispose() { }
}
