using System.Diagnostics;

namespace Engine.Platform;

/// <summary>Measures the length of a frame and waits until the next one is due.</summary>
internal sealed class FramePace(Action<TimeSpan> sleep)
{
    // When showing a picture waits for the screen, less than this is left to wait, and a sleep could miss the screen's next
    // picture.
    private static readonly TimeSpan Shortest = TimeSpan.FromMilliseconds(1);

    // Clocks and screens are not exact: a frame that differs from the ideal length by no more than this counts as exact, and the
    // difference is made up later.
    private const double Even = 0.004;

    private long started = Stopwatch.GetTimestamp();
    private double owed;

    /// <summary>Begins a frame. Returns the seconds by which the game goes on.</summary>
    public float Begin(int framesPerSecond)
    {
        var now = Stopwatch.GetTimestamp();
        owed += Stopwatch.GetElapsedTime(started, now).TotalSeconds;
        started = now;
        var beat = 1.0 / framesPerSecond;
        var step = Math.Abs(owed - beat) < Even ? beat : owed;
        owed -= step;
        return (float)step;
    }

    /// <summary>Waits until the next frame is due.</summary>
    public void Wait(int framesPerSecond)
    {
        var rest = TimeSpan.FromSeconds(1.0 / framesPerSecond) - Stopwatch.GetElapsedTime(started);
        if (rest > Shortest)
            sleep(rest);
    }
}
