using Sdk.Core;
using Sdk.Storage;

namespace Game.Tasks;

/// <summary>The saved record of the video gifts: the day's videos, and the gifts taken.</summary>
public sealed partial class StorageAdSystemHelper : Singletion<StorageAdSystemHelper>
{
    // The state of a daily reward that was not taken yet.
    private const int UnGet = 1;

    private static StorageGame Saved => StorageManager.Instance.GetStorage<StorageGame>();

    public long GetDailyWatchRVRefreshLastTime() => Saved.DailyWatchRVRefreshLastTime;

    public void SetDailyWatchRVRefreshLastTime(long time) => Saved.DailyWatchRVRefreshLastTime = time;

    public int GetDailyWatchRVTotalCount() => Saved.DailyWatchRVTotalCount;

    public void AddDailyWatchRVTotalCount(int num) => Saved.DailyWatchRVTotalCount += num;

    public void ClearDailyWatchRVTotalCount() => Saved.DailyWatchRVTotalCount = 0;

    public int GetDailyWatchRewardLevelGetStateByLevel(int id) => Saved.DailyWatchRVRewardGet.GetValueOrDefault(id, UnGet);

    public void SetDailyWatchRewardLevelGetStateByLevel(int id, int state) => Saved.DailyWatchRVRewardGet[id] = state;

    public void ClearDailyWatchRewardLevelGetState() => Saved.DailyWatchRVRewardGet.Clear();
}
