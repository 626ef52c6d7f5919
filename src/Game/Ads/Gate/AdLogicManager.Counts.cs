using Game.Wallet;
using Sdk.Core;
using Sdk.Network;
using Sdk.Plugins;
using Sdk.Storage;

namespace Game.Ads;

// Counts the videos by place and day, and reports to the statistics at certain numbers.
public sealed partial class AdLogicManager
{
    private static readonly int[] Stages = [15, 20, 30, 50];

    // The game itself reads the last start from UserGroupModel, which is always written together with this.
    private static StorageDictionary<string, long> StartTimes => StorageAdSystemHelper.Instance.GetAdVideoWatchInteralTime();

    // Those of the day are in UserGroupModel.
    private static StorageDictionary<string, int> StartCounts => StorageAdSystemHelper.Instance.GetAdVideWatchInteralCount();

    /// <summary>The pause there counts from that time, in Unix seconds.</summary>
    public void SetRVWatchInteralLastTime(RewardedVideoPositionEnum position, long time)
    {
        StartTimes[UserGroupModel.GetStringKeyViaEnum(position)] = time;
        UserGroupModel.SetRewardedVideoTime(position, time);
    }

    /// <summary>The starts of all days together; of <see cref="RewardedVideoPositionEnum.GameEndAddHand"/>, those in this level.</summary>
    public int GetRVWatchInteralCount(RewardedVideoPositionEnum position) =>
        StartCounts.GetValueOrDefault(UserGroupModel.GetStringKeyViaEnum(position));

    public void SetRVWatchInteralCount(RewardedVideoPositionEnum position, int count) =>
        StartCounts[UserGroupModel.GetStringKeyViaEnum(position)] = count;

    public void AddRVWatchInteralCount(RewardedVideoPositionEnum position) =>
        SetRVWatchInteralCount(position, GetRVWatchInteralCount(position) + 1);

    /// <summary>
    /// For the countdown on a button: seconds until neither the day's number nor the pause refuses a video there; 0 or less when
    /// none does. Whether to offer one is asked of <see cref="ShouldShowRV(RewardedVideoPositionEnum, bool)"/>.
    /// </summary>
    public long GetRVWatchInteralCD(RewardedVideoPositionEnum position) =>
        Group.IsRewardedVideoMeetCap(position) ? Group.SecondsToNewDay : Group.PauseLeft(position);

    /// <summary>
    /// The store's coin video does not pause: a dot on the purse says so. This is for windows that look only when they open and after
    /// such a video, so it does not ask whether one is loaded just then. A purse that looks all the time asks
    /// <see cref="ShouldShowRV(RewardedVideoPositionEnum, bool)"/>.
    /// </summary>
    public bool HasCoinVideo => GetRVWatchInteralCD(RewardedVideoPositionEnum.ShopBuyRewardVideo) <= 0;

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
    /// <see cref="RewardedVideoPositionEnum.Free"/> on do not count.
    /// </summary>
    public void SendRVTotalCountBI()
    {
        var places = Enum.GetValues<RewardedVideoPositionEnum>().Where(static place => place < RewardedVideoPositionEnum.Free);
        var total = places.Sum(GetRVWatchInteralCount);
        for (var stage = 0; stage < Stages.Length && total >= Stages[stage]; stage++)
            SolitaireBIManager.Instance.SendGameEvent($"RvDidrewardStage{stage + 1}");
    }

    private void CountStart(RewardedVideoPositionEnum position)
    {
        Group.AddRewardedVideoWatchCount(position);
        SetRVWatchInteralLastTime(position, Utils.GetTimeStampSeconds());
        AddRVWatchInteralCount(position);
        // The next break after such a video has no interstitial.
        if (position == RewardedVideoPositionEnum.CardPassReward)
            Group.SetInterstitialTime(InterstitialEnumeration.E_CardPassSuccess, Utils.GetTimeStamp());
        if (position == RewardedVideoPositionEnum.RoomItemGet)
            Group.SetInterstitialTime(InterstitialEnumeration.E_FurnishDone, Utils.GetTimeStamp());
    }
}
