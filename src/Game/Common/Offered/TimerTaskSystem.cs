using Engine;
using Sdk.Core;

namespace Game.Common;

/// <summary>
/// Calls that come due on the real clock, which goes on while the game stands, or after a number of frames. A loop count of
/// 0 repeats for ever. For delays in game time see <see cref="TimeTaskManager"/>.
/// </summary>
public sealed class TimerTaskSystem : Manager<TimerTaskSystem>
{
    private readonly List<TimerTask> tasks = [];
    private int lastId;
    private long frameCounter;

    protected override void Update(float dt)
    {
        // Tasks that a callback adds wait for the next frame.
        var count = tasks.Count;
        Run(count, countsFrames: false, Milliseconds);
        frameCounter++;
        Run(count, countsFrames: true, frameCounter);
        tasks.RemoveAll(static task => task.IsOver);
    }

    // A task that is late runs once a frame until it has caught up.
    private void Run(int count, bool countsFrames, double now)
    {
        for (var i = 0; i < count; i++)
        {
            var task = tasks[i];
            if (task.IsOver || task.CountsFrames != countsFrames || task.Due > now)
                continue;
            task.Due += task.Delay;
            task.Callback.Run();
            task.IsOver |= task.Loops == 1;
            if (task.Loops > 0)
                task.Loops--;
        }
    }

    private static double Milliseconds => Time.Wall * 1000;

    private int Add(TimerTask task)
    {
        // After the greatest id the count begins anew; an id whose task still runs is left out.
        do lastId = lastId == int.MaxValue - 1 ? 0 : lastId + 1;
        while (tasks.Exists(each => each.Id == lastId && !each.IsOver));
        task.Id = lastId;
        tasks.Add(task);
        return lastId;
    }

    // The new task takes the place of the old one, also in the order of calls.
    private bool Replace(int taskId, TimerTask task)
    {
        var place = Find(taskId, task.CountsFrames);
        if (place < 0)
            return false;
        tasks[place].IsOver = true;
        task.Id = taskId;
        tasks[place] = task;
        return true;
    }

    private bool Delete(int taskId, bool countsFrames)
    {
        var place = Find(taskId, countsFrames);
        if (place >= 0)
            tasks[place].IsOver = true;
        return place >= 0;
    }

    private int Find(int taskId, bool countsFrames) =>
        tasks.FindIndex(each => each.Id == taskId && each.CountsFrames == countsFrames && !each.IsOver);

    private sealed class TimerTask(Action callback, double delay, int loops)
    {
        public readonly Action Callback = callback;
        public readonly double Delay = delay;
        public int Loops = loops;
        public int Id;
        public double Due;
        public bool CountsFrames;
        public bool IsOver;
    }

    /// <summary>Calls after the delay, so many times; the id changes or ends it.</summary>
    public int AddTimerTask(Action callback, float delay, int loopCount = 1, TimerUnit timerUnit = TimerUnit.Millisecond) =>
        Add(InRealTime(callback, delay, loopCount, timerUnit));

    /// <summary>Gives an id another task; false when it has none.</summary>
    public bool ReplaceTimerTask(
        int taskId,
        Action callback,
        float delay,
        int loopCount = 1,
        TimerUnit timerUnit = TimerUnit.Millisecond
    ) => Replace(taskId, InRealTime(callback, delay, loopCount, timerUnit));

    public bool DeleteTimerTask(int taskId) => Delete(taskId, countsFrames: false);

    /// <summary>Calls after so many frames, the next one at the earliest.</summary>
    public int AddTimerFrameTask(Action callback, int delay, int loopCount = 1) => Add(InFrames(callback, delay, loopCount));

    public bool ReplaceTimerFrameTask(int taskId, Action callback, int delay, int loopCount = 1) =>
        Replace(taskId, InFrames(callback, delay, loopCount));

    public bool DeleteTimerFrameTask(int taskId) => Delete(taskId, countsFrames: true);

    private static TimerTask InRealTime(Action callback, float delay, int loopCount, TimerUnit unit)
    {
        if (!Enum.IsDefined(unit))
            Log.Error("Add Tssk Unit Type Error...");
        var milliseconds = unit switch
        {
            TimerUnit.Second => 1_000d,
            TimerUnit.Minute => 60_000,
            TimerUnit.Hour => 3_600_000,
            TimerUnit.Day => 86_400_000,
            _ => 1,
        };
        var period = delay * milliseconds;
        return new TimerTask(callback, period, loopCount) { Due = Milliseconds + period };
    }

    private TimerTask InFrames(Action callback, int delay, int loopCount) =>
        new(callback, delay, loopCount) { Due = frameCounter + delay, CountsFrames = true };
}
