namespace Game.Common;

/// <summary>What a <see cref="TimeTask"/> calls.</summary>
public delegate void TimeTaskDelegate();

/// <summary>One delayed or repeated call of the <see cref="TimeTaskManager"/>.</summary>
public sealed class TimeTask(float timeDelay, bool repeat, TimeTaskDelegate timeTaskCallBack)
{
    private static int lastId;

    public int TaskUUId { get; } = Interlocked.Increment(ref lastId);

    /// <summary>Seconds until the next call.</summary>
    public float timeDelay { get; set; } = timeDelay;

    /// <summary>Seconds from one call to the next.</summary>
    public float timeDelayOnly { get; set; } = timeDelay;

    public bool repeat { get; set; } = repeat;

    public TimeTaskDelegate timeTaskCallBack { get; set; } = timeTaskCallBack;
}
