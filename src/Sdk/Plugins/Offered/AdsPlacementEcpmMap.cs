using Sdk.Core;

namespace Sdk.Plugins;

/// <summary>The minimum earnings from a thousand views, for each advert unit.</summary>
public sealed class AdsPlacementEcpmMap : Singletion<AdsPlacementEcpmMap>
{
    private readonly Dictionary<string, float> floors = [];

    public void Put(string? placement, float ecpm)
    {
        // The settings write "0" where there is no unit.
        if (placement is not (null or "0"))
            floors[placement] = ecpm;
    }

    public float GetEcpmFloor(string? placement) => string.IsNullOrEmpty(placement) ? 0 : floors.GetValueOrDefault(placement);
}
