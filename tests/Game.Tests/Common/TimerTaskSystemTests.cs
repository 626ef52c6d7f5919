/*
 * Checks TimerTaskSystem, which runs tasks after a time or after a number of frames, together with
 * CoroutineChain and RandomCenter. Callbacks write short marks into a log, and the order and
 * number of marks is what the tests compare. Host.Step lets a span of time pass, while Host.Frame
 * runs one frame, often with no time at all, so that frame counts and clock time can be told
 * apart.
 */
using System.Collections;
using Engine;
using Game.Common;

namespace Game.Tests.Common;

public sealed class TimerTaskSystemTests : Scene
{
    private static TimerTaskSystem Timers => TimerTaskSystem.Instance;
    private readonly List<string> log = [];

    [Fact]
    public void TasksRunSoManyTimesOnTheRealClock()
    {
        // With the game's time standing still, tasks can only run if they follow the real clock.
        Time.Scale = 0;
        var three = Timers.AddTimerTask(() => log.Add("a"), 2, 3, TimerUnit.Second);
        var endless = Timers.AddTimerTask(() => log.Add("b"), 2500, 0);
        Host.Step(5.1f);
        // The first task is due at 2 and 4 seconds, the second, given in milliseconds, at 2.5 and
        // 5, hence the alternating marks. A loop count of 0 means without end.
        Assert.Equal(["a", "b", "a", "b"], log);
        Host.Step(4);
        Assert.Equal(3, log.Count(name => name == "a"));
        // After its third run at 6 seconds the task has removed itself, so there is nothing left
        // to delete.
        Assert.False(Timers.DeleteTimerTask(three));
        // Neither unit nor count is given: the 1 is a millisecond, and the new task runs once,
        // which is why a whole second yields a single mark.
        Assert.True(Timers.ReplaceTimerTask(endless, () => log.Add("c"), 1));
        log.Clear();
        Host.Step(1);
        Assert.Equal(["c"], log);
    }

    [Fact]
    public void AfterALongPauseATaskCatchesUpOnceAFrame()
    {
        Timers.AddTimerTask(() => log.Add("a"), 1, 0, TimerUnit.Second);
        // After 3.5 seconds the runs for 1, 2 and 3 are all due. One happens in this frame and the
        // other two in the frames of no length that follow.
        Host.Frame(3.5f);
        Assert.Single(log);
        for (var frame = 0; frame < 5; frame++)
            Host.Frame(0);
        Assert.Equal(3, log.Count);
    }

    [Fact]
    public void FrameTasksRunInTheNextFrameAtTheEarliestAndFailAlone()
    {
        Timers.AddTimerFrameTask(
            () =>
            {
                log.Add("a");
                // A delay of 0 still means the next frame: this task is added while the first
                // frame runs and is missing from the log right after it.
                Timers.AddTimerFrameTask(() => log.Add("next"), 0);
            },
            0
        );
        Timers.AddTimerFrameTask(() => throw new InvalidOperationException("broken"), 0);
        Timers.AddTimerFrameTask(() => log.Add("b"), 2, 2);
        Host.Frame(0);
        Assert.Equal(["a"], log);
        for (var i = 0; i < 9; i++)
            Host.Frame(0);
        Assert.Equal(["a", "b", "next", "b"], log);
        Assert.Single(Lines);
    }

    [Fact]
    public void ChainsKeepTheirOrderAndEndTogether()
    {
        CoroutineChain
            .Start.Call(() => log.Add("1"))
            .Wait(0.1f)
            .Call(() => log.Add("2"))
            .Sequential(Steps(), Steps())
            .Call(() => log.Add("4"));
        // The first call of a chain runs at once, before any frame.
        Assert.Equal(["1"], log);
        Host.Step(0.2f);
        // Sequential finishes the first Steps before the second one starts, and the last call
        // waits for both.
        Assert.Equal("1 2 3 3 4", string.Join(' ', log));

        CoroutineChain.Start.Wait(0.1f).Call(() => log.Add("never"));
        CoroutineChain.StopAll();
        Host.Step(0.2f);
        Assert.Equal(5, log.Count);

        IEnumerator Steps()
        {
            yield return null;
            log.Add("3");
        }
    }

    [Fact]
    public void RandomNumbersOfAListDiffer()
    {
        var numbers = RandomCenter.Instance.GetRandomList(0, 10, 3);
        Assert.Equal(3, numbers.Distinct().Count(number => number is >= 0 and < 10));
        // The upper bound is excluded. When as many numbers are wanted as the range holds, they
        // come in rising order, and an empty range gives an empty list.
        Assert.Equal([0, 1, 2], RandomCenter.Instance.GetRandomList(0, 3, 3));
        Assert.Empty(RandomCenter.Instance.GetRandomList(5, 5, 2));
    }

    [Fact]
    public void ATaskInFramesKeepsItsIdWhenItIsReplaced()
    {
        var calls = "";
        var id = Timers.AddTimerFrameTask(() => calls += "a", 1);
        // Tasks by time and by frame are kept apart, so the id of one kind deletes nothing of the
        // other.
        Assert.False(Timers.DeleteTimerTask(id));
        Assert.True(Timers.ReplaceTimerFrameTask(id, () => calls += "b", 2, loopCount: 0));
        for (var frame = 0; frame < 5; frame++)
            Host.Frame(0.01f);
        Assert.Equal((true, false), (Timers.DeleteTimerFrameTask(id), Timers.DeleteTimerFrameTask(id)));
        Host.Step(0.2f);
        // Five frames at an interval of two give two calls, and after the deletion no more are
        // added.
        Assert.Equal("bb", calls);
    }
}
