/*
 * Finds the saved chain whose TaskIdList holds a task by scanning the chain map; null when none
 * does.
 */
using Sdk.Storage;

namespace Game.Tasks;

public sealed partial class DailyTaskCtrl
{
    public StorageDailyTaskChain? GetCurrentChainByTaskId(int taskId) =>
        Saved.GetStorageRunningDailyTaskChainMap().Values.FirstOrDefault(chain => chain.TaskIdList.Contains(taskId));
}
