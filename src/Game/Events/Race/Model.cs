using System.Collections;
using Engine;
using Game.Config.Race;
using Game.Frame;
using Sdk.Storage;

namespace Game.Events.Race;

/// <summary>
/// The race of one run of an event: the player and her simulated rivals, ranked by score. Times are milliseconds of the server's
/// clock.
/// </summary>
public sealed partial class Model
{
    private Routine? updateTimer;
    private long? tempTime;
    private StorageRank? startedOn;

    /// <summary>Starts the rivals at once when the event is running.</summary>
    public Model(
        string resPath,
        RankConfigManager config,
        GetRankStorage cRankStorage,
        GetActivityInfo? cb,
        OnRankUpdate? oru = null
    )
    {
        Path = resPath;
        Config = config;
        Storage = cRankStorage;
        getActivityInfo = cb;
        onRankUpdate = oru;
        RankBase = config.RankBaseList.FirstOrDefault();
        StartAI();
    }

    public delegate StorageRank GetRankStorage();

    public delegate ActivityInfo? GetActivityInfo();

    public delegate int GetItemReason(string reason);

    public delegate void OnRankUpdate();

    public enum AIState
    {
        None = 0,
        Running = 1,
        Stop = 2,
    }

    /// <summary>The owner's folder of windows, as "EventSlot/".</summary>
    public string Path { get; }

    public RankConfigManager Config { get; }

    public GetRankStorage Storage { get; }

    public GetActivityInfo? getActivityInfo { get; set; }

    public OnRankUpdate? onRankUpdate { get; set; }

    public AIState CurrentAIState { get; private set; }

    public AISystem AISystem { get; private set; } = new();

    public long LastRefreshTime { get; private set; }

    /// <summary>A random number of the run, so that the rivals play differently each time.</summary>
    internal ulong Luck { get; private set; }

    internal bool IsRaceOn => AISystem.AIDebug || IsActivityActive();

    private ActivityInfo? Info => getActivityInfo?.Invoke();

    public static long GetTimeDiff(long t1, long t2) => Math.Max(t1 - t2, 0);

    public static long HourToMilliSeconds(int hour) => hour * TimeSpan.MillisecondsPerHour;

    public long GetCurrentTime() => (long)Activity.Utils.GetServerTime();

    public bool IsActivityOpen() => Info is { opened: true };

    public bool IsActivityActive() => Info is { opened: true } or { inReward: true };

    public long GetActivityLeftTime() => Info?.leftTime ?? 0;

    /// <summary>
    /// Sets the rivals' clock to a fixed time, or back to the real one. While it is fixed, nothing of the rivals is saved.
    /// </summary>
    public void SetAICurrentTime(bool usetemp, long time) => tempTime = usetemp ? time : null;

    /// <summary>The rivals' clock, which stops at the race's end.</summary>
    public long GetAICurrentTime()
    {
        if (tempTime is { } time)
            return time;
        var now = GetCurrentTime();
        return Info is { openTime: not 0 } info ? Math.Min(now, info.openTime + info.aliveTime) : now;
    }

    /// <summary>Draws the rivals, or takes the saved ones and lets them play for the time in which the game was closed.</summary>
    public void StartAI()
    {
        if (CurrentAIState == AIState.Running || Info is not { } info || !(info.opened || info.inReward))
            return;
        var saved = Storage();
        startedOn = saved;
        var isResumed = saved.RunTimeAIList.Count > 0;
        saved.Recall(info.LastRankData, info.activityId);
        var lineUp = GetAIPutByID(CheckAIPut());
        AISystem.ReleaseBehaviors();
        AISystem = CreateAISystem(isResumed ? KindsOfSaved(lineUp) : lineUp, OnAIPropertyChanged);
        Luck = (ulong)info.openTime;
        if (!isResumed)
            NameRivals();
        PlayerProoerty.MyRank = AISystem.AIProperties.Count + 1;
        RecoverStorageAIData();
        CurrentAIState = AIState.Running;
        if (isResumed)
            Refresh();
        else
            ReSortRank();
        if (info.opened && RankBase is { RefreshTime: > 0 } settings)
            updateTimer = CoroutineManager.Instance.StartCoroutine(Tick(settings.RefreshTime));
    }

