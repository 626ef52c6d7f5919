using System.Diagnostics;

namespace Engine.Platform;

/// <summary>Runs the game without a screen, much faster than in real time.</summary>
public static class Headless
{
    // The highest speed. Files, threads and the game's own server need real time; at this speed their answers still come soon
    // enough.
    private const double Fastest = 30;

    private static long started;
    private static double played;

    /// <summary>Runs one frame of 1/60 s; false once the game ends.</summary>
    public static bool Frame()
    {
        // After a pause between two frames the count begins anew, because lost time must not be made up for.
        if (started == 0 || Stopwatch.GetElapsedTime(started).TotalSeconds > played / Fastest + 0.1)
        {
            started = Stopwatch.GetTimestamp();
            played = 0;
        }
        Host.Frame(1 / 60f);
        played += 1 / 60.0;
        // Waits for files and threads, and when the game is ahead of its highest speed.
        if (Routine.IsAnyWaitingForTask || played / Fastest > Stopwatch.GetElapsedTime(started).TotalSeconds + 0.001)
            Thread.Sleep(1);
        return !Host.IsQuitting;
    }

    /// <summary>
    /// Frees the pixels of sprites that were not drawn lately, as a window does by itself: for long runs that draw now and then.
    /// </summary>
    public static void DropOldPictures() => Drawing.Decoded.DropOld();

    /// <summary>
    /// Runs a frame and waits only for tasks: for runs of hours, which thus take the same frames on any machine. False once the
    /// game ends.
    /// </summary>
    public static bool Rush(float seconds = Time.LongestFrame)
    {
        Host.Frame(seconds);
        SpinWait.SpinUntil(static () => !Routine.IsAnyWaitingForTask, TimeSpan.FromSeconds(10));
        return !Host.IsQuitting;
    }
}
