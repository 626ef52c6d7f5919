using System.Globalization;
using Engine;
using Game.Config.Hotel;
using Sdk.Core;
using Sdk.Network;
using Sdk.Storage;

namespace Game.UI;

// Times and numbers as the player reads them, and the wall clock.
public static partial class CommonUtils
{
    /// <summary>
    /// Milliseconds on the player's own clock since its 1970. Only for differences to values of the same kind, never for the
    /// server.
    /// </summary>
    public static long GetTimeStamp() => ConvertDateTimeToTimeStampWithZone(Local(Host.Clock()));

    /// <summary>The same in seconds.</summary>
    public static long GetTimeStampSeconds() => GetTimeStamp() / 1000;

    /// <summary>Milliseconds from 1970 to a date as it is written, whatever its zone.</summary>
    public static long ConvertDateTimeToTimeStamp(DateTime date) => (long)(date - DateTime.UnixEpoch).TotalMilliseconds;

    /// <summary>The same as <see cref="GetTimeStamp"/>, for a date in the player's time zone.</summary>
    public static long ConvertDateTimeToTimeStampWithZone(DateTime date) =>
        (long)(date - Local(DateTime.UnixEpoch)).TotalMilliseconds;

    /// <summary>The time that the server told last, in milliseconds since 1970; 0 until it has, and then it is asked.</summary>
    public static ulong GetLastSyncServerTime()
    {
        var api = APIManager.Instance;
        if (api.GetLastSyncServerTime() == 0)
            api.AskForTime();
        return api.GetLastSyncServerTime();
    }

    /// <summary>How long she has had the game; 0 when the clock was set back.</summary>
    public static long SecondsSinceInstall()
    {
        var installed = StorageManager.Instance.GetStorage<StorageCommon>().InstalledAt;
        return Math.Max(0, (long)DeviceHelper.CurrentTimeMillis() - (long)installed) / 1000;
    }

    /// <summary>How long she was away before this visit; null until the server has said, and never below 0.</summary>
    public static long? SecondsAway()
    {
        var last = PlayerPropertiesManager.Instance.PlayerProperties.LastLoginDate;
        var now = GetLastSyncServerTime();
        return last > 0 && now > 0 ? Math.Max(0, (long)now - (long)last) / 1000 : null;
    }

    /// <summary>True while less than the given seconds have passed since a kept stamp (universal seconds, as text).</summary>
    public static bool IsLocalConfigValid(string? timeout, int CdTime)
    {
        if (!long.TryParse(timeout, CultureInfo.InvariantCulture, out var since))
            return false;
        var age = Utils.GetTimeStampSeconds() - since;
        return age >= 0 && age < CdTime;
    }

    /// <summary>The same for an answer of the server, which is fresh as long as the game file says.</summary>
    public static bool IsLocalConfigValid(string? timeout) =>
        IsLocalConfigValid(timeout, HotelConfigManager.Instance.HotelGlobalConfig.SeverActivityDataFetchCD);

    /// <summary>A count-down: "02:03:04", from a day on "2D 5H", or in full "2D 05:30".</summary>
    public static string FormatLongToTimeStr(long l, bool usingFullFormat = false)
    {
        var total = Math.Max(0, l / 1000);
        var days = total / 86400;
        var hours = total / 3600 % 24;
        var minutes = total / 60 % 60;
        if (days == 0)
            return $"{hours:D2}:{minutes:D2}:{total % 60:D2}";
        var day = days + Text("UI_common_time_d");
        if (usingFullFormat)
            return $"{day} {hours:D2}:{minutes:D2}";
        // Only beside whole days the minutes are rounded: 1 day and 45 minutes are "1D 1H".
        if (hours == 0 && minutes >= 30)
            hours = 1;
        return hours == 0 ? day : $"{day} {hours}{Text("UI_common_time_h")}";
    }

    /// <summary>Minutes and seconds: "125:05", or in full "00:125:05".</summary>
    public static string FormatLongToShortTimeStr(long l, bool usingFullFormat = false)
    {
        var total = Math.Max(0, l / 1000);
        return $"{(usingFullFormat ? "00:" : "")}{total / 60:D2}:{total % 60:D2}";
    }

    /// <summary>The length of an unlimited-energy reward: "45s", "1.5M", "24H".</summary>
    public static string GetInfinityEnergyNumText(int num) => Common.GameTextUtils.Duration(num);

    /// <summary>A coin count that fits a small plate; rounded up, so that it never shows less than there is.</summary>
    public static string GetFitableGoldFormat(int goldNum) =>
        goldNum switch
        {
            <= 9999 => goldNum.ToString(CultureInfo.InvariantCulture),
            < 10_000_000 => $"{(goldNum + 999) / 1000}k",
            _ => $"{(goldNum + 999_999L) / 1_000_000}m",
        };

    private static DateTime Local(DateTime utc) =>
        TimeZoneInfo.ConvertTimeFromUtc(DateTime.SpecifyKind(utc, DateTimeKind.Utc), Host.Zone);

    private static string Text(string key) => Engine.UI.Label.Translate(key);
}
