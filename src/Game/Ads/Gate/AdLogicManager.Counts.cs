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

    /// <summary>How many videos for three more cards were started in this level, which sets it to 0 when it begins.</summary>
    public int HandVideosInLevel
    {
        get => GetVideosOfAllDays(RewardedVideoPositionEnum.GameEndAddHand);
        set => SetVideosOfAllDays(RewardedVideoPositionEnum.GameEndAddHand, value);
    }

    private static StorageGame Saved => StorageManager.Instance.GetStorage<StorageGame>();

    /// <summary>
    /// For the countdown on a button: seconds until neither the day's number nor the pause refuses a video there; 0 or less when
    /// none does. Whether to offer one is asked of <see cref="ShouldShowRV(RewardedVideoPositionEnum, bool)"/>.
    /// </summary>
    public long SecondsToNextVideo(RewardedVideoPositionEnum position) =>
        Group.IsRewardedVideoMeetCap(position) ? Group.SecondsToNewDay : Group.PauseLeft(position);

    /// <summary>
    /// The store's coin video does not pause: a dot on the purse says so. This is for windows that look only when they open and after
    /// such a video, so it does not ask whether one is loaded just then. A purse that looks all the time asks
    /// <see cref="ShouldShowRV(RewardedVideoPositionEnum, bool)"/>.
    /// </summary>
    public bool HasCoinVideo => SecondsToNextVideo(RewardedVideoPositionEnum.ShopBuyRewardVideo) <= 0;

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
        var total = places.Sum(GetVideosOfAllDays);
        for (var stage = 0; stage < Stages.Length && total >= Stages[stage]; stage++)
            SolitaireBIManager.Instance.SendGameEvent($"RvDidrewardStage{stage + 1}");
    }

    // Only the videos for three more cards are counted anew in each level: see HandVideosInLevel.
    private static int GetVideosOfAllDays(RewardedVideoPositionEnum position) =>
        Saved.AdVideWatchInteralCount.GetValueOrDefault(UserGroupModel.GetStringKeyViaEnum(position));

    private static void SetVideosOfAllDays(RewardedVideoPositionEnum position, int count) =>
        Saved.AdVideWatchInteralCount[UserGroupModel.GetStringKeyViaEnum(position)] = count;

    private void CountStart(RewardedVideoPositionEnum position)
    {
        Group.AddVideoToday(position);
        SetVideosOfAllDays(position, GetVideosOfAllDays(position) + 1);
        // The pause does not count from this time, but from the one that Group keeps.
        Saved.AdVideoWatchInteralTime[UserGroupModel.GetStringKeyViaEnum(position)] = Utils.GetTimeStampSeconds();
        // The next break after such a video has no interstitial.
        if (position == RewardedVideoPositionEnum.CardPassReward)
            Group.SetInterstitialTime(InterstitialEnumeration.E_CardPassSuccess, Utils.GetTimeStamp());
        if (position == RewardedVideoPositionEnum.RoomItemGet)
            Group.SetInterstitialTime(InterstitialEnumeration.E_FurnishDone, Utils.GetTimeStamp());
    }
}
