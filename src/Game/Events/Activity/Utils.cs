using System.Globalization;
using Engine;
using Sdk.Network;

namespace Game.Events.Activity;

/// <summary>The clock of all events, and small helpers around it.</summary>
public static partial class Utils
{
    /// <summary>Milliseconds since 1970.</summary>
    public static ulong GetServerTime() => APIManager.Instance.GetServerTime();

    /// <summary>The number of the day, in UTC.</summary>
    public static ulong GetDayByMillisecond(ulong ms) => ms / TimeSpan.MillisecondsPerDay;

    /// <summary>
    /// True while less than the given seconds have passed since a kept moment, also when the clock was set back behind it: the
    /// events that she knows go on.
    /// </summary>
    public static bool IsLocalConfigValid(string? savedSecondsText, int cdSeconds) =>
        long.TryParse(savedSecondsText, CultureInfo.InvariantCulture, out var saved)
        && Sdk.Core.Utils.GetTimeStampSeconds() < saved + cdSeconds;

    public static void AddAllKVPFrom(IDictionary<string, string> dest, IReadOnlyDictionary<string, string> source)
    {
        foreach (var (key, value) in source)
            dest[key] = value;
    }

    /// <summary>
    /// The key of a run in the event's own records, also long after its end: the server's id, or the game's own for a run that
    /// the game chose.
    /// </summary>
    public static string StorageKeyOf(string activityId) =>
        "Activity_" + (Configure.GetData().Custom.CustomList.Find(run => run.ActivityId == activityId)?.UserData ?? activityId);

    public static string ShortName(string activityType) => activityType.Replace("OPS_EVENT_TYPE_", "", StringComparison.Ordinal);

    public static void L(string text) => Log.Info("Events: " + text);

    public static void E(string text) => Log.Warning("Events: " + text);
}
