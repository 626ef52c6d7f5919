using Sdk.Core;
using Sdk.Storage;

namespace Game.Ads;

/// <summary>
/// The card game's saved record of videos: those of all days, and the steps of the video gifts. Pauses and the day's numbers, which
/// decide what is offered, are with <see cref="UserGroupModel"/>.
/// </summary>
public sealed partial class StorageAdSystemHelper : Singletion<StorageAdSystemHelper>
{
    // The state of a daily reward that was not taken yet.
    private const int UnGet = 1;

    private static StorageGame Saved => StorageManager.Instance.GetStorage<StorageGame>();

    public StorageDictionary<string, long> GetAdVideoWatchInteralTime() => Saved.AdVideoWatchInteralTime;

    public StorageDictionary<string, int> GetAdVideWatchInteralCount() => Saved.AdVideWatchInteralCount;

    public long GetDailyWatchRVRefreshLastTime() => Saved.DailyWatchRVRefreshLastTime;

    public void SetDailyWatchRVRefreshLastTime(long time) => Saved.DailyWatchRVRefreshLastTime = time;

    public int GetDailyWatchRVTotalCount() => Saved.DailyWatchRVTotalCount;

    public void AddDailyWatchRVTotalCount(int num) => Saved.DailyWatchRVTotalCount += num;

    public void ClearDailyWatchRVTotalCount() => Saved.DailyWatchRVTotalCount = 0;

    public int GetDailyWatchRewardLevelGetStateByLevel(int id) => Saved.DailyWatchRVRewardGet.GetValueOrDefault(id, UnGet);

    public void SetDailyWatchRewardLevelGetStateByLevel(int id, int state) => Saved.DailyWatchRVRewardGet[id] = state;

    public void ClearDailyWatchRewardLevelGetState() => Saved.DailyWatchRVRewardGet.Clear();
}
