using Engine;
using Sdk.Core;

namespace Game.Common;

/// <summary>
/// Delayed and repeated calls in game time. They go on after a change of scenes, so each caller must remove its own.
/// </summary>
public sealed class TimeTaskManager : Manager<TimeTaskManager>
{
    private readonly List<TimeTask> taskList = [];
    private int lastId;

    /// <summary>Calls after the delay, once or again and again; the id cancels it.</summary>
    public int addTask(float timeDelay, bool repeat, Action timeTaskCallBack)
    {
        lastId++;
        taskList.Add(new TimeTask(lastId, timeDelay, repeat, timeTaskCallBack));
        return lastId;
    }

    /// <summary>Cancels one task; false when it is gone already.</summary>
    public bool removeTask(int taskUUId) => Remove(task => task.Id == taskUUId);

    /// <summary>Cancels every task with that callback.</summary>
    public bool removeTask(Action? taskToRemove) => taskToRemove is not null && Remove(task => task.Call == taskToRemove);

    // A task added by a callback takes part in the same walk. A late call does not shorten the next period.
    protected override void Update(float dt)
    {
        for (var i = 0; i < taskList.Count; i++)
        {
            var task = taskList[i];
            task.Left -= dt;
            if (task.IsRemoved || task.Left > 0)
                continue;
            task.Left = task.Period;
            task.IsRemoved = !task.Repeats;
            try
            {
                task.Call();
            }
            catch (Exception error)
            {
                Log.Error($"Timer of {task.Call.Method.DeclaringType?.Name}", error);
            }
        }
        taskList.RemoveAll(static task => task.IsRemoved);
    }

    private bool Remove(Predicate<TimeTask> match)
    {
        var found = taskList.FindAll(task => !task.IsRemoved && match(task));
        foreach (var task in found)
            task.IsRemoved = true;
        return found.Count > 0;
    }

    private sealed class TimeTask(int id, float period, bool repeats, Action call)
    {
        public readonly int Id = id;
        public readonly float Period = period;
        public readonly bool Repeats = repeats;
        public readonly Action Call = call;
        public float Left = period;
        public bool IsRemoved;
    }
}
