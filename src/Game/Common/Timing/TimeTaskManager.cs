using Engine;
using Sdk.Core;

namespace Game.Common;

/// <summary>
/// Delayed and repeated calls in game time. They go on after a change of scenes, so each caller must remove its own.
/// </summary>
public sealed class TimeTaskManager : Manager<TimeTaskManager>
{
    private readonly List<TimeTask> taskList = [];

    // The task whose turn it is in the present walk.
    private int turn;

    /// <summary>Calls after the delay, once or again and again; the id cancels it.</summary>
    public int addTask(float timeDelay, bool repeat, TimeTaskDelegate timeTaskCallback) =>
        addTask(new TimeTask(timeDelay, repeat, timeTaskCallback));

    /// <summary>Adds a task, or one that was removed; -1 when it is there already.</summary>
    public int addTask(TimeTask? taskToAdd)
    {
        if (taskToAdd is null || taskList.Contains(taskToAdd))
            return -1;
        taskList.Add(taskToAdd);
        return taskToAdd.TaskUUId;
    }

    /// <summary>Cancels one task; false when it is gone already.</summary>
    public bool removeTask(int taskUUId) => Remove(task => task.TaskUUId == taskUUId);

    /// <summary>Cancels every task with that callback.</summary>
    public bool removeTask(TimeTaskDelegate? taskToRemove) =>
        taskToRemove is not null && Remove(task => task.timeTaskCallBack == taskToRemove);

    // A task added by a callback takes part in the same walk. A late call does not shorten the next period.
    protected override void Update(float dt)
    {
        for (turn = 0; turn < taskList.Count; turn++)
        {
            var task = taskList[turn];
            task.timeDelay -= dt;
            if (task.timeDelay > 0)
                continue;
            // One that fails is done all the same: tried again in each frame, it would hold up all behind it.
            try
            {
                task.timeTaskCallBack();
            }
            catch (Exception error)
            {
                Log.Error($"Timer of {task.timeTaskCallBack?.Method.DeclaringType?.Name}", error);
            }
            task.timeDelay = task.timeDelayOnly;
            if (!task.repeat)
                Remove(each => each == task);
        }
    }

    private bool Remove(Predicate<TimeTask> match)
    {
        var count = taskList.Count;
        for (var i = count - 1; i >= 0; i--)
        {
            if (!match(taskList[i]))
                continue;
            taskList.RemoveAt(i);
            // The walk goes on with the task that followed.
            if (i <= turn)
                turn--;
        }
        return taskList.Count < count;
    }
}
