using System.Globalization;
using Engine;
using Engine.Animation;
using Game.Common;
using Game.Frame;
using Sdk.Core;
using Sdk.Network;

namespace Game.UI;

/// <summary>Count-downs, days and clips' lengths, by the server's clock unless <c>local</c> asks for the device's.</summary>
public static class VrUtils
{
    public static readonly DateTime UtcStartTime = DateTime.UnixEpoch;

    private const float UnknownClipSeconds = 0.5f;

    // The first and the last millisecond of the calendar, counted from 1970.
    private const long FirstMillisecond = -TimeConst.UnixEpochTicks / TimeSpan.TicksPerMillisecond;
    private const long LastMillisecond = FirstMillisecond + TimeConst.MaxMillis - 1;

    public static long CurrentTimeMillis(bool local = false) =>
        (long)(local ? DeviceHelper.CurrentTimeMillis() : APIManager.Instance.GetServerTime());

    public static long GetTimeStamp(bool local = false) => CurrentTimeMillis(local);

    public static long ServerTimeSecond(bool local = false) => CurrentTimeMillis(local) / TimeConst.MillisPerSecond;

    /// <summary>"59:59", "23:59:59", "1d", "1d 01h".</summary>
    public static string displayTimeStr(long second) =>
        second switch
        {
            > -3600 and < 3600 => $"{second / 60:d2}:{second % 60:d2}",
            < 86400 => $"{second / 3600:d2}:{second / 60 % 60:d2}:{second % 60:d2}",
            _ when second / 3600 % 24 == 0 => $"{second / 86400}d",
            _ => $"{second / 86400}d {second / 3600 % 24:d2}h",
        };

    public static string CountDown(long endSeconds, out bool isCountEnd, string finishStr = "00:00", bool local = false)
    {
        var left = endSeconds - ServerTimeSecond(local);
        isCountEnd = left < 1;
        return isCountEnd ? finishStr : displayTimeStr(left);
    }

    public static string CountDown(DateTime endTime, out bool isCountEnd) => CountDown(DateTime2Seconds(endTime), out isCountEnd);

    public static long DateTime2Seconds(DateTime time) => Convert.ToInt64((time - UtcStartTime).TotalSeconds);

    /// <summary>The start of 1970, and a warning, for a number that is no valid date.</summary>
    public static DateTime Millisecond2Datetime(long utc)
    {
        if (utc is >= FirstMillisecond and <= LastMillisecond)
            return UtcStartTime.AddTicks(utc * TimeSpan.TicksPerMillisecond);
        Engine.Log.Warning($"{utc} ms is no date");
        return UtcStartTime;
    }

    /// <summary>By the calendar of UTC, in milliseconds.</summary>
    public static bool IsSameDay(long day1, long day2) => Millisecond2Datetime(day1).Date == Millisecond2Datetime(day2).Date;

    /// <summary>Half a second for an unknown clip, and nothing where there is none at all.</summary>
    public static float GetAnimTime(Animator? animator, string? clipName)
    {
        if (!animator || clipName is null)
            return UnknownClipSeconds;
        return animator.Has(clipName) || animator.Clips.Count == 0 ? animator.Length(clipName) : UnknownClipSeconds;
    }

    /// <summary>Logs for developers. What is meant for every run is also logged as an error, whatever its level.</summary>
    public static void Log(string msg, string tag = "", LogLevel logLevel = LogLevel.Info, bool releaseLog = false)
    {
        var line = $"Game/{tag}::{msg}";
        Action<string> write = logLevel switch
        {
            LogLevel.Error => Engine.Log.Error,
            LogLevel.Warning => Engine.Log.Warning,
            _ => Engine.Log.Info,
        };
        if (GameOptions.Current.Debug)
            write(line);
        if (releaseLog)
            Engine.Log.Error(line);
    }

    public static void LogError(Exception e, string? msg = "")
    {
        if (!string.IsNullOrEmpty(msg))
            Log(msg, e.GetType().Name, LogLevel.Error);
        BIManager.Instance.SendException(e);
    }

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
            TimeScheduler.Schedule(GetAnimTime(animator, animname), finishEvent.Invoke);
    }

    /// <summary>Always empty: the store's own rows say what they cost.</summary>
    public static string GetLocalePriceStringByID(int shopId) => "";

    public static string FirstCharToUpper(string str) =>
        str.Length == 0 ? str : char.ToUpper(str[0], CultureInfo.CurrentCulture) + str[1..];

    public static bool isPadSize() => CommonUtils.IsLE_16_10;

    extension(LogLevel)
    {
        /// <summary>An ordinary event.</summary>
        public static LogLevel Log => LogLevel.Info;
    }
}
