using Engine;
using Sdk.Core;

namespace Sdk.Plugins;

/// <summary>
/// Notifications that a phone shows while the game is closed. The desktop shows none: it keeps the plan and records each call.
/// </summary>
public static class LocalNotification
{
    public const string Service = "notifications";

    /// <summary>The planned notifications, by id.</summary>
    public static IReadOnlyDictionary<int, Planned> Pending => Plan.Instance.ById;

    /// <summary>Plans a notification, in place of an earlier one with that id.</summary>
    public static void SendNotification(
        int id,
        long delayMs,
        string title,
        string message,
        Color bgColor,
        string bigIcon = "",
        string channel = "default"
    ) => SendRepeatingNotification(id, delayMs, 0, title, message, bgColor, bigIcon, channel);

    /// <summary>Plans a notification that is repeated after each interval.</summary>
    public static void SendRepeatingNotification(
        int id,
        long delayMs,
        long intervalMs,
        string title,
        string message,
        Color bgColor,
        string bigIcon = "",
        string channel = "default"
    )
    {
        Plan.Instance.ById[id] = new Planned(delayMs, intervalMs, title, message, bgColor, bigIcon, channel);
        var repeats = intervalMs > 0 ? $", every {intervalMs / 1000} s" : "";
        PlatformRecorder.Instance.Record(Service, "plan", $"{id} in {delayMs / 1000} s{repeats}: {message}");
    }

    public static void ClearNotifications()
    {
        if (Pending.Count == 0)
            return;
        Plan.Instance.ById.Clear();
        PlatformRecorder.Instance.Record(Service, "clear");
    }

    /// <summary>One notification; all of them sound, vibrate and blink.</summary>
    public sealed record Planned(
        long DelayMs,
        long IntervalMs,
        string Title,
        string Message,
        Color BgColor,
        string BigIcon,
        string Channel
    );

    private sealed class Plan : Singletion<Plan>
    {
        public Dictionary<int, Planned> ById { get; } = [];
    }
}
