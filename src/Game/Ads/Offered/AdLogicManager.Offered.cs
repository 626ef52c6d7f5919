/*
 * Answers questions about adverts and starts some of them, leaving most rules to others. Whether
 * one may come is settled by ShouldShowRV, TakeBreak or FirstReason; day counts and pauses come
 * from UserGroupModel through Group. The starters for banner, Mrec and offer wall ask their own
 * check first and call Ads only when it agrees. A video's last start is kept in two records, which
 * SetRVWatchInteralLastTime writes together.
 */
using System.Diagnostics;
using Sdk.Core;
using Sdk.Network;
using Sdk.Plugins;
using static Protocol.BiEventCommon.Types.CommonMonetizationAdEventType;

namespace Game.Ads;

public sealed partial class AdLogicManager
{
    /// <summary><see cref="IsNextBreakSpared"/>, but reading it uses the spared break up.</summary>
    // Hidden from the debugger, which reads.
    [DebuggerBrowsable(DebuggerBrowsableState.Never)]
    public bool specialOrder
    {
        get
        {
            // The value is copied before the flag is cleared, so a flag set to true reads as true
            // once and then as false. A caller that needs it twice has to keep the result.
            var isSpared = IsNextBreakSpared;
            IsNextBreakSpared = false;
            return isSpared;
        }
        set => IsNextBreakSpared = value;
    }

    /// <summary>Always empty.</summary>
    public string GetAdsStatus() => "";

    /// <summary>Called by partners at the end of an interstitial of their own; nothing follows.</summary>
    public void EmptyInCallBack(InterstitialEnumeration position) { }

    public bool ShouldShowRVWithoutWarm(string placementId) => ShouldShowRV(placementId);

    /// <inheritdoc cref="TakeBreak(InterstitialEnumeration)"/>
    public bool ShouldShowInterstitial(InterstitialEnumeration position, bool withBI = false) =>
        TakeBreak(position.ToString(), withBI);

    /// <inheritdoc cref="TakeBreak(InterstitialEnumeration)"/>
    public bool ShouldShowInterstitial(string placementId, bool withBI = false) => TakeBreak(placementId, withBI);

    /// <inheritdoc cref="SecondsToNextVideo"/>
    public long GetRVWatchInteralCD(RewardedVideoPositionEnum position) => SecondsToNextVideo(position);

    /// <summary>
    /// Asking can write to the save: a last start that lies after now is moved to now before the
    /// pause is counted.
    /// </summary>
    public bool IsRewardVideoInCD(RewardedVideoPositionEnum position) => Group.IsRewardedVideoInCD(position);

    public int GetIntersititailWatchCount(InterstitialEnumeration position) => Group.GetInterstitialWatchCount(position);

    /// <summary>
    /// Asking may begin a new day first, which sets the counts of videos and breaks back to 0.
    /// </summary>
    public int GetRewardVideoWatchCount(RewardedVideoPositionEnum position) => Group.GetVideosToday(position);

    /// <inheritdoc cref="TryShowRewardedVideo(RewardedVideoPositionEnum, Action{bool})"/>
    public bool TryShowRewardedVideo(RewardedVideoPositionEnum position, Action<bool, string>? cb) =>
        TryShowRewardedVideo(position, watched => cb?.Invoke(watched, ""));

    public bool TryShowBannerInternal(string placementId)
    {
        if (!ShouldShowBanner(placementId))
            return false;
        Ads.ShowBanner();
        return true;
    }

    public bool TryShowMrecrInternal(string placementId)
    {
        if (!ShouldShowMrec(placementId))
            return false;
        Ads.ShowMrec();
        return true;
    }

    // Of the next three, the statistics hear nothing, whatever is asked for.
    public bool ShouldShowBanner(string placementId, bool withBI = false) => FirstReason(AD_Type.Banner, placementId, []) is null;

    public bool ShouldShowMrec(string placementId, bool withBI = false) => FirstReason(AD_Type.Mrec, placementId, []) is null;

    public bool ShouldShowOfferWall(string placementId, bool withBI = false) =>
        FirstReason(AD_Type.OfferWall, placementId, []) is null;

    /// <summary>Unix seconds of the last start.</summary>
    public long GetRVWatchInteralLastTime(RewardedVideoPositionEnum position) =>
        Math.Min(
            Saved.AdVideoWatchInteralTime.GetOrAdd(UserGroupModel.GetStringKeyViaEnum(position), static _ => 0),
            Utils.GetTimeStampSeconds()
        );

    /// <summary>The pause there counts from that time, in Unix seconds.</summary>
    public void SetRVWatchInteralLastTime(RewardedVideoPositionEnum position, long time)
    {
        // Both records use the place's number as key. GetRVWatchInteralLastTime reads this one,
        // while the pause counts from the one below: with a ShowInterval of 300 and a start 60
        // seconds ago, 240 seconds are left. Writing only one would let them disagree.
        Saved.AdVideoWatchInteralTime[UserGroupModel.GetStringKeyViaEnum(position)] = time;
        UserGroupModel.SetRewardedVideoTime(position, time);
    }

    /// <summary>Ends all pauses, and forgets the day's interstitials.</summary>
    public void ResetAdCD()
    {
        foreach (var place in Enum.GetValues<InterstitialEnumeration>())
        {
            Group.SetInterstitialTime(place, 0);
            Group.ResetInterstitialWatchCount(place);
        }
        // A start at 0 lies so far back that no usual interval reaches now. The day's counts of
        // videos stay, so a place at its limit remains there.
        foreach (var place in Enum.GetValues<RewardedVideoPositionEnum>())
            SetRVWatchInteralLastTime(place, 0);
    }

    // The next two know only the break between levels.
    public void DEBUG_Reset_Interstitial() => Group.ResetInterstitialWatchCount(InterstitialEnumeration.E_CardPassSuccess);

    public string DEBUG_Get_InterstitialInfo()
    {
        const InterstitialEnumeration Place = InterstitialEnumeration.E_CardPassSuccess;
        // Milliseconds become whole seconds, rounded down: 1999 shows as 1, and a pause that is
        // over as 0.
        return Group.BreakAt(Place) is { } row
            ? $"\n{row.PlaceId}:cd:{Math.Max(0, PauseLeft(Place) / 1000)},times:{GetIntersititailWatchCount(Place)}/{row.LimitPerDay}\n"
            : "\n";
    }

    public bool TryShowOfferWallInternal(
        string placementId,
        string name,
        int wait_request_millisecond,
        Action<bool>? show_pre_callback,
        Action<bool>? show_post_callback
    )
    {
        // A refusal ends here, with nothing announced and neither callback called.
        if (!ShouldShowOfferWall(placementId))
            return false;
        Announce(CommonMonetizationEventOfferwallAdDisplay, placementId);
        return Ads.ShowOfferwall(name, wait_request_millisecond, show_pre_callback, succeeded =>
        {
            // The statistics hear of a success before the caller's callback runs; a failure is
            // told to that callback alone.
            if (succeeded)
                BIManager.Instance.SendCommonMonetizationAdEvent(CommonMonetizationEventOfferwallAdDisplaySuccess, placementId);
            show_post_callback?.Invoke(succeeded);
        });
    }
}
