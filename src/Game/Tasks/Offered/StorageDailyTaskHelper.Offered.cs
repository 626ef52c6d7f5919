using Sdk.Storage;

namespace Game.Tasks;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public sealed partial class StorageDailyTaskHelper
{
    public StorageDailyTask? GetStorageDailyTaskByTaskId(int taskId) =>
        Saved.CurDailyTaskList.Find(task => task.TaskId == taskId);
}
