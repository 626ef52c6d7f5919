using Sdk.Plugins;
using static Protocol.BiEventCommon.Types.CommonMonetizationAdEventFailedReason;
using Reason = Protocol.BiEventCommon.Types.CommonMonetizationAdEventFailedReason;

namespace Game.Ads;

// Lets partners add checks to the gate's own, or replace them. The gate asks here each time; the game itself registers none.
public sealed partial class AdLogicManager
{
    private readonly Dictionary<AD_Type, SortedList<Reason, FailDelegate?>> checks = new()
    {
        [AD_Type.RewardVideo] = [],
        [AD_Type.Interstitial] = new(Comparer<Reason>.Create(static (one, other) => TurnAtBreak(one) - TurnAtBreak(other))),
        [AD_Type.Banner] = [],
        [AD_Type.Mrec] = [],
        [AD_Type.OfferWall] = [],
    };

    /// <summary>True when the advert must not be shown.</summary>
    public delegate bool FailDelegate(string placementId);

    /// <summary>Replaces the check of that reason, or with null removes it. Its turn is by the reason's number.</summary>
    public void RegisterFailDelegate(AD_Type type, Reason reason, FailDelegate? check) =>
        checks.GetValueOrDefault(type)?[reason] = check;

    /// <summary>The first of the game's own reasons, or a partner's whose turn is before it; null when nothing is against it.</summary>
    private Reason? FirstReason(AD_Type type, string placementId, IEnumerable<Reason> own)
    {
        var theirs = checks[type];
        var first = own.Where(reason => IsInit && !theirs.ContainsKey(reason)).Cast<Reason?>().FirstOrDefault();
        // A copy, because a check may replace or remove itself while it is asked.
        foreach (var (reason, refuses) in theirs.ToArray())
        {
            if (first is { } ours && theirs.Comparer.Compare(ours, reason) < 0)
                break;
            if (refuses?.Invoke(placementId) ?? false)
                return reason;
        }
        return first;
    }

    // Whether a break is spared comes first, so that it is asked exactly once at each.
    private static int TurnAtBreak(Reason reason) => reason == CommonMonetizationEventReasonAdMysteryPower ? -1 : (int)reason;

    /// <summary>The answer of a partner's check; null when there is none.</summary>
    private bool? PartnerRefuses(AD_Type type, Reason reason, string placementId) =>
        checks[type].GetValueOrDefault(reason)?.Invoke(placementId);
}
