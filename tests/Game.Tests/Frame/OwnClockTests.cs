/*
 * Checks that day changes, reminders and prompts follow the player's local time and not UTC. The
 * constructor stops the clock and sets the zone before the tests run, at an hour when the two
 * dates differ: 15:00 UTC on the 26th is 01:00 local on the 27th.
 */
using Engine;
using Game.App;
using Game.Reminders;
using Game.Social;
using Game.UI;
using Sdk.Core;
using Sdk.Plugins;
using Sdk.Storage;

namespace Game.Tests.Frame;

/// <summary>Ten hours east of Greenwich, where the 27th began an hour ago.</summary>
public sealed class OwnClockTests : Scene
{
    public OwnClockTests()
    {
        Clock.StopAt(new DateTime(2026, 12, 26, 15, 0, 0, DateTimeKind.Utc));
        Host.Zone = TimeZoneInfo.CreateCustomTimeZone("east", TimeSpan.FromHours(10), "east", "east");
        Host.Step(0.1f);
    }

    [Fact]
    public void TodayIsThePlayersOwnDay()
    {
        Assert.True(VrUtils.IsSameDayWithToday(Utils.GetTimeStamp()));
        // Two hours back is 23:00 on the 26th for the player, another day, though the UTC date has
        // not changed.
        Assert.False(VrUtils.IsSameDayWithToday(Utils.GetTimeStamp(Host.Clock().AddHours(-2))));

        Assert.True(PostCardModel.Instance.IsTodayFirstTime());
        // Leads to 13:00 on the same local day. In UTC it crosses midnight, so counting by UTC
        // would report a first time again.
        Clock.Skip(hours: 12);
        Assert.False(PostCardModel.Instance.IsTodayFirstTime());
    }

    [Fact]
    public void RemindersAndPromptsGoByHerClock()
    {
        NotificationSubsystem.Instance.SetNotification(true);
        NotificationSubsystem.Instance.CreateLocalNotification();
        // The last of the five reminders.
        Assert.Equal(new DateTime(2027, 1, 10, 18, 30, 0), Utils.LocalNow.AddMilliseconds(LocalNotification.Pending[4].DelayMs));

        Game.Prompts.PopupSubSystem.Instance.OnGameResReady();
        // One day after 01:00 on the 27th, stored as local time; in UTC the text would read 15:00
        // on the 27th.
        Root.Find("Game")!.Get<MyMain>()!.LaterOneDay();
        Assert.Equal("2026-12-28 01:00:00", StorageManager.Instance.GetStorage<StorageHotel>().CommonData.LastPopupRateUs);
    }
}