    public void StopAI()
    {
        updateTimer?.Stop();
        CurrentAIState = AIState.Stop;
    }

    /// <summary>Call it before dropping this race: afterwards it writes nothing to the save.</summary>
    public void Release()
    {
        StopAI();
        AISystem.ReleaseBehaviors();
        getActivityInfo = null;
        onRankUpdate = null;
    }

    /// <summary>Lets the rivals play up to now, or up to the race's end, after which they stop.</summary>
    public void UpdateAI()
    {
        if (CurrentAIState != AIState.Running)
            return;
        if (Storage() != startedOn)
        {
            // Another save was loaded, which has its own rivals with the same ids.
            StopAI();
            StartAI();
        }
        Refresh();
        if (!IsActivityOpen())
            StopAI();
    }

    public AISystem CreateAISystem(IEnumerable<int> behaviorid, Action<AIRuntimeProperty>? onRuntimePropertyChange)
    {
        var system = new AISystem();
        system.Initialize();
        system.CreateAIBehavior(this, behaviorid, onRuntimePropertyChange);
        return system;
    }

    /// <summary>
    /// The player's place at that time if she scores no more. The rivals play up to it in copies. Afterwards a time fixed by
    /// <see cref="SetAICurrentTime"/> holds no longer.
    /// </summary>
    public int Project(long endTime)
    {
        if (!IsRaceOn)
            return PlayerProoerty.MyRank;
        var place = 1 + AISystem.AiBehaviors.Count(rival => IsAhead(rival.Forecast(endTime), PlayerProoerty));
        if (tempTime is not null)
        {
            // What the rivals have played in that time was never saved, and is taken back.
            ReadRivals();
            tempTime = null;
            ReSortRank();
        }
        return place;
    }

    private IEnumerator Tick(int minutes)
    {
        while (true)
        {
            yield return Wait.Seconds(minutes * 60);
            UpdateAI();
        }
    }

    private IEnumerable<int> KindsOfSaved(List<int> lineUp) =>
        SavedRivals.Select(
            (rival, index) => GetAIDataByID(rival.ConfigID)?.Id ?? lineUp.ElementAtOrDefault(index % Math.Max(lineUp.Count, 1))
        );

    private void Refresh()
    {
        LastRefreshTime = GetCurrentTime();
        AISystem.UpdateAI();
    }

    /// <summary>
    /// What an event says of itself to its race. <c>guid</c>, <c>canBuyLevel</c>, <c>tokenItemId</c>, <c>biActivityType</c> and
    /// <c>GetItemChangeType</c> are for other windows that may show the race; the game itself does not read them.
    /// </summary>
    public sealed record ActivityInfo
    {
        public string guid { get; init; } = "";

        public string activityId { get; init; } = "";

        public bool opened { get; init; }

        public bool inReward { get; init; }

        /// <summary>Milliseconds left in the open phase, or after it in the time for rewards.</summary>
        public long leftTime { get; init; }

        /// <summary>The race's start; 0 when there is none.</summary>
        public long openTime { get; init; }

        /// <summary>The race's length.</summary>
        public long aliveTime { get; init; }

        public bool canBuyLevel { get; init; } = true;

        public int tokenItemId { get; init; }

        public string biActivityType { get; init; } = "";

        /// <summary>The player's finished races, by 1, 2, …</summary>
        public StorageDictionary<int, StorageCookingRank>? LastRankData { get; init; }

        public GetItemReason? GetItemChangeType { get; init; }

        /// <summary>For a race that lasts as long as its event; the owner adds its own with <c>with</c>.</summary>
        public static ActivityInfo Of(Activity.ModelBase model) =>
            !model.IsActivityActive()
                ? new() { canBuyLevel = false }
                : new()
                {
                    activityId = model.ActivityId,
                    opened = model.IsActivityOpened(),
                    inReward = model.IsActivityInReward(),
                    canBuyLevel = false,
                    leftTime = (long)(model.IsActivityOpened() ? model.GetActivityLeftTime() : model.GetActivityRewardLeftTime()),
                    openTime = (long)model.StartTime,
                    aliveTime = (long)(model.EndTime - model.StartTime),
                };
    }
}
