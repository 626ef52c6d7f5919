using Sdk.Core;

namespace Game.Frame;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public static partial class TimeUtils
{
    /// <summary>The stamp of a date's midnight where the player lives.</summary>
    public static ulong GetDayTimeStamp(int year, int month, int day) =>
        (ulong)Utils.GetTimeStamp(new DateTime(year, month, day));

    public static string GetDateByTimeStamp(long timeStamp) => GetDateTimeString(GetDateTime((ulong)timeStamp));
}
