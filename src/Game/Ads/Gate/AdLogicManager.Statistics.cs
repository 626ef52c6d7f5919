using Game.Wallet;
using Sdk.Core;
using Sdk.Network;
using Sdk.Plugins;
using Sdk.Storage;
using static Protocol.BiEventCommon.Types.CommonMonetizationAdEventFailedReason;
using static Protocol.BiEventCommon.Types.CommonMonetizationAdEventType;
using AdEvent = Protocol.BiEventCommon.Types.CommonMonetizationAdEventType;
using Reason = Protocol.BiEventCommon.Types.CommonMonetizationAdEventFailedReason;

namespace Game.Ads;

// What the gate tells the statistics, and the counts that are kept only for them and for partners. The game reads none of it.
public sealed partial class AdLogicManager
{
    private static readonly int[] Stages = [15, 20, 30, 50];

    /// <summary>Counts a video that was watched to its end. Each stage is told once a day.</summary>
    public void AddRewardWatchCount()
    {
        var saved = StorageManager.Instance.GetStorage<StorageCommon>();
        if (UserGroupModel.IsNewDay(saved.AdCountResetTime))
        {
            saved.AdCountResetTime = Utils.GetTomorrowTimestamp();
            saved.AdCountStageState = 0;
            saved.AdRewardWatchedCount = 0;
        }
        saved.AdRewardWatchedCount++;
        for (var stage = 0; stage < Stages.Length && saved.AdRewardWatchedCount >= Stages[stage]; stage++)
        {
            // Each stage has a hexadecimal digit of the saved number.
            var told = 1 << 4 * stage;
            if ((saved.AdCountStageState & told) == 0)
                OnAddRewardWatchCountEvent($"RV_DIDREWARD_STAGE_{stage + 1}");
            saved.AdCountStageState |= told;
        }
    }

    public void OnAddRewardWatchCountEvent(string eventName)
    {
        SDK.GetInstance().loginService?.LogAppEvent(eventName);
        BIManager.Instance.ThirdPartyTrack(eventName);
    }

    /// <summary>
    /// Tells every stage that the videos of all days have reached, after each video anew. The places from
    /// <see cref="RewardedVideoPositionEnum.Free"/> on do not count, and of the videos for three more cards only this level's do.
    /// </summary>
    public void SendRVTotalCountBI()
    {
        var places = Enum.GetValues<RewardedVideoPositionEnum>().Where(static place => place < RewardedVideoPositionEnum.Free);
        var total = places.Sum(GetRVWatchInteralCount);
        for (var stage = 0; stage < Stages.Length && total >= Stages[stage]; stage++)
            SolitaireBIManager.Instance.SendGameEvent($"RvDidrewardStage{stage + 1}");
    }

    /// <summary>The starts of all days together; of <see cref="RewardedVideoPositionEnum.GameEndAddHand"/>, those in this level.</summary>
    public int GetRVWatchInteralCount(RewardedVideoPositionEnum position) =>
        Saved.AdVideWatchInteralCount.GetOrAdd(UserGroupModel.GetStringKeyViaEnum(position), static _ => 0);

    public void SetRVWatchInteralCount(RewardedVideoPositionEnum position, int count) =>
        Saved.AdVideWatchInteralCount[UserGroupModel.GetStringKeyViaEnum(position)] = count;

    public void AddRVWatchInteralCount(RewardedVideoPositionEnum position) =>
        SetRVWatchInteralCount(position, GetRVWatchInteralCount(position) + 1);

    private void CountForStatistics(RewardedVideoPositionEnum position)
    {
        Saved.AdVideoWatchInteralTime[UserGroupModel.GetStringKeyViaEnum(position)] = Utils.GetTimeStampSeconds();
        // The level counts the videos for three more cards: HandVideosInLevel.
        if (position != RewardedVideoPositionEnum.GameEndAddHand)
            AddRVWatchInteralCount(position);
    }

    // A button may ask in every frame. So a refusal is sent only when the button has not asked for this many milliseconds.
    private static void TellRefusal(AdEvent what, string placementId, Reason reason)
    {
        var quietFor = (what, reason) switch
        {
            (
                CommonMonetizationEventRewardVideoShouldNotDisplay,
                CommonMonetizationEventReasonAdNewuserlevel
                    or CommonMonetizationEventReasonAdOverdisplay
                    or CommonMonetizationEventReasonAdSeperateCooldown
            ) => 5100,
            (CommonMonetizationEventRewardVideoShouldNotDisplay, CommonMonetizationEventReasonAdNofill) => 5200,
            (
                CommonMonetizationEventInterstitialAdShouldNotDisplay,
                CommonMonetizationEventReasonAdPaid
                    or CommonMonetizationEventReasonAdNewuserlevel
                    or CommonMonetizationEventReasonAdSeperateCooldown
                    or CommonMonetizationEventReasonAdNofill
                    or CommonMonetizationEventReasonAdMysteryPower
            ) => 1000,
            _ => 0,
        };
        DelayActionManager.Instance.DebounceInMainThread(placementId, quietFor, () =>
            BIManager.Instance.SendCommonMonetizationAdEvent(what, placementId, reason)
        );
    }
}
