using Sdk.Core;

namespace Game.Frame;

/// <summary>The device's clock: stamps in milliseconds since 1970 (universal time), and texts.</summary>
public static partial class TimeUtils
{
    public static ulong GetTimeStampMilliseconds() => (ulong)Utils.GetTimeStamp();

    /// <summary>
    /// A duration in its two largest units: "1d01h", "1h00m", "0m59s"; short, only the first. A window's countdown is
    /// <c>CommonUtils.FormatLongToTimeStr</c>.
    /// </summary>
    public static string GetTimeString(int second, bool shortStr = false)
    {
        var (first, firstUnit, rest, restUnit) = second switch
        {
            > -3600 and < 3600 => (second / 60, 'm', second % 60, 's'),
            >= 86400 => (second / 86400, 'd', second / 3600 % 24, 'h'),
            _ => (second / 3600, 'h', second % 3600 / 60, 'm'),
        };
        return shortStr ? $"{first}{firstUnit}" : $"{first}{firstUnit}{rest:d2}{restUnit}";
    }
}
