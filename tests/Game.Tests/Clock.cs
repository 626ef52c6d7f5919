using Engine;

namespace Game.Tests;

/// <summary>The game's clock as a test sets it. After each test it is put back.</summary>
public static class Clock
{
    /// <summary>It stands still at this moment of universal time, until it jumps.</summary>
    public static void StopAt(DateTime moment) => Host.Clock = () => moment;

    /// <summary>It jumps, forwards or back. The game notices in its next frame.</summary>
    public static void Skip(double days = 0, double hours = 0, double minutes = 0, double seconds = 0) =>
        Skip(TimeSpan.FromDays(days) + TimeSpan.FromHours(hours) + TimeSpan.FromMinutes(minutes) + TimeSpan.FromSeconds(seconds));

    public static void Skip(TimeSpan span)
    {
        var before = Host.Clock;
        Host.Clock = () => before() + span;
    }
}
