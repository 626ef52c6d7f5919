/*
 * Reads and replaces the weight tables for adverts in general, interstitials and offer walls. The
 * update methods share one helper, and the readers index the same tables, so each table's key must
 * be present.
 */
using Weights = System.Collections.Generic.Dictionary<string, int>;

namespace Sdk.Plugins;

public sealed partial class AdConfig
{
    public void UpdateAdConfig(Weights? newConfig) => Update(AdGlobalKey, newConfig);

    public void UpdateInterstitialConfig(Weights? newConfig) => Update(InterstitialKey, newConfig);

    public void UpdateOfferwallConfig(Weights? newConfig) => Update(OfferwallKey, newConfig);

    public Weights GetAdWeight() => tables[AdGlobalKey];

    public Weights GetInterstitialWeight() => tables[InterstitialKey];

    public Weights GetOfferwallWeight() => tables[OfferwallKey];

    /// <summary>
    /// A null or unlisted name weighs 0.
    /// </summary>
    public int GetAdWeightByPluginName(string? name) => GetAdWeight().GetValueOrDefault(name ?? "");

    public int GetInterstitialWeightByPluginName(string? name) => GetInterstitialWeight().GetValueOrDefault(name ?? "");

    public float GetEcpmFloorByAdPlacementID(string? placement) => floors.GetValueOrDefault(placement ?? "");

    private void Update(string key, Weights? weights)
    {
        // Null weights keep the old table, and a sync follows only when Replace returns true.
        if (weights is not null && Replace(key, weights))
            SyncAdConfig();
    }
}
