/*
 * Checks when TimeTaskManager calls its tasks and how they are removed, by id or by callback, also
 * while a frame is calling them. The tests share one counter that Count raises, and Host.Frame
 * moves the clock by a chosen time in a single frame. xUnit makes a new instance for each test, so
 * the counter starts at 0.
 */
using Engine;
using Game.Common;

namespace Game.Tests.Common;

public sealed class TimeTaskManagerTests : Scene
{
    private static TimeTaskManager Timers => TimeTaskManager.Instance;
    private int calls;

    [Fact]
    public void OnceAndRepeatedTasksFireOnTimeAndStop()
    {
        Timers.addTask(0.05f, false, Count);
        var id = Timers.addTask(0.05f, true, Count);
        Host.Frame(0.04f);
        Assert.Equal(0, calls);
        Host.Frame(0.04f);
        Assert.Equal(2, calls);
        // The repeated task was due twice in this 0.1 seconds but is called once, as a task fires
        // at most once a frame.
        Host.Frame(0.1f);
        Assert.Equal(3, calls);
        Assert.True(Timers.removeTask(id));
        Assert.False(Timers.removeTask(id));
        Host.Frame(0.1f);
        Assert.Equal(3, calls);
    }

    [Fact]
    public void AFailingTaskIsDoneAndTheOthersGoOn()
    {
        Timers.addTask(0.01f, false, static () => throw new InvalidOperationException("broken"));
        Timers.addTask(0.01f, false, Count);
        Host.Frame(0.1f);
        Host.Frame(0.1f);
        Assert.Equal(1, calls);
        // One logged line after two frames shows that the failing task was not tried again.
        Assert.Single(Lines);
    }

    [Fact]
    public void AllTasksOfACallbackAreRemovedTogetherEvenFromWithin()
    {
        // Each mention of Count makes a new delegate, but delegates with the same target and
        // method are equal, so the callback finds both tasks. They are due in this very frame and
        // still must not run.
        Timers.addTask(0.01f, false, () => Assert.True(Timers.removeTask(Count)));
        Timers.addTask(0.01f, true, Count);
        Timers.addTask(0.01f, true, Count);
        Host.Frame(0.1f);
        Assert.Equal(0, calls);
        Assert.False(Timers.removeTask(Count));
        Assert.False(Timers.removeTask(-1));
    }

    [Fact]
    public void ATaskOfItsOwnIsInTheListOnceAndMayGoWhileOthersAreCalled()
    {
        var task = new TimeTask(0.1f, true, Count);
        // A task already in the list and a null both give -1. The cast selects the overload that
        // takes a TimeTask.
        Assert.Equal((task.TaskUUId, -1, -1), (Timers.addTask(task), Timers.addTask(task), Timers.addTask(null as TimeTask)));
        Timers.addTask(0.1f, false, () => Assert.True(Timers.removeTask(task.TaskUUId)));
        Timers.addTask(0.1f, false, Count);
        Host.Frame(0.1f);
        // The task ran before it was removed and the later one ran after, which makes two calls;
        // the removal must not make the loop skip a neighbour.
        Assert.Equal(2, calls);
        Host.Frame(0.1f);
        Assert.Equal(2, calls);
        // Once removed, the same task may be added again and keeps its id.
        Assert.Equal(task.TaskUUId, Timers.addTask(task));
    }

    private void Count() => calls++;
}
