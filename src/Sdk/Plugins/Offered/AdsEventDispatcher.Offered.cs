namespace Sdk.Plugins;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public sealed partial class AdsEventDispatcher
{
    public void ProcessAdsAvailabilityChanged(AdsUnitDefine unit, bool newState) =>
        onAdsAvailabilityChanged?.Invoke(unit, newState);

    public void ProcessAdsImpression(AdsUnitDefine unit) => onAdsImpression?.Invoke(unit);

    public void ProcessAdsClick(AdsUnitDefine unit) => onAdsClick?.Invoke(unit);
}
