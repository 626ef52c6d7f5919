using System.Globalization;

namespace Game.Common;

/// <summary>Writes a number of seconds as a duration or a date.</summary>
public static class TimeSpanExtensions
{
    /// <summary>"25:01:01"; below 0 it stays at 0.</summary>
    public static string GetTimeStringByHourMinSec(this long sec)
    {
        sec = Math.Max(sec, 0);
        return $"{sec / 3600:D2}:{sec / 60 % 60:D2}:{sec % 60:D2}";
    }

    /// <summary>A Unix time as universal date and time: "1970/1/2 01:01:01".</summary>
    public static string GetDateTimeString(this long sec) =>
        DateTime.UnixEpoch.AddSeconds(sec).ToString("yyyy'/'M'/'d HH':'mm':'ss", CultureInfo.InvariantCulture);

    /// <summary>"1D:01:01:01"; below 0 it stays at 0.</summary>
    public static string GetTimeStringBy_DHMS(this long sec)
    {
        sec = Math.Max(sec, 0);
        return $"{sec / 86400}D:{(sec % 86400).GetTimeStringByHourMinSec()}";
    }
}
