using Engine;
using Game.Frame;
using Protocol;

namespace Game.Events.Activity;

// How a schedule is applied.
public sealed partial class Model
{
    private readonly Dictionary<string, CheckData> checks = [];
    private readonly Dictionary<string, ResActivity> testActivityDic = [];
    private readonly HashSet<string> refused = [];

    internal SGetResActivities LastReply { get; private set; } = new();

    /// <summary>The key that tells one run of a type from the others.</summary>
    public static string GuidOf(ResActivity entry) =>
        entry.ActivityMode == ActivityMode.CustomMode ? entry.UserData : entry.ActivityId;

    public bool CheckHasTestActivity(string activityType) => testActivityDic.ContainsKey(activityType);

    public bool CheckActivityIsTest(string activityType, string guid) =>
        testActivityDic.TryGetValue(activityType, out var entry) && GuidOf(entry) == guid;

    public void ParseActivityServerData(SGetResActivities reply)
    {
        LastReply = reply;
        testActivityDic.Clear();
        CustomProxy?.ClearOutDateActivity(reply.Activities);
        var entries = reply.Activities.Where(IsUsable).ToList();
        entries.ForEach(Note);
        var now = Utils.GetServerTime();
        foreach (var entry in entries)
        {
            try
            {
                Apply(entry, now);
            }
            catch (Exception error)
            {
                Log.Error($"Event {entry.ActivityId}", error);
                activities[entry.ActivityType].Dispose();
                checks.Remove(entry.ActivityType);
            }
        }
        TryPullActivityRes();
        EventDispatcher.Queue(new ActivityUpdateEvent());
    }

    private EntityBase? EntityOf(ResActivity entry) =>
        CustomProxy?.GetEntity(entry.ActivityMode, entry.ActivityType, entry.ActivityId, entry.UserData);

    // An entry that cannot be played is logged once and then ignored.
    private bool IsUsable(ResActivity entry)
    {
        if (!activities.TryGetValue(entry.ActivityType, out var model))
            return false;
        var fault = FaultIn(entry) ?? FaultIn(model, entry.Config);
        if (fault is null)
            return CustomProxy is null ? entry.ActivityMode == ActivityMode.OperatingMode : EntityOf(entry) is not null;
        if (refused.Add(entry.ActivityType + entry.ActivityId))
            Utils.E($"{Utils.ShortName(entry.ActivityType)} {entry.ActivityId} stays closed: {fault}");
        return false;
    }

    private static string? FaultIn(ResActivity entry)
    {
        if (entry.ActivityId.Length == 0)
            return "it has no id";
        if (!Enum.IsDefined(entry.ActivityMode))
            return "its mode is unknown";
        if (entry.ActivityMode == ActivityMode.OperatingMode && !HasSoundTimes(entry))
            return "its times are out of order";
        var wrong = entry.ResourcePath.FirstOrDefault(static name => BundleOf(name) is null);
        return wrong is null ? null : $"'{wrong}' is no name of a file";
    }

    // A text that throws while it is read must not stop the other events.
    private static string? FaultIn(IEntity model, string config)
    {
        try
        {
            return model.FaultIn(config);
        }
        catch (Exception error)
        {
            return error.Message;
        }
    }

    private static bool HasSoundTimes(ResActivity entry) =>
        entry.StartTime < entry.EndTime
        && entry.EndTime <= entry.RewardEndTime
        && entry.RewardEndTime <= (ulong)DateTimeOffset.MaxValue.ToUnixTimeMilliseconds();

    // Adds what the server does not know of a run that the game chose itself. A test run becomes the main one of its type.
    private void Note(ResActivity entry)
    {
        var chosen = entry.ActivityMode == ActivityMode.CustomMode ? EntityOf(entry) : null;
        if (chosen is not null && entry.StartTime == 0)
            entry.StartTime = chosen.StartTime;
        if (!entry.IsTest)
            return;
        testActivityDic[entry.ActivityType] = entry;
        CustomProxy?.SaveMainActivity(
            entry.ActivityType,
            entry.ActivityMode,
            GuidOf(entry),
            chosen?.RewardEndTime ?? entry.RewardEndTime,
            isTestActivity: true
        );
    }

    private void Apply(ResActivity entry, ulong now)
    {
        var type = entry.ActivityType;
        var guid = GuidOf(entry);
        var model = activities[type];
        var run = EntityOf(entry);
        if (entry.ActivityMode == ActivityMode.OperatingMode && now < entry.StartTime)
            return;
        // A run that the game chose itself has no start until it begins.
        var startTime = entry.StartTime > 0 ? entry.StartTime : now;
        if (CustomProxy is { } proxy && !proxy.CheckActivityIsMain(type, entry.ActivityMode, guid, startTime))
            return;
        if (checks.GetValueOrDefault(type) == AsApplied(entry, run))
            return;

        // First the files, because a model may ask for them while it prepares.
        FetchFiles(entry, model);
        model.InitFromServerData(entry);
        // Only now, because the run may have opened by what its model has just been told.
        var applied = AsApplied(entry, run);
        checks[type] = applied;
        if (applied.IsOpen)
            CustomProxy!.SaveMainActivity(type, entry.ActivityMode, guid, run!.RewardEndTime, CheckActivityIsTest(type, guid));
    }

    private static CheckData AsApplied(ResActivity entry, EntityBase? run) =>
        new(
            run,
            entry.ActivityId,
            entry.UserData,
            entry.StartTime,
            entry.EndTime,
            entry.RewardEndTime,
            entry.ManualEnd,
            run?.IsActivityOpened() ?? false
        );

    private void FetchFiles(ResActivity entry, IEntity model)
    {
        if (entry.ManualEnd)
            RemoveDownloadRes(entry.ActivityId);
        else
            AddDownloadRes(
                entry.ActivityId,
                new ActivityDownInfo(entry.ActivityId, [.. entry.ResourcePath], model.GetOtherResFiles, model)
            );
    }
}
