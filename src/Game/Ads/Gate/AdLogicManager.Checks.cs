using Game.Cards.Rules;
using Game.Frame;
using Sdk.Core;
using Sdk.Plugins;
using static Protocol.BiEventCommon.Types.CommonMonetizationAdEventFailedReason;
using static Protocol.BiEventCommon.Types.CommonMonetizationAdEventType;
using Reason = Protocol.BiEventCommon.Types.CommonMonetizationAdEventFailedReason;

namespace Game.Ads;

// Whether an advert may be shown now, and why not.
public sealed partial class AdLogicManager
{
    /// <summary>Milliseconds between two interstitials at a place without a row.</summary>
    public const int INTERSTITAIL_GLOBAL_CD = 360_000;

    /// <summary>Milliseconds: a shorter absence does not count.</summary>
    private const int ShortAbsence = 30_000;

    private long gameStartTime;
    private long backgroundStartTime;

    /// <summary>
    /// Whether the purse shows its dot, because the store offers coins for a video. This is for windows that ask only when they
    /// open and after such a video, so it ignores whether a video is loaded at the moment. A purse that asks all the time uses
    /// <see cref="ShouldShowRV(RewardedVideoPositionEnum, bool)"/>.
    /// </summary>
    public bool HasCoinVideo => SecondsToNextVideo(RewardedVideoPositionEnum.ShopBuyRewardVideo) <= 0;

    /// <summary>Whether <see cref="Init"/> was called. Until then the game has nothing against an advert.</summary>
    internal bool IsInit { get; private set; }

    /// <summary>False when it was done already.</summary>
    public bool Init()
    {
        if (IsInit)
            return false;
        IsInit = true;
        gameStartTime = Utils.GetTimeStampSeconds();
        return true;
    }

    /// <summary>
    /// Whether a video may be offered there now; every screen asks this. With <paramref name="withBI"/> a refusal is reported to
    /// the statistics.
    /// </summary>
    public bool ShouldShowRV(RewardedVideoPositionEnum position, bool withBI = false) =>
        ShouldShowRV(position.ToString(), withBI);

    /// <inheritdoc cref="ShouldShowRV(RewardedVideoPositionEnum, bool)"/>
    public bool ShouldShowRV(string placementId, bool withBI = false)
    {
        if (Player is not null)
            return true;
        // A text that names no place gives 0, which has no row.
        Enum.TryParse(placementId, out RewardedVideoPositionEnum position);
        if (FirstReason(AD_Type.RewardVideo, placementId, AgainstVideo(position)) is not { } reason)
            return true;
        if (withBI)
            TellRefusal(CommonMonetizationEventRewardVideoShouldNotDisplay, placementId, reason);
        return false;
    }

    /// <summary>
    /// Called when the player reaches a break. True when an advert may come; the day's limit is checked only by
    /// <see cref="TryShowInterstitial"/>. A break that is spared (<see cref="IsNextBreakSpared"/>) is then used up.
    /// </summary>
    public bool TakeBreak(InterstitialEnumeration position) => TakeBreak(position.ToString(), withBI: true);

    private bool TakeBreak(string placementId, bool withBI)
    {
        Enum.TryParse(placementId, out InterstitialEnumeration position);
        var refusal = FirstReason(AD_Type.Interstitial, placementId, AgainstBreak(position));
        IsNextBreakSpared = false;
        if (refusal is not { } reason)
            return true;
        if (withBI)
            TellRefusal(CommonMonetizationEventInterstitialAdShouldNotDisplay, placementId, reason);
        return false;
    }

    /// <summary>The reasons against a video there now. The statistics get the first.</summary>
    private IEnumerable<Reason> AgainstVideo(RewardedVideoPositionEnum position)
    {
        if (!IsRVUnlocked(position))
            yield return CommonMonetizationEventReasonAdNewuserlevel;
        if (Group.IsRewardedVideoMeetCap(position))
            yield return CommonMonetizationEventReasonAdOverdisplay;
        if (Group.IsRewardedVideoInCD(position))
            yield return CommonMonetizationEventReasonAdSeperateCooldown;
        if (!IsRewardVideoReady(position))
            yield return CommonMonetizationEventReasonAdNofill;
    }

