using Engine;
using Engine.Animation;
using Game.Frame;
using Sdk.Core;

namespace Game.UI;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public static partial class VrUtils
{
    public static long DateTime2MilliSeconds(DateTime time) => Convert.ToInt64((time - UtcStartTime).TotalMilliseconds);

    public static DateTime Second2Datetime(long utc) => Millisecond2Datetime(long.CreateSaturating(utc * 1000m));

    /// <summary>By the player's own calendar.</summary>
    public static bool IsSameDayWithToday(long millsecconds) =>
        TimeZoneInfo.ConvertTimeFromUtc(Millisecond2Datetime(millsecconds), Host.Zone).Date == Utils.LocalNow.Date;

    /// <summary>Calls back when the clip's time is over, whatever has become of the clip.</summary>
    public static void PlayAnim(Animator animator, string animname, Action? finishEvent = null)
    {
        animator.Play(animname);
        if (finishEvent is not null)
            TimeScheduler.Schedule(GetAnimTime(animator, animname), finishEvent);
    }

    public static string FirstCharToUpper(string str) => str.Length == 0 ? str : char.ToUpperInvariant(str[0]) + str[1..];

    public static bool isPadSize() => CommonUtils.IsLE_16_10;
}
