namespace Game.Common;

/// <summary>
/// Lengths and limits of the calendar, whose clock ticks every 100 nanoseconds and begins with the year 1.
/// </summary>
public sealed class TimeConst
{
    public const long TicksPerMillisecond = 10_000;
    public const long TicksPerSecond = TicksPerMillisecond * 1000;
    public const long TicksPerMinute = TicksPerSecond * 60;
    public const long TicksPerHour = TicksPerMinute * 60;
    public const long TicksPerDay = TicksPerHour * 24;
    public const long TicksPerTenthSecond = TicksPerMillisecond * 100;

    public const double MillisecondsPerTick = 1d / TicksPerMillisecond;
    public const double SecondsPerTick = 1d / TicksPerSecond;
    public const double MinutesPerTick = 1d / TicksPerMinute;
    public const double HoursPerTick = 1d / TicksPerHour;
    public const double DaysPerTick = 1d / TicksPerDay;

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

    public const long MinTicks = 0;
    public const long MaxTicks = DaysTo10000 * TicksPerDay - 1;
    public const long MaxMillis = (long)DaysTo10000 * MillisPerDay;
    public const long UnixEpochTicks = DaysTo1970 * TicksPerDay;

    /// <summary>Files of some systems count from 1601, and tables of some offices from the end of 1899.</summary>
    public const long FileTimeOffset = DaysTo1601 * TicksPerDay;
    public const long DoubleDateOffset = DaysTo1899 * TicksPerDay;
    public const long OADateMinAsTicks = (DaysPer100Years - DaysPerYear) * TicksPerDay;
    public const double OADateMinAsDouble = -657_435;
    public const double OADateMaxAsDouble = 2_958_466;

    /// <summary>Which part of a date is asked for.</summary>
    public const int DatePartYear = 0;
    public const int DatePartDayOfYear = 1;
    public const int DatePartMonth = 2;
    public const int DatePartDay = 3;

    /// <summary>A date in 64 bits: two say whether it is universal or local, the others are its ticks.</summary>
    public const ulong TicksMask = 0x3FFF_FFFF_FFFF_FFFF;
    public const ulong FlagsMask = 0xC000_0000_0000_0000;
    public const ulong LocalMask = 0x8000_0000_0000_0000;
    public const long TicksCeiling = 0x4000_0000_0000_0000;
    public const ulong KindUnspecified = 0;
    public const ulong KindUtc = 0x4000_0000_0000_0000;
    public const ulong KindLocal = 0x8000_0000_0000_0000;
    public const ulong KindLocalAmbiguousDst = 0xC000_0000_0000_0000;
    public const int KindShift = 62;

    /// <summary>The longest and the shortest span.</summary>
    public const long MaxSeconds = long.MaxValue / TicksPerSecond;
    public const long MinSeconds = long.MinValue / TicksPerSecond;
    public const long MaxMilliSeconds = long.MaxValue / TicksPerMillisecond;
    public const long MinMilliSeconds = long.MinValue / TicksPerMillisecond;

    /// <summary>The days before each month, and those of the whole year.</summary>
    public static readonly int[] s_daysToMonth365 = [0, 31, 59, 90, 120, 151, 181, 212, 243, 273, 304, 334, 365];
    public static readonly int[] s_daysToMonth366 = [0, 31, 60, 91, 121, 152, 182, 213, 244, 274, 305, 335, 366];

    public static readonly DateTime MinValue = new(MinTicks);
    public static readonly DateTime MaxValue = new(MaxTicks);
    public static readonly DateTime UnixEpoch = new(UnixEpochTicks, DateTimeKind.Utc);
    public static readonly TimeSpan Zero = TimeSpan.Zero;

    public readonly TimeSpan MaxSpan = TimeSpan.MaxValue;
    public readonly TimeSpan MinSpan = TimeSpan.MinValue;
}
