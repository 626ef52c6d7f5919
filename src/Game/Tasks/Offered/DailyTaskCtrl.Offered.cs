using Sdk.Storage;

namespace Game.Tasks;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public sealed partial class DailyTaskCtrl
{
    public StorageDailyTaskChain? GetCurrentChainByTaskId(int taskId) =>
        Saved.GetStorageRunningDailyTaskChainMap().Values.FirstOrDefault(chain => chain.TaskIdList.Contains(taskId));
}
