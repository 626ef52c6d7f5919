namespace Game.Common;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public static partial class TimeSpanExtensions
{
    /// <summary>"1D:01:01:01"; below 0 it stays at 0.</summary>
    public static string GetTimeStringBy_DHMS(this long sec)
    {
        sec = Math.Max(sec, 0);
        return $"{sec / 86400}D:{(sec % 86400).GetTimeStringByHourMinSec()}";
    }
}
