using Game.Frame;
using Game.Wallet;

namespace Game.Tasks;

public sealed partial class CardTaskManager
{
    /// <summary>Lets the caller count for all running tasks of a kind, or for those that pass the check.</summary>
    public void UpdateTask(
        CardTaskTargetType targetType,
        Action<CardTaskEntity> updater,
        Func<CardTaskEntity, bool>? conditionChecker = null
    )
    {
        foreach (var task in allCardTaskEntities.Values.ToList())
        {
            if (task.taskTargetType != targetType || task.CurTaskState != CardTaskState.Running)
                continue;
            if (conditionChecker?.Invoke(task) == false)
                continue;
            updater(task);
            task.CompleteAtTarget();
            EventDispatcher.Announce(EventEnum.CardPass_RefreshTaskState, task.taskId);
        }
    }
}
