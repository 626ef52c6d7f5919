using Game.Config.Activity;
using Game.Frame;
using Game.UI;
using Protocol;
using Sdk.Storage;

namespace Game.Events.Activity;

/// <summary>Keeps the runs of all events. Of each type only one runs at a time.</summary>
/// <param name="tables">Other tables than the shipped ones.</param>
public sealed partial class ProxyCustom(ActivityConfigManager? tables = null) : ProxyBase
{
    private readonly ActivityConfigManager tables = tables ?? ActivityConfigManager.Instance;
    private readonly Dictionary<string, Define> configDefinesById = [];
    private readonly Dictionary<string, EntityOperating> entityByIdOperating = [];
    private readonly EventListeners events = new();
    private Base baseConfig = new();

    private static StorageActivityCustom data => Configure.GetData().Custom;

    private static eCustomStatus Status
    {
        get => (eCustomStatus)data.Status;
        set => data.Status = (int)value;
    }

    public override void Init()
    {
        baseConfig = tables.BaseList.FirstOrDefault() ?? new();
        foreach (var define in tables.DefineList)
            configDefinesById.TryAdd(define.Id, define);
        InitChains();
        events.Add<State, State, State>(EventEnum.OnActivityStateChanged, OnActivityStateChanged);
    }

    public override void Dispose()
    {
        configDefinesById.Clear();
        entityByIdOperating.Clear();
        configByGroup.Clear();
        chosen.Clear();
        events.RemoveAll();
    }

    public override int GetFetchCd() => baseConfig.FetchCd;

    public override int GetAdvancedDays() => baseConfig.AdvanceDays;

    public override bool IsActivityValid(string activityType) =>
        activityType.Length > 0 && configDefinesById.ContainsKey(activityType);

    public bool CheckIsValid(ActivityMode mode, string activityType) =>
        mode == ActivityMode.CustomMode
        || configDefinesById.TryGetValue(activityType, out var define) && isValid(define.ValidType);

    public override bool CheckOpenType(ActivityMode mode, string activityType, List<int> openType, List<int> openTypeParam) =>
        CheckIsValid(mode, activityType) && UtilsCustom.CheckOpenType(openType, openTypeParam);

    public override EntityBase? GetEntity(ActivityMode mode, string activityType, string activityId, string userData)
    {
        if (!configDefinesById.TryGetValue(activityType, out var define))
            return null;
        if (mode == ActivityMode.CustomMode)
            return chosen.Find(run => run.UserData == userData && run.ActivityType == activityType);
        if (!entityByIdOperating.TryGetValue(activityId, out var run))
        {
            run = new EntityOperating { OpenType = define.OpenType, OpenTypeParam = define.OpenTypeParam };
            entityByIdOperating[activityId] = run;
        }
        return run;
    }

    public override void SaveMainActivity(
        string activityType,
        ActivityMode mode,
        string guid,
        ulong rewardEndTime,
        bool isTestActivity
    )
    {
        var main = data.MainActivity.GetOrAdd(activityType, static _ => new());
        main.Id = guid;
        main.Endtime = (long)rewardEndTime;
        main.ActivityMode = (int)mode;
        main.IsTest = isTestActivity;
    }

    public override void ResetMainActivity(string activityType, bool checkTest)
    {
        if (data.MainActivity.TryGetValue(activityType, out var main) && (main.IsTest || !checkTest))
            data.MainActivity.Remove(activityType);
    }

    public override bool CheckActivityIsMain(string activityType, ActivityMode mode, string guid, ulong startTime)
    {
        ForgetGoneTest(activityType);
        return CanBeMain(activityType, mode, guid, startTime);
    }

    /// <summary>When the server withdraws a run before its end, another run of its type can start at once.</summary>
    public override void ClearOutDateActivity(IList<ResActivity> activitys)
    {
        foreach (var (type, main) in data.MainActivity.ToArray())
            if (
                (long)Utils.GetServerTime() < main.Endtime
                && !activitys.Any(each => each.ActivityType == type && Model.GuidOf(each) == main.Id && !each.ManualEnd)
            )
                data.MainActivity.Remove(type);
    }

    public override List<DebugCfg> GetDebugCfg() =>
        [
            new("Show beginner status", static (_, _) => CommonUtils.Tell($"status:{Status}")),
            new("Switch beginner status", (_, _) => SwitchStatus()),
            new("Reset chosen events", (_, _) =>
            {
                data.Clear();
                Dispose();
                Init();
                Model.Instance.RequestActivityInfosFromServer();
            }) { ClosesMenu = true },
            new("Reset all events", static (_, _) => Reload(Configure.GetData().Clear)) { ClosesMenu = true },
            new("Start an event chain\nchain (1)", (chain, _) => StartChain(DebugCfg.Number(chain, 1))) { ClosesMenu = true },
            new("Show event chains", (_, _) => CommonUtils.Tell(ListChains())),
            new("Show main events", static (_, _) =>
                CommonUtils.Tell(
                    string.Concat(
                        data.MainActivity.Select(static main =>
                            $"{main.Key}  {main.Value.Id} {main.Value.ActivityMode}  IsTest:{main.Value.IsTest}\r\n"
                        )
                    )
                )
            ),
            new("Clear main events", static (_, _) => Reload(data.MainActivity.Clear)) { ClosesMenu = true },
        ];

    // Both enumerations have the same numbers. A text that names neither group of players admits all.
    private static bool isValid(string validType) =>
        !Enum.TryParse(validType, out eCustomValidType who) || who == eCustomValidType.Default || (int)who == (int)Status;

    private void ForgetGoneTest(string activityType)
    {
        if (!Model.Instance.CheckHasTestActivity(activityType))
            ResetMainActivity(activityType, checkTest: true);
    }

    private bool CanBeMain(string activityType, ActivityMode mode, string guid, ulong startTime)
    {
        if (!CheckIsValid(mode, activityType))
            return false;
        if (!data.MainActivity.TryGetValue(activityType, out var main) || main.Id == guid)
            return true;
        // An event that the game chooses itself keeps a distance from one of the calendar.
        var restHours =
            mode == ActivityMode.CustomMode && main.ActivityMode == (int)ActivityMode.OperatingMode ? baseConfig.OpenCd : 0;
        return (long)startTime >= main.Endtime + restHours * TimeSpan.MillisecondsPerHour;
    }

    private string ListChains()
    {
        var text = "";
        foreach (var chain in chosen.GroupBy(static run => run.Row.GroupId))
        {
            var runs = chain.Select(static run => $"ActivityID:{run.UserData} State:{run.StateNow} ");
            text += $"ChainID:{chain.Key}  {string.Concat(runs)}\r\n";
        }
        return text;
    }

    private static void Reload(Action clear)
    {
        Model.Instance.Dispose();
        clear();
        Configure.ReloadGame();
    }

    private void SwitchStatus()
    {
        var before = Status;
        Status = before == eCustomStatus.Novice ? eCustomStatus.NonNovice : eCustomStatus.Novice;
        UpdateStatus();
        if (Status == before)
            CommonUtils.Tell($"the status cannot be changed, status:{Status}");
        else
            CommonUtils.Tell($"status:{Status}", Configure.ReloadGame);
    }
}
