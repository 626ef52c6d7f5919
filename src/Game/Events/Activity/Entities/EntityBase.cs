using Game.Frame;
using Protocol;

namespace Game.Events.Activity;

/// <summary>
/// One run of an event: its times, in milliseconds of the server's clock, and the state that follows from them.
/// </summary>
public abstract partial class EntityBase
{
    // The state of which the listeners heard last.
    private State announced;
    private bool initialedFromServer;

    public delegate void OnStateChanged(State stateOld, State stateNew);

    public OnStateChanged? onStateChanged { get; set; }

    public abstract string ActivityType { get; }

    public abstract string ActivityId { get; }

    /// <summary>The key of this run in the event's own records.</summary>
    public abstract string StorageKey { get; }

    public abstract string UserData { get; }

    public abstract ulong StartTime { get; }

    public abstract ulong EndTime { get; }

    public abstract ulong RewardEndTime { get; }

    public abstract bool NaturalEnd { get; }

    public abstract bool ManualEnd { get; }

    public abstract ActivityMode Mode { get; }

    public abstract List<int>? OpenType { get; set; }

    public abstract List<int>? OpenTypeParam { get; set; }

    /// <summary>The state from which on the next event of a chain may start.</summary>
    public virtual State StartNextActivityState => State.Closed;

    /// <summary>What the run is at this moment.</summary>
    public State StateNow =>
        !HasTimes ? State.None
        : ManualEnd || NaturalEnd || RewardEndTime < Now ? State.Closed
        : !CheckCondition() ? State.None
        : Now < EndTime ? State.Open
        : State.InReward;

    protected static ulong Now => Utils.GetServerTime();

    /// <summary>Until then the run is neither open nor over.</summary>
    protected abstract bool HasTimes { get; }

    protected bool MayPlay => initialedFromServer && !NaturalEnd && !ManualEnd && IsForPlayer();

    public virtual void SetNaturalEnd(bool naturalEnd) { }

    /// <summary>Only an event that the game chose itself can be ended by it.</summary>
    public virtual void SetManualEnd(bool manualEnd) { }

    public virtual void InitFromServerData(ResActivity entry)
    {
        initialedFromServer = true;
        UpdateState();
    }

    /// <summary>
    /// Called in each frame. Notes the end of a run that is over, and tells the listeners when the state has changed.
    /// </summary>
    public void UpdateState()
    {
        var now = StateNow;
        if (now == State.Closed && !ManualEnd)
            SetNaturalEnd(true);
        var before = announced;
        if (now == before)
            return;
        announced = now;
        onStateChanged?.Invoke(before, now);
        EventDispatcher.Queue(EventEnum.OnActivityStateChanged, before, now, StartNextActivityState);
        EventDispatcher.Queue(new ActivityUpdateEvent());
    }

    /// <summary>Whether the run has begun, was not ended, and is meant for this player.</summary>
    public bool CheckCondition() => MayPlay && StartTime <= Now;

    /// <summary>
    /// Begins a millisecond after the start and holds until the very end, when <see cref="StateNow"/> has moved on.
    /// </summary>
    public virtual bool IsActivityOpened() => CheckCondition() && StartTime < Now && Now <= EndTime;

    public virtual bool IsActivityInReward() => CheckCondition() && EndTime < Now && Now <= RewardEndTime;

    public ulong GetActivityLeftTime() => EndTime - Math.Min(EndTime, Now);

    public ulong GetActivityRewardLeftTime() => RewardEndTime - Math.Min(RewardEndTime, Now);

    public override string ToString()
    {
        var mode = initialedFromServer ? $"{Mode}".Replace("Mode", "", StringComparison.Ordinal) : "null";
        return $"{Utils.ShortName(ActivityType)}({mode}) state:{StateNow}\n";
    }

    private bool IsForPlayer()
    {
        var proxy = Model.Instance.CustomProxy;
        if (proxy is null || OpenType is null || OpenTypeParam is null)
            return true;
        return proxy.CheckOpenType(Mode, ActivityType, OpenType, OpenTypeParam);
    }
}
