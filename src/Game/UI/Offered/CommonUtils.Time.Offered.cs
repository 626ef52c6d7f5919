using Engine;
using Game.Common;

namespace Game.UI;

public static partial class CommonUtils
{
    /// <summary>Milliseconds since 1970, universal time.</summary>
    public static long GetUtcNow() => Sdk.Core.Utils.GetTimeStamp();

    /// <summary>Seconds since 1970 at which yesterday began, universal time.</summary>
    public static long GetYesterDayTimestamp() => (long)(Host.Clock().Date.AddDays(-1) - DateTime.UnixEpoch).TotalSeconds;

    /// <summary>The number in a text; 0 when there is none.</summary>
    public static int StringToInt(string? x) => StringUtils.StringToInt(x);

    /// <summary>Numbers parted by commas; what is no number counts as 0.</summary>
    public static List<int> StringToIntList(string? str) => StringUtils.StringToIntList(str);
}
