using Sdk.Core;

namespace Game.Common;

/// <summary>
/// Days as daily gifts and tasks count them: universal time on the device's clock. Moments are seconds since 1970.
/// </summary>
public static class Days
{
    public const long Seconds = TimeSpan.SecondsPerDay;

    public static long Now => Utils.GetTimeStampSeconds();

    public static long Today => NumberOf(Now);

    public static long NumberOf(long moment) => moment / Seconds;

    /// <summary>
    /// What comes with each new date comes again when the clock is set back by a day. For what must not, see <see cref="IsOver"/>.
    /// </summary>
    public static bool IsToday(long moment) => NumberOf(moment) == Today;

    /// <summary>Seconds until this day is over.</summary>
    public static long Left => MidnightAfter(Now) - Now;

    /// <summary>The midnight that ends the day of this moment.</summary>
    public static long MidnightAfter(long moment) => (NumberOf(moment) + 1) * Seconds;

    /// <summary>
    /// Whether a new day has begun since that moment. If the clock is set back over one midnight, nothing is taken away; if it
    /// had been days ahead, the player need not wait until then.
    /// </summary>
    public static bool IsOver(long begun) => NumberOf(begun) - Today is < 0 or > 1;
}
