using Game.Cards.Rules;
using Sdk.Core;
using Sdk.Network;
using Sdk.Plugins;
using static Protocol.BiEventCommon.Types.CommonMonetizationAdEventFailedReason;
using static Protocol.BiEventCommon.Types.CommonMonetizationAdEventType;
using AdEvent = Protocol.BiEventCommon.Types.CommonMonetizationAdEventType;
using Reason = Protocol.BiEventCommon.Types.CommonMonetizationAdEventFailedReason;

namespace Game.Ads;

// For each kind of advert, the reasons not to show it, checked in the order of their numbers.
public sealed partial class AdLogicManager
{
    /// <summary>Milliseconds between two interstitials at a place without a row.</summary>
    public const int INTERSTITAIL_GLOBAL_CD = 360_000;

    /// <summary>Milliseconds: a shorter absence does not count.</summary>
    private const int ShortAbsence = 30_000;

    private readonly Dictionary<AD_Type, SortedList<Reason, FailDelegate>> fails = new()
    {
        [AD_Type.RewardVideo] = [],
        [AD_Type.Interstitial] = [],
        [AD_Type.Banner] = [],
        [AD_Type.Mrec] = [],
        [AD_Type.OfferWall] = [],
    };

    private bool isInit;
    private long gameStartTime;
    private long backgroundStartTime;

    /// <summary>True when the advert must not be shown.</summary>
    public delegate bool FailDelegate(string placementId);

    /// <summary>False when it was done already.</summary>
    public bool Init()
    {
        if (isInit)
            return false;
        isInit = true;
        gameStartTime = Utils.GetTimeStampSeconds();
        Video(CommonMonetizationEventReasonAdNewuserlevel, place => !IsRVUnlocked(place));
        Video(CommonMonetizationEventReasonAdOverdisplay, static place => Group.IsRewardedVideoMeetCap(place));
        Video(CommonMonetizationEventReasonAdSeperateCooldown, static place => Group.IsRewardedVideoInCD(place));
        Video(CommonMonetizationEventReasonAdNofill, place => !IsRewardVideoReady(place));
        Break(CommonMonetizationEventReasonAdNewuserlevel, place => !IsIntersititailUnlocked(place));
        Break(CommonMonetizationEventReasonAdCommonCooldown, IsIntersititailCannotPlay);
        Break(CommonMonetizationEventReasonAdSeperateCooldown, MustPause);
        Break(CommonMonetizationEventReasonAdNofill, place => !IsInterstitialReady(place));
        // These two are the same for all places, and are asked without one too.
        RegisterFailDelegate(AD_Type.Interstitial, CommonMonetizationEventReasonAdPaid, _ => IsInterstitialRemovedAd());
        RegisterFailDelegate(AD_Type.Interstitial, CommonMonetizationEventReasonAdMysteryPower, _ => IsNextBreakSpared);
        return true;

        // A text that names no place is refused.
        void Video(Reason reason, Predicate<RewardedVideoPositionEnum> refuses) =>
            RegisterFailDelegate(AD_Type.RewardVideo, reason, id =>
                !Enum.TryParse(id, out RewardedVideoPositionEnum place) || refuses(place)
            );

        void Break(Reason reason, Predicate<InterstitialEnumeration> refuses) =>
            RegisterFailDelegate(AD_Type.Interstitial, reason, id =>
                !Enum.TryParse(id, out InterstitialEnumeration place) || refuses(place)
            );
    }

    /// <summary>Replaces the check of that reason.</summary>
    public void RegisterFailDelegate(AD_Type type, Reason reason, FailDelegate check) =>
        fails.GetValueOrDefault(type)?[reason] = check;

    /// <summary>
    /// The question of every screen: whether a video may be offered there now. It looks at the level, the day's number, the pause
    /// and what is loaded; <paramref name="withBI"/> tells the statistics why not.
    /// </summary>
    public bool ShouldShowRV(RewardedVideoPositionEnum position, bool withBI = false) =>
        ShouldShowRV(position.ToString(), withBI);

    /// <inheritdoc cref="ShouldShowRV(RewardedVideoPositionEnum, bool)"/>
    public bool ShouldShowRV(string placementId, bool withBI = false)
    {
        if (Player is not null || Refusal(AD_Type.RewardVideo, placementId) is not { } reason)
            return true;
        var quietFor = reason switch
        {
            CommonMonetizationEventReasonAdNewuserlevel
            or CommonMonetizationEventReasonAdOverdisplay
            or CommonMonetizationEventReasonAdSeperateCooldown => 5100,
            CommonMonetizationEventReasonAdNofill => 5200,
            _ => 0,
        };
        if (withBI)
            TellRefusal(CommonMonetizationEventRewardVideoShouldNotDisplay, placementId, reason, quietFor);
        return false;
    }

