/*
 * Looks up and adds tasks in the running season's record, and tells whether a completed one still
 * waits to be claimed; without a record nothing is found or added.
 */
using Game.Tasks;
using Sdk.Storage;

namespace Game.Events.Season;

// The season's tasks as its record keeps them.
public sealed partial class SeasonMapModle
{
    public StorageDailyTask? GetStorageSeasonTaskByTaskId(int taskId) =>
        Storage.GetStorageCurSeasonTasksList()?.FirstOrDefault(task => task.TaskId == taskId);

    /// <summary>
    /// Does not check for duplicates, so look the id up first, as InitDailyTaskList does.
    /// </summary>
    public void AddSeasonTaskToStorage(CardTaskEntity task) => Storage.GetStorageCurSeasonTasksList()?.Add(task.Record);

    public bool IsHaveSeasonTaskReward() => Record is { } record && FinishedTasks(record).Any();

    private static IEnumerable<StorageDailyTask> FinishedTasks(StorageSeasonItem record) =>
        record.CurSeasonTaskList.Where(static task => task.CurTaskState == (int)CardTaskState.Complete);
}
