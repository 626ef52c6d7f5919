using Sdk.Core;

namespace Sdk.Plugins;

/// <summary>The least that a thousand views must earn, by advert unit.</summary>
public sealed class AdsPlacementEcpmMap : Singletion<AdsPlacementEcpmMap>
{
    private readonly Dictionary<string, float> floors = [];

    public void Put(string? placement, float ecpm)
    {
        if (placement is not (null or "0"))
            floors[placement] = ecpm;
    }

    public float GetEcpmFloor(string? placement) => string.IsNullOrEmpty(placement) ? 0 : floors.GetValueOrDefault(placement);
}
