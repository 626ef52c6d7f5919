/*
 * Looks up a task by id in the saved current list; null when it is not there.
 */
using Sdk.Storage;

namespace Game.Tasks;

public sealed partial class StorageDailyTaskHelper
{
    public StorageDailyTask? GetStorageDailyTaskByTaskId(int taskId) =>
        Saved.CurDailyTaskList.Find(task => task.TaskId == taskId);
}
