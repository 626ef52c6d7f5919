using Engine;
using Sdk.Core;

namespace Game.Common;

/// <summary>
/// Calls that come due on the real clock, which goes on while the game stands, or after a number of frames. A loop count of
/// 0 repeats for ever. For delays in game time see <see cref="TimeTaskManager"/>.
/// </summary>
public sealed partial class TimerTaskSystem : Manager<TimerTaskSystem>
{
    private readonly List<TimerTask> tasks = [];
    private int lastId;
    private long frameCounter;

    // Tasks that a callback adds wait for the next frame. A task that is late runs once a frame until it has caught up.
    protected override void Update(float dt)
    {
        frameCounter++;
        var count = tasks.Count;
        for (var i = 0; i < count; i++)
        {
            var task = tasks[i];
            if (task.IsOver || task.Due > (task.CountsFrames ? frameCounter : Milliseconds))
                continue;
            task.Due += task.Delay;
            task.IsOver = task.Loops == 1;
            if (task.Loops != 0)
                task.Loops--;
            task.Callback.Run();
        }
        tasks.RemoveAll(static task => task.IsOver);
    }

    private static double Milliseconds => Time.RealNow * 1000;

    private int Add(TimerTask task)
    {
        lastId++;
        task.Id = lastId;
        tasks.Add(task);
        return lastId;
    }

    private bool Replace(int taskId, TimerTask? task)
    {
        if (tasks.Find(each => each.Id == taskId && !each.IsOver) is not { } old)
            return false;
        old.IsOver = true;
        if (task is null)
            return true;
        task.Id = taskId;
        tasks.Add(task);
        return true;
    }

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
}
