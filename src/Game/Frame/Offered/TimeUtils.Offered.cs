using System.Globalization;
using Engine;
using Sdk.Core;

namespace Game.Frame;

public static partial class TimeUtils
{
    /// <summary>The stamp of a date's midnight where the player lives.</summary>
    public static ulong GetDayTimeStamp(int year, int month, int day) =>
        (ulong)Utils.GetTimeStamp(new DateTime(year, month, day));

    public static DateTime GetDateTime(ulong timeStamp) => DateTime.UnixEpoch.AddMilliseconds(timeStamp);

    /// <summary>The moment in the player's own time, as "2021-03-04  05:06:07".</summary>
    public static string GetDateTimeString(DateTime dateTime) =>
        TimeZoneInfo.ConvertTime(dateTime, Host.Zone).ToString("yyyy-MM-dd  HH:mm:ss", CultureInfo.InvariantCulture);

    public static string GetDateByTimeStamp(long timeStamp) => GetDateTimeString(GetDateTime((ulong)timeStamp));

    /// <summary>Seconds since 1970.</summary>
    public static ulong GetTimeStamp() => GetTimeStampMilliseconds() / 1000;
}
