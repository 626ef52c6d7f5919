using Engine;
using Game.Frame;
using Protocol;

namespace Game.Events.Activity;

// How a schedule is applied.
public sealed partial class Model
{
    // By type: what its model was given last, and the test run if there is one.
    private readonly Dictionary<string, CheckData> applied = [];
    private readonly Dictionary<string, string> testRuns = [];
    private readonly HashSet<string> refused = [];

    internal SGetResActivities LastReply { get; private set; } = new();

    /// <summary>The key that tells one run of a type from the others.</summary>
    public static string GuidOf(ResActivity entry) =>
        entry.ActivityMode == ActivityMode.CustomMode ? entry.UserData : entry.ActivityId;

    public bool CheckHasTestActivity(string activityType) => testRuns.ContainsKey(activityType);

    public bool CheckActivityIsTest(string activityType, string guid) => testRuns.GetValueOrDefault(activityType) == guid;

    public void ParseActivityServerData(SGetResActivities reply)
    {
        LastReply = reply;
        testRuns.Clear();
        CustomProxy?.ClearOutDateActivity(reply.Activities);
        var entries = reply.Activities.Where(IsUsable).ToList();
        entries.FindAll(static entry => entry.IsTest).ForEach(GiveTypeToTest);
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
                applied.Remove(entry.ActivityType);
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
        {
            Log.Info($"activity:{entry.ActivityType} not registered.");
            return false;
        }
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

    private void GiveTypeToTest(ResActivity entry)
    {
        testRuns[entry.ActivityType] = GuidOf(entry);
        var rewardEnd = EntityOf(entry) is EntityCustom chosen ? chosen.RewardEndTime : entry.RewardEndTime;
        CustomProxy?.SaveMainActivity(entry.ActivityType, entry.ActivityMode, GuidOf(entry), rewardEnd, isTestActivity: true);
    }

    private void Apply(ResActivity entry, ulong now)
    {
        var type = entry.ActivityType;
        var guid = GuidOf(entry);
        var model = activities[type];
        var run = EntityOf(entry);
        if (entry.ActivityMode == ActivityMode.OperatingMode && now < entry.StartTime)
            return;
        // Only the game knows when a run began that it chose itself. One that has not begun yet would begin now.
        if (run is EntityCustom && entry.StartTime == 0)
            entry.StartTime = run.StartTime;
        var startTime = entry.StartTime > 0 ? entry.StartTime : now;
        if (CustomProxy is { } proxy && !proxy.CheckActivityIsMain(type, entry.ActivityMode, guid, startTime))
            return;
        if (applied.GetValueOrDefault(type) == new CheckData(entry, run))
            return;

        // First the files, because a model may ask for them while it prepares.
        FetchFiles(entry, model);
        model.InitFromServerData(entry);
        // Only now, because the run may have opened by what its model has just been told.
        applied[type] = new CheckData(entry, run);
        if (applied[type].IsOpen)
            CustomProxy!.SaveMainActivity(type, entry.ActivityMode, guid, run!.RewardEndTime, CheckActivityIsTest(type, guid));
    }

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
