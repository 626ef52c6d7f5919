using System.Diagnostics;

namespace Engine.Platform;

/// <summary>Says how long a frame was and when the next one is due.</summary>
internal sealed class FramePace(Action<TimeSpan> sleep)
{
    // Where showing a picture waits for the screen, hardly anything is left; a sleep would only miss the next beat.
    private static readonly TimeSpan Shortest = TimeSpan.FromMilliseconds(1);

    // Clocks and screens jitter; steps this close to the beat count as even, and what they lack is made up later.
    private const double Even = 0.004;

    private long started = Stopwatch.GetTimestamp();
    private double owed;

    /// <summary>Begins a frame; gives the seconds that it shall advance the game.</summary>
    public float Begin(int framesPerSecond)
    {
        var now = Stopwatch.GetTimestamp();
        owed += Stopwatch.GetElapsedTime(started, now).TotalSeconds;
        started = now;
        var beat = 1.0 / framesPerSecond;
        var step = Math.Abs(owed - beat) < Even ? beat : owed;
        owed = Math.Clamp(owed - step, -Even, Even);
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
