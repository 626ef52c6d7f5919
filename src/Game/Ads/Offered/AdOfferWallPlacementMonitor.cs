using Engine;
using AdEvent = Protocol.BiEventCommon.Types.CommonMonetizationAdEventType;

namespace Game.Ads;

/// <summary>Tells the statistics when the button of an offer wall comes into view. The game has no such wall.</summary>
public sealed class AdOfferWallPlacementMonitor() : AdPlacementMonitor(AdEvent.CommonMonetizationEventOfferwallAdShouldDisplay)
{
    public static void Bind(GameObject button, string placement, CustomCheck? check = null) =>
        Bind<AdOfferWallPlacementMonitor>(button, placement, check);
}
