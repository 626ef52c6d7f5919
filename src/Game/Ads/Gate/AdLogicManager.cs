using Engine;
using Game.Common;
using Game.Frame;
using Sdk.Core;
using Sdk.Network;
using Sdk.Plugins;
using Sdk.Storage;
using static Protocol.BiEventCommon.Types.CommonMonetizationAdEventFailedReason;
using static Protocol.BiEventCommon.Types.CommonMonetizationAdEventType;
using AdEvent = Protocol.BiEventCommon.Types.CommonMonetizationAdEventType;

namespace Game.Ads;

/// <summary>Decides whether an advert may be shown at a place, and shows it. Its callback comes exactly once.</summary>
public sealed partial class AdLogicManager : Manager<AdLogicManager>
{
    private const float SweepEvery = 0.1f;
    private const float AskForInterstitialsEvery = 2;

    private readonly List<AdPlacementMonitor> monitorRV = [];
    private float sinceSweep;
    private float sinceAsked;

    // Once a run is enough: the provider then loads each next one by itself.
    private bool hasAskedForInterstitials;

    /// <summary>For developers and tests: answers every request for a video, in place of the gate and the provider.</summary>
    public Action<RewardedVideoPositionEnum, Action<bool>>? Player { get; set; }

    /// <summary>The next break brings no advert, because the player has just seen one or left the game on purpose.</summary>
    public bool IsNextBreakSpared { get; set; }

    /// <summary>True from the start of an advert until its callback.</summary>
    public bool IsPlaying { get; private set; }

    /// <summary>How often a button came into view in this run.</summary>
    public int ValidShouleTotalCnt { get; set; }

    /// <summary>How many videos for three more cards were started in this level, which sets it to 0 when it begins.</summary>
    public int HandVideosInLevel
    {
        get => Saved.AdVideWatchInteralCount.GetValueOrDefault(HandVideos);
        set => Saved.AdVideWatchInteralCount[HandVideos] = value;
    }

    private static string HandVideos => UserGroupModel.GetStringKeyViaEnum(RewardedVideoPositionEnum.GameEndAddHand);

    private static StorageGame Saved => StorageManager.Instance.GetStorage<StorageGame>();

    private static AdsManager Ads => AdsManager.Instance;

    private static UserGroupModel Group => UserGroupModel.Instance;

    /// <summary>
    /// False when the video may not be shown: then nothing is counted and the callback does not come. A video counts for the day
    /// when it starts.
    /// </summary>
    public bool TryShowRewardedVideo(RewardedVideoPositionEnum position, Action<bool>? cb)
    {
        if (Player is not null)
        {
            Player(position, watched => Once.Run(ref cb, watched));
            return true;
        }
        if (!TryShowRewardedVideoInternal(position.ToString(), (watched, _) => RewardedVideoCallBack(watched, cb)))
            return false;
        CountStart(position);
        return true;
    }

    /// <summary>
    /// The callback always comes, with whether an advert was shown. The answer is false only when the day's number is used up.
    /// </summary>
    public bool TryShowInterstitial(InterstitialEnumeration position, Action<bool>? callback = null)
    {
        var isLeft = !IsInterstitialTimesNotEnough(position);
        if (isLeft && TryShowInterstitialInternal(position.ToString(), (_, _) => callback?.Invoke(true)))
            Group.AddInterstitialWatchCount(position);
        else
            callback?.Invoke(false);
        return isLeft;
    }

    public bool TryShowRewardedVideoInternal(string placementId, Action<bool, string>? cb)
    {
        if (IsPlaying || !ShouldShowRV(placementId))
            return false;
        Begin(CommonMonetizationEventRewardVideoDisplay, placementId);
        Ads.PlayReward(
            watched =>
            {
                End(
                    watched ? CommonMonetizationEventRewardVideoDisplaySuccess : CommonMonetizationEventRewardVideoUserCanceled,
                    placementId
                );
                // Also for the statistics: the game counts a video when it starts.
                if (watched)
                    AddRewardWatchCount();
                cb?.Invoke(watched, "");
            },
            placementId
        );
        return true;
    }

