/*
 * Keeps the reminder table by id and turns it into local notifications. InitConfigPre must run
 * first; until then the table is empty and Plan does nothing. Real and debug planning share Plan
 * and differ only in the two delay functions they pass, one for rows 1 to 4 and one for the energy
 * row.
 */
using Engine;
using Engine.UI;
using Game.Config;
using Game.Config.General;
using Game.Hotel;
using Sdk.Core;
using Sdk.Plugins;

namespace Game.Reminders;

/// <summary>Plans the five reminders of the table.</summary>
public sealed class NotificationManager : Singletion<NotificationManager>
{
    public const string APP_NAME_KEY = "&key.NAME";

    private const int EnergyRow = 5;

    private static readonly Color Red = new(255, 68, 68);

    private Dictionary<int, PushNotification> pushNotificationDict = [];

    /// <summary>False when the table has no rows. Of two with one id the first holds.</summary>
    public bool InitConfigPre()
    {
        pushNotificationDict = QZ7Utils.GetNotificationList().DistinctBy(static row => row.Id).ToDictionary(static row => row.Id);
        if (pushNotificationDict.Count == 0)
            Log.Warning("have not pushnotification json data");
        return pushNotificationDict.Count > 0;
    }

    /// <summary>
    /// The long factor matters: 30 days are 2,592,000,000 ms, more than an int holds.
    /// </summary>
    public void PushLocalNotifications() => Plan(static row => row.TimeInSecond * 1000L, static untilFull => untilFull);

    /// <summary>All within half a minute, and the one about the energy at once.</summary>
    public void DebugPush() => Plan(static row => (row.Id + 1) * 5000, static _ => 40);

    public void ClearNotifications()
    {
        Log.Info("Clearing Local Notifications");
        LocalNotification.ClearNotifications();
    }

    internal static void Send(int id, long delayMs, string titleKey, string textKey, string bigIcon = "") =>
        LocalNotification.SendNotification(id, delayMs, Label.Translate(titleKey), Label.Translate(textKey), Red, bigIcon);

    private void Plan(Func<PushNotification, long> delayOf, Func<long, long> energyDelay)
    {
        // Rows are counted, not ids. A shorter table returns before the clearing, so reminders
        // planned earlier stay.
        if (pushNotificationDict.Count < EnergyRow)
            return;
        LocalNotification.ClearNotifications();
        Log.Info("Sending notifications");
        // DebugPush gives id 1 a delay of 10 s and id 4 one of 25 s.
        foreach (
            var row in pushNotificationDict
                .Values.Where(static row => row.Id is > 0 and < EnergyRow)
                .OrderBy(static row => row.Id)
        )
            Send(row.Id, delayOf(row), APP_NAME_KEY, row.Text);
        // Zero or less leaves no moment to announce, so row 5 is left out, in DebugPush too.
        var untilFull = HotelEnergyModel.Instance.MilisecondsBeforeEnergyFull();
        if (untilFull > 0 && pushNotificationDict.TryGetValue(EnergyRow, out var energy))
            Send(EnergyRow, energyDelay(untilFull), APP_NAME_KEY, energy.Text);
    }
}