    /// <summary>The reasons against an advert at that break now.</summary>
    private IEnumerable<Reason> AgainstBreak(InterstitialEnumeration position)
    {
        if (IsNextBreakSpared)
            yield return CommonMonetizationEventReasonAdMysteryPower;
        if (IsInterstitialRemovedAd())
            yield return CommonMonetizationEventReasonAdPaid;
        if (!IsIntersititailUnlocked(position))
            yield return CommonMonetizationEventReasonAdNewuserlevel;
        if (IsIntersititailCannotPlay($"{position}"))
            yield return CommonMonetizationEventReasonAdCommonCooldown;
        if (position != InterstitialEnumeration.E_Background && IsIntersititailInCD(position))
            yield return CommonMonetizationEventReasonAdSeperateCooldown;
        if (!IsInterstitialReady(position))
            yield return CommonMonetizationEventReasonAdNofill;
    }

    /// <summary>
    /// Seconds until the day's limit and the pause allow a video there again; 0 or less when they do now. This is for the
    /// countdown on a button. To decide whether to offer a video, ask
    /// <see cref="ShouldShowRV(RewardedVideoPositionEnum, bool)"/>.
    /// </summary>
    public long SecondsToNextVideo(RewardedVideoPositionEnum position) =>
        Group.IsRewardedVideoMeetCap(position) ? Group.SecondsToNewDay : Group.PauseLeft(position);

    public bool IsRVUnlocked(RewardedVideoPositionEnum position) =>
        Group.VideoAt(position) is { } row && CardPassModle.Instance.IsReached(row.OpenCardPassId);

    public bool IsRewardVideoReady(RewardedVideoPositionEnum position) => Player is not null || Ads.IsRewardReady();

    public bool IsIntersititailUnlocked(InterstitialEnumeration position) =>
        Group.BreakAt(position) is { } row && CardPassModle.Instance.IsReached(row.AdOpenCardPassId);

    /// <summary>True when the game has just begun, or the player was away only for a moment.</summary>
    public bool IsIntersititailCannotPlay(string placementId)
    {
        Enum.TryParse(placementId, out InterstitialEnumeration position);
        // After the clock was set back, the delay counts from now.
        gameStartTime = Math.Min(gameStartTime, Utils.GetTimeStampSeconds());
        if (Group.BreakAt(position) is { } row && Utils.GetTimeStampSeconds() - gameStartTime <= row.EnterGamePlayDelay)
            return true;
        return position == InterstitialEnumeration.E_Background && Utils.GetTimeStamp() - backgroundStartTime < ShortAbsence;
    }

    /// <summary>
    /// Whether the break's pause is still running. A video there starts it again: see <see cref="CountStart"/>.
    /// </summary>
    public bool IsIntersititailInCD(InterstitialEnumeration position) => PauseLeft(position) > 0;

    public bool IsInterstitialTimesNotEnough(InterstitialEnumeration position) =>
        Group.BreakAt(position) is not { } row || Group.GetInterstitialWatchCount(position) >= row.LimitPerDay;

    public bool IsInterstitialReady(InterstitialEnumeration position) => Ads.IsInterstitialReady();

    public bool IsInterstitialRemovedAd() => UserData.Instance.GetRes(ResourceId.RemoveAd) > 0;

    public void RecordBackgroundTime() => backgroundStartTime = Utils.GetTimeStamp();

    /// <summary>The milliseconds that a break still has to pause after its last advert.</summary>
    private static long PauseLeft(InterstitialEnumeration position)
    {
        var pause = Group.BreakAt(position)?.ShowInterval * 1000L ?? INTERSTITAIL_GLOBAL_CD;
        return Group.GetInterstitialTime(position) + pause - Utils.GetTimeStamp();
    }
}