    public bool TryShowInterstitialInternal(string placementId, Action<bool, string>? cb)
    {
        if (IsPlaying || !TakeBreak(placementId, withBI: true))
            return false;
        Begin(CommonMonetizationEventInterstitialAdDisplay, placementId);
        Ads.PlayInterstitial(
            () =>
            {
                End(CommonMonetizationEventInterstitialAdDisplaySuccess, placementId);
                cb?.Invoke(true, "");
            },
            placementId
        );
        return true;
    }

    public void RegisterPlacementMonitor(AdPlacementMonitor monitor) => monitorRV.Add(monitor);

    public void UnregisterPlacementMonitor(AdPlacementMonitor monitor) => monitorRV.Remove(monitor);

    protected override void Update(float dt)
    {
        // Called in each frame, because a scene may start its music during the advert.
        if (IsPlaying)
            AudioManager.Instance.PauseAllMusic();
        sinceSweep += dt;
        if (sinceSweep > SweepEvery)
            CheckMonitorPlacement();
        if (!hasAskedForInterstitials)
            AskForInterstitials(dt);
    }

    protected override void OnPause(bool paused)
    {
        if (paused)
            RecordBackgroundTime();
        // While the game starts there is no break.
        else if (IsInit && (!SceneFsm.mInstance || SceneFsm.mInstance.ClientInited))
            TryShowInterstitial(InterstitialEnumeration.E_Background);
    }

    private void AskForInterstitials(float dt)
    {
        sinceAsked += dt;
        if (sinceAsked < AskForInterstitialsEvery)
            return;
        sinceAsked = 0;
        if (PartnerRefuses(AD_Type.Interstitial, CommonMonetizationEventReasonAdPaid, "") ?? IsInterstitialRemovedAd())
            return;
        Ads.HandleLoad(AD_Type.Interstitial);
        hasAskedForInterstitials = true;
    }

    private void CheckMonitorPlacement()
    {
        sinceSweep = 0;
        for (var i = 0; i < monitorRV.Count; i++)
        {
            try
            {
                monitorRV[i].Check();
            }
            catch (Exception error)
            {
                Log.Error(monitorRV[i], error);
            }
        }
    }

    private void Begin(AdEvent what, string placementId)
    {
        Announce(what, placementId);
        IsPlaying = true;
        IsNextBreakSpared = true;
        AudioManager.Instance.PauseAllMusic();
    }

    // Reset before the callback, which may show the next advert or throw.
    private void End(AdEvent what, string placementId)
    {
        IsPlaying = false;
        AudioManager.Instance.ResumeAllMusic();
        BIManager.Instance.SendCommonMonetizationAdEvent(what, placementId);
    }

    private void CountStart(RewardedVideoPositionEnum position)
    {
        Group.AddVideoToday(position);
        CountForStatistics(position);
        if (position == RewardedVideoPositionEnum.GameEndAddHand)
            HandVideosInLevel++;
        // Such a video takes the place of the advert at the break that follows.
        if (position == RewardedVideoPositionEnum.CardPassReward)
            Group.SetInterstitialTime(InterstitialEnumeration.E_CardPassSuccess, Utils.GetTimeStamp());
        if (position == RewardedVideoPositionEnum.RoomItemGet)
            Group.SetInterstitialTime(InterstitialEnumeration.E_FurnishDone, Utils.GetTimeStamp());
    }

    private void RewardedVideoCallBack(bool watched, Action<bool>? cb)
    {
        cb?.Invoke(watched);
        if (watched)
            StorageManager.Instance.SyncForce = true;
        SendRVTotalCountBI();
    }

    private static void Announce(AdEvent what, string placementId)
    {
        BIManager.Instance.SendCommonMonetizationAdEvent(what, placementId);
        BIManager.Instance.LocalBackupImmediately();
    }
}
