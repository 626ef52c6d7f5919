using System.Globalization;
using Engine;

namespace Sdk.Core;

// Unix times count from 1970-01-01 00:00 UTC. The clock and the time zone are the host's.
public static partial class Utils
{
    private const int SecondsPerDay = (int)TimeSpan.SecondsPerDay;

    /// <summary>Now, in UTC.</summary>
    public static DateTime Now => Host.Clock();

    /// <summary>Now, in the player's time zone.</summary>
    public static DateTime LocalNow => TimeZoneInfo.ConvertTimeFromUtc(Now, Host.Zone);

    /// <summary>Unix milliseconds.</summary>
    public static long GetTimeStamp() => GetTimeStamp(Now);

    /// <summary>Unix seconds.</summary>
    public static long GetTimeStampSeconds() => GetTimeStamp() / 1000;

    /// <summary>Unix milliseconds of a date; one that is not marked UTC is in the player's time zone.</summary>
    public static long GetTimeStamp(DateTime date)
    {
        // For a midnight that summer time skips this gives an offset, where a conversion would fail.
        if (date.Kind != DateTimeKind.Utc)
            date -= Host.Zone.GetUtcOffset(DateTime.SpecifyKind(date, DateTimeKind.Unspecified));
        return (date - DateTime.UnixEpoch).Ticks / TimeSpan.TicksPerMillisecond;
    }

    /// <summary>Unix seconds of the next midnight in UTC.</summary>
    public static long GetTomorrowTimestamp() => GetTimeStamp(Now.Date.AddDays(1)) / 1000;

    /// <summary>Seconds until a time in UTC; negative once it is past.</summary>
    public static double Countdown(DateTime dt) => (dt - Now).TotalSeconds;

    /// <summary>Seconds until a Unix time; negative once it is past.</summary>
    public static double Countdown(long seconds) => seconds - (Now - DateTime.UnixEpoch).TotalSeconds;

    /// <summary>Number of the UTC day that a Unix time lies in.</summary>
    public static int GetDayBySeconds(long seconds) => (int)(seconds / SecondsPerDay);

    public static int GetDayInterval(long seconds1, long seconds2) =>
        Math.Abs(GetDayBySeconds(seconds1) - GetDayBySeconds(seconds2));

    public static bool IsSameDay(long seconds1, long seconds2) => GetDayInterval(seconds1, seconds2) == 0;

    /// <summary>A Unix time in milliseconds as text in the player's time zone, with the offset that holds today.</summary>
    public static string GetTimeStampDateString(double timeStamp, string format) =>
        (DateTime.UnixEpoch + Host.Zone.GetUtcOffset(Now))
            .AddMilliseconds(timeStamp)
            .ToString(format, CultureInfo.CurrentCulture);

    /// <summary>
    /// A duration as text: %d, %h, %m and %s stand for days, hours, minutes and seconds, doubled ones for two digits.
    /// A unit whose larger units are missing shows its total.
    /// </summary>
    public static string GetTimeString(string format, int seconds)
    {
        var days = seconds / SecondsPerDay;
        var hours = seconds / 3600;
        var minutes = seconds / 60;
        if (TryPut(ref format, 'd', days))
            hours %= 24;
        if (TryPut(ref format, 'h', hours))
            minutes %= 60;
        if (TryPut(ref format, 'm', minutes))
            seconds %= 60;
        TryPut(ref format, 's', seconds);
        return format;
    }

    /// <summary>Puts the value in the place of the unit's sign; false when the format has none.</summary>
    private static bool TryPut(ref string format, char unit, int value)
    {
        var number = value.ToString(CultureInfo.InvariantCulture);
        var two = $"%{unit}{unit}";
        var one = $"%{unit}";
        if (format.Contains(two, StringComparison.Ordinal))
            format = format.Replace(two, value <= 9 ? "0" + number : number, StringComparison.Ordinal);
        else if (format.Contains(one, StringComparison.Ordinal))
            format = format.Replace(one, number, StringComparison.Ordinal);
        else
            return false;
        return true;
    }
}
