using Engine;
using Game.Config;
using Game.Frame;
using Game.Rooms;
using Game.Wallet;
using Protocol;

namespace Game.Events.Activity;

/// <summary>
/// The common part of all events. Times are milliseconds of the server's clock; while no run is known, all values are false, 0 or
/// empty.
/// </summary>
public abstract partial class ModelBase : Component, IEntity, IRankedActivity
{
    private readonly HashSet<string> reportedIcons = [];
    private bool initialed;

    public abstract string ActivityType { get; }

    /// <summary>What tells it apart from other events of its class: see <see cref="Model.Of{T}"/>.</summary>
    public object? Row { get; internal set; }

    public EntityBase? Entity { get; private set; }

    /// <summary>The share of its files that has arrived.</summary>
    public float Progress { get; private set; }

    public string ActivityId => Entity?.ActivityId ?? "";

    public string StorageKey => Entity?.StorageKey ?? "";

    public ulong StartTime => Entity?.StartTime ?? 0;

    public ulong EndTime => Entity?.EndTime ?? 0;

    public ulong RewardEndTime => Entity?.RewardEndTime ?? 0;

    public State StateNow => Entity?.StateNow ?? State.None;

    public bool IsActivityInitialized() => Entity is not null;

    /// <summary>Prepares the model; true the first time after each sign-in.</summary>
    public virtual bool Init()
    {
        var isFirst = !initialed;
        initialed = true;
        return isFirst;
    }

    /// <summary>Called before each sign-in: drops everything that was kept of the run or of the save.</summary>
    public virtual void Dispose()
    {
        Entity?.onStateChanged -= OnActivityStateUpdate;
        Entity = null;
        initialed = false;
        Progress = 0;
    }

    /// <inheritdoc/>
    public abstract string? FaultIn(string configJson);

    /// <summary>
    /// Called when a run begins or has changed. Its text has passed <see cref="FaultIn"/>; the player may still be below its
    /// level.
    /// </summary>
    public virtual void InitFromServerData(ResActivity entry)
    {
        var proxy = Model.Instance.CustomProxy;
        // Only the proxy knows the runs that the game chose itself.
        if (proxy is null && entry.ActivityMode != ActivityMode.OperatingMode)
            return;
        var run = proxy is null
            ? new EntityOperating()
            : proxy.GetEntity(entry.ActivityMode, entry.ActivityType, entry.ActivityId, entry.UserData);
        // Of a run that it knows, the model also hears what the new entry changes.
        var isKnown = run == Entity;
        if (!isKnown)
            Entity?.onStateChanged -= OnActivityStateUpdate;
        Entity = run;
        Entity?.InitFromServerData(entry);
        if (!isKnown)
            Entity?.onStateChanged += OnActivityStateUpdate;
        // Before the event reads its run, because its race counts from the start.
        Entity?.IsActivityOpened();
        ReadRun(entry);
    }

    /// <summary>Reads the part of the run that only this event has: its tables, and its record of this run.</summary>
    protected virtual void ReadRun(ResActivity entry) { }

    /// <summary>For the developer menu: an event in which each player has her own time ends it when the run does.</summary>
    public virtual void EndWithSchedule() { }

    public void UpdateState() => Entity?.UpdateState();

    /// <summary>
    /// It runs, and her level is high enough. Time that is the player's own begins with the first yes. Whoever shows something of it
    /// asks <see cref="IsActivityOpenedWithRes"/>, because its files may still be on their way.
    /// </summary>
    public virtual bool IsActivityOpened() => Entity?.IsActivityOpened() ?? false;

    /// <summary>The event is over, but its rewards can still be fetched.</summary>
    public virtual bool IsActivityInReward() => Entity?.IsActivityInReward() ?? false;

    /// <summary>Open, or in its time of rewards: its button is on the home bar.</summary>
    public virtual bool IsActivityActive() => IsActivityOpened() || IsActivityInReward();

    public virtual bool IsActivityOpenedWithRes() => IsActivityOpened() && IsActivityResAllDownloaded();

    public virtual bool IsActivityInRewardWithRes() => IsActivityInReward() && IsActivityResAllDownloaded();

    public virtual bool IsActivityActiveWithRes() => IsActivityOpenedWithRes() || IsActivityInRewardWithRes();

    /// <summary>Seconds to the end, as a <see cref="UI.Countdown"/> takes them; below 0 after it.</summary>
    public long GetSurplusCDTime() => ((long)EndTime - (long)Utils.GetServerTime()) / 1000;

    /// <summary>Milliseconds to the end, as <see cref="UI.CommonUtils.FormatLongToTimeStr"/> takes them; 0 after it.</summary>
    public ulong GetActivityLeftTime() => Entity?.GetActivityLeftTime() ?? 0;

    /// <summary>Milliseconds in which its rewards can still be fetched.</summary>
    public ulong GetActivityRewardLeftTime() => Entity?.GetActivityRewardLeftTime() ?? 0;

    public virtual IReadOnlyList<LevelResVisiter.FileInfo> GetOtherResFiles() => [];

    public virtual float GetDownloadProgress() => Entity is null ? 0 : Progress;

    public virtual bool IsActivityResAllDownloaded() => Entity is not null && Model.Instance.IsActivityDownloadAllRes(ActivityId);

    public virtual void Prepare2Download(bool isDownloadingStarter) { }

    public virtual void OnDownloadVersionFileFailed() { }

    public virtual void OnDownloadResFailed() { }

    public virtual void OnDownloadFinished() => EventDispatcher.Queue(new ActivityUpdateEvent());

    public virtual void OnDownloading(float rate) => Progress = rate;

    /// <summary>Tells the statistics that an icon of this event is on the home bar: once in a run of the game.</summary>
    public void ReportIconOnce(string icon)
    {
        if (reportedIcons.Add(icon))
            ReportIcon(icon);
    }

    protected virtual void ReportIcon(string icon) =>
        SolitaireBIManager.Instance.SendGameEvent("GameEventIconShow", extras: ("icon_name", icon));

    public override string ToString() => Entity?.ToString() ?? "";

    /// <summary>
    /// For <see cref="FaultIn(string)"/>: reads the text into new tables, and lets <paramref name="judge"/> check them.
    /// </summary>
    protected static string? FaultIn<TFile>(string configJson, Func<TFile, string?> judge)
        where TFile : ConfigManager, new()
    {
        var tables = new TFile();
        return tables.Read(configJson) ?? judge(tables);
    }

    protected virtual void OnActivityStateUpdate(State stateOld, State stateNew) { }

    protected override void Update(float dt)
    {
        // At home its button comes as soon as it is open.
        if (SceneFsm.mInstance is { IsAtHome: true })
            IsActivityOpened();
        UpdateState();
    }
}

/// <summary>
/// An event that exists once. Events that are alike share a class below <see cref="ModelBase"/> and are reached through <see
/// cref="Model.Of{T}"/>.
/// </summary>
public abstract class ModelBase<T> : ModelBase
    where T : ModelBase<T>, new()
{
    public static T Instance => Model.Of<T>();
}
