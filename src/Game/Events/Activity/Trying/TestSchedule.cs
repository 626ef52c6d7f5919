using System.Text.Json.Nodes;
using Engine;
using Protocol;

namespace Game.Events.Activity;

/// <summary>
/// Starts runs outside the calendar, for samples, tests and the developer menu. They need no server, and end at the next sign-in.
/// </summary>
public static class TestSchedule
{
    public const double UsualSeconds = 3 * TimeSpan.SecondsPerDay;

    /// <summary>Opens a new run now, whatever the player's level, with the text that the server would send.</summary>
    public static void Start(
        ModelBase model,
        double seconds = UsualSeconds,
        double rewardSeconds = TimeSpan.SecondsPerDay,
        string? config = null
    )
    {
        if (Model.Instance.CustomProxy is null)
        {
            Model.Instance.RegisterPlugged();
            Model.Instance.Prepare(new ProxyCustom());
        }
        Model.Instance.Register(model);
        var now = Utils.GetServerTime();
        var entry = new ResActivity
        {
            ActivityType = model.ActivityType,
            ActivityId = $"test-{Utils.ShortName(model.ActivityType)}-{now}",
            IsTest = true,
            Config = config ?? ConfigOf(model.ActivityType),
            // A run counts as open only after its start.
            StartTime = now - 1,
            EndTime = now + (ulong)(seconds * 1000),
            RewardEndTime = now + (ulong)((seconds + rewardSeconds) * 1000),
        };
        var run = Model.Instance.CustomProxy!.GetEntity(entry.ActivityMode, entry.ActivityType, entry.ActivityId, "");
        // Without conditions it opens at any level.
        run?.OpenType = [];
        Put(entry);
    }

    /// <summary>Moves the end of the current run, and its time for rewards with it.</summary>
    public static void EndIn(ModelBase model, double seconds)
    {
        var entry = Model.Instance.LastReply.Activities.FirstOrDefault(each => each.ActivityId == model.ActivityId)?.Clone()
            ?? throw new FormatException("That event is not running.");
        var end = Utils.GetServerTime() + (ulong)(seconds * 1000);
        entry.RewardEndTime = end + entry.RewardEndTime - entry.EndTime;
        entry.EndTime = end;
        Put(entry);
        model.EndWithSchedule();
    }

    /// <summary>The text for the runs of a type, which the server joins from the calendar's files.</summary>
    public static string ConfigOf(string activityType)
    {
        var entry = JsonNode
            .Parse(Resources.Load<string>("Configs/Events/activities")!)!
            .AsArray()
            .FirstOrDefault(each => (string?)each!["message"]!["activityType"] == activityType);
        var files = entry?["configFiles"]?.AsArray() ?? [];
        var sheets = files.Select(static name => Resources.Load<string>(Path.ChangeExtension((string)name!, null)));
        return SheetText.Join([.. sheets, entry?["config"]?.ToJsonString()]);
    }

    private static void Put(ResActivity entry) =>
        Model.Instance.ParseActivityServerData(
            new SGetResActivities
            {
                Activities =
                {
                    Model.Instance.LastReply.Activities.Where(each => each.ActivityType != entry.ActivityType),
                    entry,
                },
            }
        );
}
