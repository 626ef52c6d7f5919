/*
 * Raises the advert events for availability, impressions and clicks on behalf of providers;
 * without a subscriber a call does nothing.
 */
namespace Sdk.Plugins;

public sealed partial class AdsEventDispatcher
{
    public void ProcessAdsAvailabilityChanged(AdsUnitDefine unit, bool newState) =>
        onAdsAvailabilityChanged?.Invoke(unit, newState);

    public void ProcessAdsImpression(AdsUnitDefine unit) => onAdsImpression?.Invoke(unit);

    public void ProcessAdsClick(AdsUnitDefine unit) => onAdsClick?.Invoke(unit);
}
