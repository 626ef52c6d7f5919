/*
 * Keeps the day's set of tasks current and mirrors it in the save. While isRunning is set, Update
 * checks about once a second whether the feature is due to open or the saved set is missing or
 * from another day. RefreshDailyTask then draws a set through the model, creates its task entities
 * and rewrites the save. LoadDailyTaskFromStorage goes the other way and rebuilds entities and
 * model from the save. Both end by announcing the list, so entities and chains must agree by then.
 */
using Engine;
using Game.Common;
using Game.Frame;
using Sdk.Storage;

namespace Game.Tasks;

// A new set each day, and what the save keeps of it.
public sealed partial class DailyTaskCtrl
{
    private const float IntervalTime = 1;

    private float refreshIntervalTime;
    private bool isRunning;

    // The last day for which no set could be made: it is not tried again every second.
    private long emptyDay = -1;

    public void Update(float dt)
    {
        if (!isRunning)
            return;
        refreshIntervalTime += dt;
        if (refreshIntervalTime < IntervalTime)
            return;
        refreshIntervalTime = 0;
        if (!Saved.CheckDailyTaskOpenState() && IsFunctionOpened)
            OpenDailyTaskFunction();
        else if (IsNeedRefreshDailyTask() && emptyDay != Days.Today)
            RefreshDailyTask();
    }

    /// <summary>Does something only once: the player then begins with a new set.</summary>
    public void OpenDailyTaskFunction()
    {
        if (Saved.CheckDailyTaskOpenState())
            return;
        Saved.SetDailyTaskOpenTime(Days.Now);
        RefreshDailyTask();
    }

    /// <summary>
    /// An empty saved list counts as stale whatever its date, so a save without tasks gets a set at
    /// the next check.
    /// </summary>
    private static bool IsNeedRefreshDailyTask() =>
        Saved.GetStorageRunningDailyTasksList().Count == 0 || !Days.IsToday(Saved.GetDailyTaskCreatTime());

    private void RefreshDailyTask(DailyTaskModle.Standing? asIf = null)
    {
        // The old entities are stopped while the list still holds them; after Clear there would be
        // nothing left here to stop them by.
        curRunningDailyTaskList.ForEach(CardTaskManager.Instance.Stop);
        curRunningDailyTaskList.Clear();
        dailyTaskLastProgressDic.Clear();
        // The draw also replaces the model's chains, so the loop after this one already walks the
        // new ones. Tasks start locked, and a row that yields no entity is left out.
        foreach (var row in Model.GetRandomDailyTask(asIf))
            if (CardTaskManager.Instance.CreateTaskEntity(row.TaskId, 0, CardTaskState.Lock) is { } task)
                curRunningDailyTaskList.Add(task);
        foreach (var chain in GetDailyTaskChains())
            GetCurrentTaskEntityByChain(chain, out _)?.CurTaskState = CardTaskState.Running;
        // A failed draw blocks Update for the rest of the day, while a later success lifts the
        // block at once.
        emptyDay = curRunningDailyTaskList.Count > 0 ? -1 : Days.Today;
        if (curRunningDailyTaskList.Count > 0)
            StorageManager.Instance.InOneWrite(RefreshAllDailyTaskStorage);
        Tell(EventEnum.CardPass_UpdateDailyTaskList);
    }

    private void RefreshAllDailyTaskStorage()
    {
        var tasks = Saved.GetStorageRunningDailyTasksList();
        var chains = Saved.GetStorageRunningDailyTaskChainList();
        var map = Saved.GetStorageRunningDailyTaskChainMap();
        tasks.Clear();
        chains.Clear();
        map.Clear();
        foreach (var task in curRunningDailyTaskList)
            tasks.Add(task.Record);
        foreach (var id in GetDailyTaskChains())
        {
            var chain = new StorageDailyTaskChain { InstanceId = id };
            foreach (var task in Model.GetChain(id)!)
                chain.TaskIdList.Add(task);
            chains.Add(id);
            map.Add(id, chain);
        }
        Saved.SetDailyTaskCreatTime(Days.Now);
        Saved.HasClaimFinalReward = false;
        Saved.DailyTaskFinalRewardId = Model.GetDailyTaskFinalRewardId();
        // Raised only after the draw, which uses the saved number plus one: with 4 saved, set 5 is
        // drawn and 5 is stored here.
        Saved.DailyTaskDay++;
    }

    private void LoadDailyTaskFromStorage()
    {
        foreach (var record in Saved.GetStorageRunningDailyTasksList())
        {
            if (CardTaskManager.Instance.Continue(record) is not { } task)
                continue;
            curRunningDailyTaskList.Add(task);
            // Needs the task in the list already, since it looks it up there and would otherwise
            // store 0.
            RefreshTaskLastProgress(task.taskId);
        }
        Model.SetDailyTaskChains(Saved.GetStorageRunningDailyTaskChainList());
        Model.SetDailyTaskChainTasksDic(
            Saved
                .GetStorageRunningDailyTaskChainMap()
                .ToDictionary(static chain => chain.Key, static chain => chain.Value.TaskIdList.ToList())
        );
        Model.SetDailyTaskFinalRewardId(Saved.DailyTaskFinalRewardId);
        // A task that was removed from the table must not block its chain.
        StartNext();
        Tell(EventEnum.CardPass_UpdateDailyTaskList);
    }
}
