using Game.Frame;
using Sdk.Storage;

namespace Game.Events.Season;

/// <summary>Finds the record of the running season. Both seasons keep theirs in one dictionary, by the id of the run.</summary>
public sealed partial class StorageSeasonMapHelper
{
    // The id and not the record, because testers can put a new record in its place. The times are for that one.
    private (string Id, ulong StartTime, ulong EndTime)? bound;

    public static StorageDictionary<string, StorageSeasonItem> All =>
        StorageManager.Instance.GetStorage<StorageHotel>().SeasonDatas;

    public static StorageSeasonItem? GetStorageSeasonItemByActivtiyId(string activityId) => All.GetValueOrDefault(activityId);

    public static StorageSeasonItem GetNewStorageSeasonItem(string activityId, ulong startTime, ulong endTime) =>
        new()
        {
            ActivityId = activityId,
            ItemId = ResourceId.GoldenTicket,
            CompleteRewardState = (int)SeasonMapRewardState.Lock,
            IsGetAllReward = true,
            StartTime = startTime,
            EndTime = endTime,
        };

    public StorageSeasonItem? GetCurSeasonData() => bound is { } season ? GetStorageSeasonItemByActivtiyId(season.Id) : null;

    /// <summary>A known run keeps its progress; only its times change.</summary>
    public void SetCurSeasonData(string activityId, ulong startTime, ulong endTime)
    {
        var record = All.GetOrAdd(activityId, id => GetNewStorageSeasonItem(id, startTime, endTime));
        record.StartTime = startTime;
        record.EndTime = endTime;
        bound = (activityId, startTime, endTime);
    }

    /// <summary>Until the schedule names a season again, none is running.</summary>
    public void Forget() => bound = null;

    public bool AddGoldenTicketCount(int num)
    {
        if (num < 0 || GetCurSeasonData() is not { } record)
            return false;
        record.GoldenTicketNum = (int)Math.Min((long)record.GoldenTicketNum + num, int.MaxValue);
        return true;
    }

    public IList<StorageDailyTask>? GetStorageCurSeasonTasksList() => GetCurSeasonData()?.CurSeasonTaskList;

    public StorageDictionary<int, int>? GetStorageNormalRewardStateDict() => GetCurSeasonData()?.NormalRewardStateDict;

    public StorageDictionary<int, int>? GetStorageGoldenRewardStateDict() => GetCurSeasonData()?.GoldenRewardStateDict;
}
