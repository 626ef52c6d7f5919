/*
 * Checks that a timer is clamped to its length and that an advanced timer calls back at most once
 * per update.
 */
using Game.Frame;
using Timer = Game.Frame.Timer;

namespace Game.Tests.Frame;

public sealed class TimerTests
{
    [Fact]
    public void ATimerStopsAtItsTimeAndCallsBackOnceACycle()
    {
        var timer = new Timer(1);
        Assert.Equal((false, true, 1f), (timer.Update(0.6f), timer.Update(0.6f), timer.Current));
        // A timer of no length counts as finished instead of dividing by zero.
        Assert.Equal(1, new Timer(0).Normalize());

        var cycles = 0;
        var ends = 0;
        var advanced = new AdvancedTimer(3, 1) { onCycle = _ => cycles++, onEnd = _ => ends++ };
        // 2.5 passes the marks at 1 and 2, yet onCycle is called once.
        advanced.Update(2.5f);
        Assert.Equal((1, 0), (cycles, ends));
        advanced.Pause();
        Assert.False(advanced.Update(9));
        advanced.Start();
        Assert.True(advanced.Update(0.5f));
        Assert.Equal((2, 1), (cycles, ends));
    }
}
