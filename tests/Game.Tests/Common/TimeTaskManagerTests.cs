using Engine;
using Game.Common;

namespace Game.Tests.Common;

public sealed class TimeTaskManagerTests : Scene
{
    private static TimeTaskManager timers => TimeTaskManager.Instance;
    private int calls;

    [Fact]
    public void OnceAndRepeatedTasksFireOnTimeAndStop()
    {
        timers.addTask(0.05f, false, Count);
        var id = timers.addTask(0.05f, true, Count);
        Host.Frame(0.04f);
        Assert.Equal(0, calls);
        Host.Frame(0.04f);
        Assert.Equal(2, calls);
        Host.Frame(0.1f);
        Assert.Equal(3, calls);
        Assert.True(timers.removeTask(id));
        Assert.False(timers.removeTask(id));
        Host.Frame(0.1f);
        Assert.Equal(3, calls);
    }

    [Fact]
    public void AFailingTaskIsDoneAndTheOthersGoOn()
    {
        timers.addTask(0.01f, false, static () => throw new InvalidOperationException("broken"));
        timers.addTask(0.01f, false, Count);
        Host.Frame(0.1f);
        Host.Frame(0.1f);
        Assert.Equal(1, calls);
        Assert.Single(Lines);
    }

    [Fact]
    public void AllTasksOfACallbackAreRemovedTogetherEvenFromWithin()
    {
        timers.addTask(0.01f, false, () => Assert.True(timers.removeTask(Count)));
        timers.addTask(0.01f, true, Count);
        timers.addTask(0.01f, true, Count);
        Host.Frame(0.1f);
        Assert.Equal(0, calls);
        Assert.False(timers.removeTask(Count));
        Assert.False(timers.removeTask(-1));
    }

    private void Count() => calls++;
}
