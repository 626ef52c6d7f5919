namespace Game.Common;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public sealed partial class TimerTaskSystem
{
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

    public bool DeleteTimerTask(int taskId) => Replace(taskId, null);

    /// <summary>Calls after so many frames, the next one at the earliest.</summary>
    public int AddTimerFrameTask(Action callback, int delay, int loopCount = 1) => Add(InFrames(callback, delay, loopCount));

    public bool ReplaceTimerFrameTask(int taskId, Action callback, int delay, int loopCount = 1) =>
        Replace(taskId, InFrames(callback, delay, loopCount));

    public bool DeleteTimerFrameTask(int taskId) => Replace(taskId, null);

    private static TimerTask InRealTime(Action callback, float delay, int loopCount, TimerUnit unit)
    {
        var period =
            delay
            * unit switch
            {
                TimerUnit.Second => 1_000d,
                TimerUnit.Minute => 60_000,
                TimerUnit.Hour => 3_600_000,
                TimerUnit.Day => 86_400_000,
                _ => 1,
            };
        return new TimerTask(callback, period, loopCount) { Due = Milliseconds + period };
    }

    private TimerTask InFrames(Action callback, int delay, int loopCount) =>
        new(callback, delay, loopCount) { Due = frameCounter + delay, CountsFrames = true };
}
