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
    /// Do not use this for a new gift, which would come again when the clock is set back by a day: see
    /// <see cref="IsOver(long)"/>.
    /// </summary>
    public static bool IsToday(long moment) => NumberOf(moment) == Today;

    /// <summary>The midnight that ends the day of this moment.</summary>
    public static long MidnightAfter(long moment) => (NumberOf(moment) + 1) * Seconds;

    /// <summary>
    /// Whether a new day has begun since that moment. If the clock is set back over one midnight, nothing is taken away; if it
    /// had been days ahead, the player need not wait until then.
    /// </summary>
    public static bool IsOver(long begun) => IsOver(begun, Now);

    /// <summary>The same by another clock.</summary>
    public static bool IsOver(long begun, long now) => NumberOf(begun) - NumberOf(now) is < 0 or > 1;

    /// <summary>Seconds until the day of this moment is over.</summary>
    public static long Left(long begun) => MidnightAfter(IsOver(begun) ? Now : begun) - Now;
}
