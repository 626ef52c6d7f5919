/*
 * Checks which notifications are planned when a player leaves, and that they are withdrawn on
 * return. Host.Pause and Host.End play the leaving and coming back, and LocalNotification.Pending
 * shows the plan by id. The daily plan of NotificationSubsystem is made separately and depends on
 * its own switch.
 */
using Engine;
using Engine.Data;
using Engine.UI;
using Game.Config;
using Game.Hotel;
using Game.Reminders;
using Game.Tests.Hotel;
using Sdk.Core;
using Sdk.Plugins;
using Sdk.Storage;

namespace Game.Tests.Reminders;

public sealed class ReminderTests : HotelScene
{
    private const int Daily = 4;
    private const int EnergyIsFull = 5;

    private static IEnumerable<int> Ids => LocalNotification.Pending.Keys.Order();

    [Fact]
    public void LeavingPlansOneSetAndComingBackWithdrawsIt()
    {
        Host.Pause(true);
        // EnergyIsFull is missing because there is nothing to wait for yet. It joins the plan
        // below, once the energy has been lowered to 1.
        Assert.Equal([1, 2, 3, 4], Ids);
        Assert.Equal(
            (86_400_000, "Pelican Peaks"),
            (LocalNotification.Pending[Daily].DelayMs, LocalNotification.Pending[Daily].Title)
        );
        Assert.DoesNotContain("UI_", LocalNotification.Pending[Daily].Message, StringComparison.Ordinal);

        Host.Pause(false);
        Assert.Empty(Ids);

        HotelEnergyModel.Instance.SetEnergy(1);
        Host.End();
        Assert.Equal(HotelEnergyModel.Instance.MilisecondsBeforeEnergyFull(), LocalNotification.Pending[EnergyIsFull].DelayMs);
    }

    [Fact]
    public void AMissingRowIsSkippedAndAMonthDoesNotTurnNegative()
    {
        var rows = QZ7Utils.GetNotificationList();
        // In milliseconds this is more than an int can hold.
        rows[0].TimeInSecond = 30 * 86_400;
        // No row has id 2 any more, so that reminder is left out while the ones after it are still
        // planned.
        rows[1].Id = 9;
        NotificationManager.Instance.InitConfigPre();
        Host.Pause(true);

        Assert.Equal([1, 3, 4], Ids);
        // 30 days are 2,592,000 seconds, and in milliseconds that is above the 2,147,483,647 an
        // int can hold.
        Assert.Equal(2_592_000_000, LocalNotification.Pending[1].DelayMs);
        Assert.Empty(Lines);
    }

    [Fact]
    public void AFailureWhilePlanningDoesNotStopTheSave()
    {
        StorageManager.Instance.SaveToLocal();
        var before = Preferences.GetString("StorageData");
        // Changes the data, so that a save on leaving must produce a string other than the one
        // kept above.
        Saved.MaxLevel = 77;
        var translate = Label.Translate;
        Label.Translate = static _ => throw new InvalidOperationException("no texts");
        Host.Pause(true);
        // The translator is static, so it is put back at once for whatever runs next.
        Label.Translate = translate;

        Assert.Contains(Lines, static line => line.Contains("no texts", StringComparison.Ordinal));
        Assert.NotEqual(before, Preferences.GetString("StorageData"));
    }

    [Fact]
    public void TheDailyPlanHasAnotherTextForEachDayAtOneHourAndNeedsItsSwitch()
    {
        var daily = NotificationSubsystem.Instance;
        daily.CreateLocalNotification();
        // The switch is off at first, and a plan asked for now must stay empty.
        Assert.Empty(Ids);

        daily.SetNotification(true);
        daily.CreateLocalNotification();
        var plan = LocalNotification.Pending.Values;
        // A text that still starts with Noti_ is an untranslated key and is not counted, so five
        // different real texts are needed.
        Assert.Equal(
            5,
            plan.Select(static each => each.Message)
                .Where(static text => !text.StartsWith("Noti_", StringComparison.Ordinal))
                .Distinct()
                .Count()
        );
        // The delay has to end at 18:30 fourteen days on, whatever the hour is now. From 15:00
        // that would be 14 days and 3.5 hours.
        Assert.Equal(
            Utils.Now.Date.AddDays(14).AddHours(18.5),
            Utils.Now.AddMilliseconds(LocalNotification.Pending[Daily].DelayMs)
        );

        daily.SetNotification(false);
        Assert.Empty(Ids);
    }
}
