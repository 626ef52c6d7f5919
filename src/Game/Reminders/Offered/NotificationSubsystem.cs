using System.Globalization;
using Engine;
using Game.Common;
using Game.Config.Rooms;
using Game.Frame;
using Sdk.Core;
using Sdk.Plugins;
using Sdk.Storage;

namespace Game.Reminders;

// Nothing in the game itself uses this: it is for tables, scripts, partners and the developer menu.
/// <summary>Plans a reminder for each of some days, at one hour, with the texts in a new order each time.</summary>
public sealed class NotificationSubsystem : GlobalSystem<NotificationSubsystem>, IOnApplicationPause
{
    /// <summary>Used in place of a delay: each reminder comes on its own day.</summary>
    public const int ByTable = -1;

    // Switched off, because NotificationManager already plans reminders with the same ids when the player leaves.
    public NotificationSubsystem() => Enable = false;

    private static StorageCommonData Saved => StorageManager.Instance.GetStorage<StorageHotel>().CommonData;

    public bool IsNotificationOn() => Saved.NotifitionOn;

    public void SetNotification(bool on)
    {
        Saved.NotifitionOn = on;
        if (!on)
            LocalNotification.ClearNotifications();
    }

    /// <summary>
    /// Plans all reminders so many seconds ahead. Never throws, because it may run just before the game is saved.
    /// </summary>
    public void CreateLocalNotification(long delay = ByTable)
    {
        try
        {
            if (IsNotificationOn())
                Plan(delay);
        }
        catch (Exception)
        {
            // What has been planned stays, and the player leaves as usual.
        }
    }

    /// <summary>Does nothing: the table is read for each plan.</summary>
    public void OnGameResReady() { }

    public void OnApplicationPause(bool pauseStatus)
    {
        if (!Enable)
            return;
        if (pauseStatus)
            CreateLocalNotification();
        else
            LocalNotification.ClearNotifications();
    }

    private static void Plan(long delay)
    {
        var now = Utils.LocalNow;
        var tables = DataVisiter.Instance;
        if (tables.GetGlobalStringConfig(GlobalStringConfigKey.notification_days) is not { Length: > 0 } list)
            return;
        var days = StringUtils.StringToIntList(list);
        // Midnight when the table names no hour.
        var time = tables.GetGlobalStringConfig(GlobalStringConfigKey.notification_time);
        _ = TimeSpan.TryParse(time, CultureInfo.InvariantCulture, out var hour);
        var texts = Enumerable.Range(1, days.Count).ToList();
        Algorithm.ShuffleInPlace(texts);
        for (var i = 0; i < days.Count; i++)
        {
            var seconds = delay == ByTable ? (long)(now.Date.AddDays(days[i]) + hour - now).TotalSeconds : delay;
            NotificationManager.Send(i, seconds * 1000, "Game_Name", $"Noti_Text_{texts[i]}", "app_icon");
        }
    }
}
