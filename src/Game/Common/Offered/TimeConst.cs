namespace Game.Common;

/// <summary>
/// Lengths of calendar units. For those that <see cref="TimeSpan"/> and <see cref="DateTime"/> have, use theirs.
/// </summary>
public static class TimeConst
{
    public const int MillisPerSecond = 1000;
    public const int MillisPerMinute = MillisPerSecond * 60;
    public const int MillisPerHour = MillisPerMinute * 60;
    public const int MillisPerDay = MillisPerHour * 24;

    public const int DaysPerYear = 365;
    public const int DaysPer4Years = DaysPerYear * 4 + 1;
    public const int DaysPer100Years = DaysPer4Years * 25 - 1;
    public const int DaysPer400Years = DaysPer100Years * 4 + 1;

    /// <summary>Counted from the first day of the year 1.</summary>
    public const int DaysTo1601 = 584_388;
    public const int DaysTo1899 = 693_593;
    public const int DaysTo1970 = 719_162;
    public const int DaysTo10000 = 3_652_059;

    public const long UnixEpochTicks = DaysTo1970 * TimeSpan.TicksPerDay;
    public const long MaxTicks = DaysTo10000 * TimeSpan.TicksPerDay - 1;

    public const long MaxMillis = (long)DaysTo10000 * MillisPerDay;
}
