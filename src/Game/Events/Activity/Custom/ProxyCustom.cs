using Engine;
using Game.Config.Activity;
using Game.Unlocks;
using Protocol;
using Sdk.Storage;

namespace Game.Events.Activity;

/// <summary>
/// Keeps the runs of all events, and says which of them may open: one that is meant for this player, while no other run of its
/// type is open.
/// </summary>
public sealed partial class ProxyCustom : ProxyBase
{
    private readonly ActivityConfigManager tables;
    private readonly Dictionary<string, EntityOperating> calendarRuns = [];
    private readonly Chains chains;

    /// <param name="tables">Other tables than the shipped ones.</param>
    public ProxyCustom(ActivityConfigManager? tables = null)
    {
        this.tables = tables ?? ActivityConfigManager.Instance;
        chains = new(this.tables, this);
    }

    // The main run of each type, also after its end.
    private static StorageDictionary<string, StorageActivityMain> mains => Configure.GetData().Custom.MainActivity;

    public override void Init() => chains.Init();

    public override void Dispose()
    {
        calendarRuns.Clear();
        chains.Dispose();
    }

    public override void Update() => chains.Update();

    public override int GetFetchCd() => tables.Base.FetchCd;

    public override int GetAdvancedDays() => tables.Base.AdvanceDays;

    public override bool IsActivityValid(string activityType) =>
        activityType.Length > 0 && tables.DefineOf(activityType) is not null;

    /// <summary>Whether the event is for this player. Of a run that the game chose itself, its chain has made sure.</summary>
    public bool CheckIsValid(ActivityMode mode, string activityType) =>
        mode == ActivityMode.CustomMode || tables.DefineOf(activityType) is { } define && Chains.IsForPlayer(define.ValidType);

    public override bool CheckOpenType(ActivityMode mode, string activityType, List<int> openType, List<int> openTypeParam) =>
        CheckIsValid(mode, activityType) && UtilsCustom.CheckOpenType(openType, openTypeParam);

    public override EntityBase? GetEntity(ActivityMode mode, string activityType, string activityId, string userData)
    {
        if (tables.DefineOf(activityType) is not { } define)
            return null;
        if (mode == ActivityMode.CustomMode)
            return chains.Runs.FirstOrDefault(run => run.UserData == userData && run.ActivityType == activityType);
        if (!calendarRuns.TryGetValue(activityId, out var run))
        {
            run = new EntityOperating { OpenType = define.OpenType, OpenTypeParam = define.OpenTypeParam };
            calendarRuns[activityId] = run;
        }
        return run;
    }

    public override Dictionary<string, string> GetActivityCustom()
    {
        chains.ChooseAndAskServer();
        var chosen = new Dictionary<string, string>();
        foreach (var run in chains.Runs.Where(static run => run.StateNow != State.Closed))
            if (!chosen.TryAdd(run.ActivityType, run.UserData))
                Log.Info($"custom({run.ActivityType}) repeated.");
        return chosen;
    }

    public override bool CheckActivityIsMain(string activityType, ActivityMode mode, string guid, ulong startTime)
    {
        // A test run that is gone gives its type back.
        if (!Model.Instance.CheckHasTestActivity(activityType))
            ResetMainActivity(activityType, checkTest: true);
        if (!CheckIsValid(mode, activityType))
            return false;
        if (!mains.TryGetValue(activityType, out var main) || main.Id == guid)
            return true;
        // An event that the game chooses itself keeps a distance from one of the calendar.
        var keepsDistance = mode == ActivityMode.CustomMode && main.ActivityMode == (int)ActivityMode.OperatingMode;
        var restHours = keepsDistance ? tables.Base.OpenCd : 0;
        return (long)startTime >= main.Endtime + restHours * TimeSpan.MillisecondsPerHour;
    }

    public override void SaveMainActivity(
        string activityType,
        ActivityMode mode,
        string guid,
        ulong rewardEndTime,
        bool isTestActivity
    )
    {
        var main = mains.GetOrAdd(activityType, static _ => new());
        main.Id = guid;
        main.Endtime = (long)rewardEndTime;
        main.ActivityMode = (int)mode;
        main.IsTest = isTestActivity;
    }

    public override void ResetMainActivity(string activityType, bool checkTest)
    {
        if (mains.TryGetValue(activityType, out var main) && (main.IsTest || !checkTest))
            mains.Remove(activityType);
    }

    /// <summary>When the server withdraws a run before its end, another run of its type can start at once.</summary>
    public override void ClearOutDateActivity(IList<ResActivity> activitys)
    {
        foreach (var (type, main) in mains.ToArray())
            if (
                (long)Utils.GetServerTime() < main.Endtime
                && !activitys.Any(each => each.ActivityType == type && Model.GuidOf(each) == main.Id && !each.ManualEnd)
            )
                mains.Remove(type);
    }
}
