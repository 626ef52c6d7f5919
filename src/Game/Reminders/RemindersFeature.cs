/*
 * Loads the reminder table at start and plans when the player leaves, on pause or quit; her return
 * clears the plans. Planning clears before it sends, so a pause followed by a quit leaves one set.
 */
using Engine;
using Game.Frame;
using Sdk.Plugins;

namespace Game.Reminders;

/// <summary>Notifications that call the player back.</summary>
public sealed class RemindersFeature : Feature
{
    public override void Plug(Sockets game)
    {
        game.SubSystem<NotificationSubsystem>();
        game.AtLaunch(static () => new GameObject("Reminders").Add<Planner>());
        game.AtStart("reminders", static () => NotificationManager.Instance.InitConfigPre());
        game.Command("Platform", "Debug push\nall reminders soon; see Recorder", static (_, _) =>
            NotificationManager.Instance.DebugPush()
        );
        game.Command("Platform", "Repeat a reminder\nevery 5 s; see Recorder", static (_, _) =>
            LocalNotification.SendRepeatingNotification(1, 5000, 5000, "Title", "Long message text", Color.Parse("#FF4444"))
        );
        game.Command("Platform", "Daily reminders\nseconds (by the table)", static (seconds, _) =>
        {
            // CreateLocalNotification does nothing while the saved switch is off. The switch stays
            // on after this command.
            NotificationSubsystem.Instance.SetNotification(true);
            // A typed 60 puts every reminder 60 s ahead; an empty field gives -1, and each keeps
            // its own day.
            NotificationSubsystem.Instance.CreateLocalNotification(DebugCfg.Number(seconds, NotificationSubsystem.ByTable));
        });
    }

    // A component of its own, after the one that saves, so that an error here cannot stop the save.
    private sealed class Planner : Component
    {
        protected override void OnPause(bool paused)
        {
            if (paused)
                NotificationManager.Instance.PushLocalNotifications();
            else
                NotificationManager.Instance.ClearNotifications();
        }

        protected override void OnFocus(bool focused)
        {
            // Losing focus alone plans nothing; only a pause or quit does.
            if (focused)
                LocalNotification.ClearNotifications();
        }

        protected override void OnQuit() => NotificationManager.Instance.PushLocalNotifications();
    }
}