    /// <summary>
    /// The player is at a break now: a spared one (<see cref="IsNextBreakSpared"/>) is used up. True when an advert may come; only
    /// <see cref="TryShowInterstitial"/> looks at the day's number.
    /// </summary>
    public bool TakeBreak(InterstitialEnumeration position) => TakeBreak(position.ToString(), withBI: true);

    private bool TakeBreak(string placementId, bool withBI)
    {
        // Asked first, and only once: a spared break counts as such, whatever else speaks against an advert.
        const Reason Spared = CommonMonetizationEventReasonAdMysteryPower;
        var isSpared = IsRefused(AD_Type.Interstitial, Spared, placementId);
        IsNextBreakSpared = false;
        var refusal = isSpared ? Spared : Refusal(AD_Type.Interstitial, placementId, except: Spared);
        if (refusal is not { } reason)
            return true;
        var quietFor = reason
            is CommonMonetizationEventReasonAdPaid
                or CommonMonetizationEventReasonAdNewuserlevel
                or CommonMonetizationEventReasonAdSeperateCooldown
                or CommonMonetizationEventReasonAdNofill
                or Spared
            ? 1000
            : 0;
        if (withBI)
            TellRefusal(CommonMonetizationEventInterstitialAdShouldNotDisplay, placementId, reason, quietFor);
        return false;
    }

    public bool IsRVUnlocked(RewardedVideoPositionEnum position) =>
        Group.VideoAt(position) is { } row && CardPassModle.Instance.IsReached(row.OpenCardPassId);

    public bool IsRewardVideoReady(RewardedVideoPositionEnum position) => Player is not null || Ads.IsRewardReady();

    public bool IsIntersititailUnlocked(InterstitialEnumeration position) =>
        Group.BreakAt(position) is { } row && CardPassModle.Instance.IsReached(row.AdOpenCardPassId);

    /// <summary>True when the game has just begun, or the player was away only for a moment.</summary>
    public bool IsIntersititailCannotPlay(InterstitialEnumeration position)
    {
        // After the clock was set back, the delay counts from now.
        gameStartTime = Math.Min(gameStartTime, Utils.GetTimeStampSeconds());
        if (Group.BreakAt(position) is { } row && Utils.GetTimeStampSeconds() - gameStartTime <= row.EnterGamePlayDelay)
            return true;
        return position == InterstitialEnumeration.E_Background && Utils.GetTimeStamp() - backgroundStartTime < ShortAbsence;
    }

    /// <summary>Whether the break's own pause lasts, which a video there begins anew: see <see cref="CountStart"/>.</summary>
    public bool IsIntersititailInCD(InterstitialEnumeration position) => PauseLeft(position, after: position) > 0;

    /// <summary>The day's number holds for all breaks together.</summary>
    public bool IsInterstitialTimesNotEnough(InterstitialEnumeration position) =>
        Group.BreakAt(position) is not { } row || Group.InterstitialsToday >= row.LimitPerDay;

    public bool IsInterstitialReady(InterstitialEnumeration position) => Ads.IsInterstitialReady();

    public bool IsInterstitialRemovedAd() => StoreRemoveAdsModel.Instance.HasOwnedRemoveAds();

    public void RecordBackgroundTime() => backgroundStartTime = Utils.GetTimeStamp();

    // A break pauses after an advert at any break. The return from the background has no pause of its own.
    private bool MustPause(InterstitialEnumeration position) =>
        PauseLeft(position, after: UserGroupModel.AnyBreak) > 0
        || position != InterstitialEnumeration.E_Background && IsIntersititailInCD(position);

    /// <summary>The milliseconds that one break still pauses after the last advert at another or at itself.</summary>
    private static long PauseLeft(InterstitialEnumeration position, InterstitialEnumeration after)
    {
        var pause = Group.BreakAt(position)?.ShowInterval * 1000L ?? INTERSTITAIL_GLOBAL_CD;
        return Group.GetInterstitialTime(after) + pause - Utils.GetTimeStamp();
    }

    private bool IsRefused(AD_Type type, Reason reason, string placementId) =>
        fails[type].GetValueOrDefault(reason)?.Invoke(placementId) == true;

    private Reason? Refusal(AD_Type type, string placementId, Reason? except = null)
    {
        foreach (var (reason, refuses) in fails[type])
            if (reason != except && refuses(placementId))
                return reason;
        return null;
    }

    // A button may ask in every frame: one event is sent, when it has not asked for so many milliseconds.
    private static void TellRefusal(AdEvent what, string placementId, Reason reason, int quietFor) =>
        DelayActionManager.Instance.DebounceInMainThread(placementId, quietFor, () =>
            BIManager.Instance.SendCommonMonetizationAdEvent(what, placementId, reason)
        );
}
