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

    // The save has two records of each start, always written together (CountStart): these count for good, and the countdowns on
    // buttons read them; the group's are for the gate, and count by the day.
    private static StorageDictionary<string, long> StartTimes => StorageAdSystemHelper.Instance.GetAdVideoWatchInteralTime();

    private static StorageDictionary<string, int> StartCounts => StorageAdSystemHelper.Instance.GetAdVideWatchInteralCount();

    public int GetIntersititailWatchCount(InterstitialEnumeration position) => Group.GetInterstitialWatchCount(position);

    public int GetRewardVideoWatchCount(RewardedVideoPositionEnum position) => Group.GetRewardedVideoWatchCount(position);

    /// <summary>Unix seconds of the last start.</summary>
    public long GetRVWatchInteralLastTime(RewardedVideoPositionEnum position) => UserGroupModel.TimeIn(StartTimes, position);

    public void SetRVWatchInteralLastTime(RewardedVideoPositionEnum position, long time) =>
        StartTimes[UserGroupModel.GetStringKeyViaEnum(position)] = time;

    /// <summary>Starts of all days together.</summary>
    public int GetRVWatchInteralCount(RewardedVideoPositionEnum position) =>
        StartCounts.GetValueOrDefault(UserGroupModel.GetStringKeyViaEnum(position));

    public void SetRVWatchInteralCount(RewardedVideoPositionEnum position, int count) =>
        StartCounts[UserGroupModel.GetStringKeyViaEnum(position)] = count;

    public void AddRVWatchInteralCount(RewardedVideoPositionEnum position) =>
        SetRVWatchInteralCount(position, GetRVWatchInteralCount(position) + 1);

    /// <summary>The store has coins for a video again: a dot on the purse says so.</summary>
    public bool HasCoinVideo => GetRVWatchInteralCD(RewardedVideoPositionEnum.ShopBuyRewardVideo) <= 0;

    /// <summary>Seconds until the place has a video again; 0 or less when it has.</summary>
    public long GetRVWatchInteralCD(RewardedVideoPositionEnum position)
    {
        var next = Group.IsRewardedVideoMeetCap(position)
            ? StorageManager.Instance.GetStorage<StorageHotel>().AdResetTime
            : GetRVWatchInteralLastTime(position) + Group.GetRewardedVideoCDinSeconds(position);
        return next - Utils.TotalSeconds();
    }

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

    /// <summary>The gate's own pauses for videos stay: <see cref="UserGroupModel.ResetRewardedVideoCD"/> ends those.</summary>
    public void ResetAdCD()
    {
        foreach (var place in (InterstitialEnumeration[])[UserGroupModel.AnyBreak, .. Enum.GetValues<InterstitialEnumeration>()])
            Group.SetInterstitialTime(place, 0);
        foreach (var place in Enum.GetValues<RewardedVideoPositionEnum>())
            SetRVWatchInteralLastTime(place, 0);
        DEBUG_Reset_Interstitial();
    }

    public void DEBUG_Reset_Interstitial() => Group.ResetInterstitialWatchCounts();

    public string DEBUG_Get_InterstitialInfo() =>
        "\n"
        + string.Concat(
            Group.AdInterstitials.Values.Select(row =>
            {
                var place = (InterstitialEnumeration)row.PlaceId;
                return $"{row.PlaceId}:cd:{Math.Max(0, PauseLeft(place, after: place) / 1000)},times:{GetIntersititailWatchCount(place)}/{row.LimitPerDay}\n";
            })
        );

    private void CountStart(RewardedVideoPositionEnum position)
    {
        Group.AddRewardedVideoWatchCount(position);
        SetRVWatchInteralLastTime(position, Utils.TotalSeconds());
        AddRVWatchInteralCount(position);
        // The next break after such a video has no interstitial.
        if (position == RewardedVideoPositionEnum.CardPassReward)
            Group.SetInterstitialTime(InterstitialEnumeration.E_CardPassSuccess, Utils.GetTimeStamp());
        if (position == RewardedVideoPositionEnum.RoomItemGet)
            Group.SetInterstitialTime(InterstitialEnumeration.E_FurnishDone, Utils.GetTimeStamp());
    }
}
