using Engine;
using Game.Common;
using Game.Frame;
using Game.Wallet;
using Sdk.Core;
using Sdk.Storage;

namespace Game.Tasks;

/// <summary>
/// Counts what the game reports for all running tasks, and sends an event for each that has moved. Features keep the records of
/// their tasks in the save, and reward them.
/// </summary>
public sealed partial class CardTaskManager : Manager<CardTaskManager>
{
    private readonly Dictionary<int, CardTaskEntity> allCardTaskEntities = [];
    private readonly EventListeners events = new();

    /// <summary>Forgets all tasks; the daily ones come back from the save.</summary>
    public void Init()
    {
        Destory();
        events.Add(EventEnum.CardPass_NoticeTaskCompleteTigger, OnTaskNotice);
        DailyTaskCtrl.Instance.Init();
    }

    public void Destory()
    {
        DailyTaskCtrl.Instance.Destory();
        events.RemoveAll();
        allCardTaskEntities.Clear();
    }

    /// <summary>A task that exists begins anew; null for an id without a row.</summary>
    public CardTaskEntity? CreateTaskEntity(int taskId, int completeCount, CardTaskState taskState) =>
        Continue(
            new()
            {
                TaskId = taskId,
                CurCompleteCount = completeCount,
                CurTaskState = (int)taskState,
                CurTaskStartTime = Days.Now,
            }
        );

    /// <summary>The task of a record, which goes on counting there; null when the tables no longer have it.</summary>
    public CardTaskEntity? Continue(StorageDailyTask record)
    {
        if (GetTaskEntity(record.TaskId) is { } known)
        {
            known.Record = record;
            return known;
        }
        if (CardTaskDataModle.Instance.GetTaskConfigByTaskId(record.TaskId) is not { } row)
        {
            Log.Warning($"There is no task {record.TaskId}");
            return null;
        }
        return allCardTaskEntities[record.TaskId] = new(row, record);
    }

    /// <summary>The task no longer counts.</summary>
    public void Stop(CardTaskEntity task) => allCardTaskEntities.Remove(task.taskId);

    public CardTaskEntity? GetTaskEntity(int taskId) => allCardTaskEntities.GetValueOrDefault(taskId);

    public void UpdateTask(CardTaskTargetType targetType, int value = 0, int count = 1)
    {
        // All tasks count before the first event is sent, because a listener may add a task.
        var moved = new List<CardTaskEntity>();
        foreach (var task in allCardTaskEntities.Values)
            if (task.Count(targetType, value, count))
                moved.Add(task);
        foreach (var task in moved)
            EventDispatcher.Announce(EventEnum.CardPass_RefreshTaskState, task.taskId);
    }

    protected override void Update(float dt)
    {
        DailyTaskCtrl.Instance.Update(dt);
        WatchRVActivityCtrl.Instance.Update(dt);
        // Entries can be removed from a dictionary while it is read, but not added.
        foreach (var (id, task) in allCardTaskEntities)
            if (task.CurTaskState == CardTaskState.Rewarded)
                allCardTaskEntities.Remove(id);
    }

    private void OnTaskNotice(BaseEvent message)
    {
        if (message.Optional<CardTaskTargetType?>(0) is { } type)
            UpdateTask(type, message.Optional<int>(1), message.Optional(2, or: 1));
    }
}
