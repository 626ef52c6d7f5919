using Game.Config.Activity;
using Protocol;
using Sdk.Storage;

namespace Game.Events.Activity;

/// <summary>A run that the game chose itself. It begins when it is first open, and its times are kept in the save.</summary>
public sealed class EntityCustom : EntityBase
{
    private readonly Define define;
    private readonly Entity config;
    private readonly StorageActivityCustomItem data;

    public EntityCustom(Define define, Entity config, StorageActivityCustomItem data)
    {
        this.define = define;
        this.config = config;
        this.data = data;
        UpdateState();
    }

    public override string ActivityType => data.ActivityType;

    public override string ActivityId => data.ActivityId;

    public override string StorageKey => "Activity_" + UserData;

    public override string UserData => data.UserData;

    public override ulong StartTime => data.StartTime;

    public override ulong EndTime => StartTime + (ulong)config.Duration * 1000;

    public override ulong RewardEndTime => ManualEnd ? data.ManualEndTime : EndTime + (ulong)config.DurationReward * 1000;

    public override bool NaturalEnd => data.NaturalEnd;

    public override bool ManualEnd => data.ManualEnd;

    public override ActivityMode Mode => ActivityMode.CustomMode;

    public override List<int>? OpenType
    {
        get => field ?? define.OpenTypeCustom;
        set;
    }

    public override List<int>? OpenTypeParam
    {
        get => define.OpenTypeParamCustom;
        // The numbers of a run that the game chose always come from the table.
        set { }
    }

    public override State StartNextActivityState =>
        Enum.TryParse(config.StartNextActivityState, out State named) ? named : State.Closed;

    public override void InitFromServerData(ResActivity entry)
    {
        data.ActivityId = entry.ActivityId;
        base.InitFromServerData(entry);
    }

    public override void UpdateState()
    {
        if (string.IsNullOrEmpty(ActivityId) || StartTime == 0)
            state = State.None;
        else
            base.UpdateState();
    }

    /// <summary>
    /// The run begins when this is first asked while she may play it, so that she has all of its time. The calendar and the button at
    /// home ask all along, so it makes no difference who else does.
    /// </summary>
    public override bool IsActivityOpened()
    {
        if (StartTime == 0 && CheckCondition())
            Begin();
        return CheckCondition() && Now < EndTime;
    }

    // Before the run begins its start is 0, and its end would lie in 1970.
    public override bool IsActivityInReward() => StartTime != 0 && base.IsActivityInReward();

    public override void SetNaturalEnd(bool naturalEnd)
    {
        if (naturalEnd == data.NaturalEnd)
            return;
        data.NaturalEnd = naturalEnd;
        data.NaturalEndTime = naturalEnd ? RewardEndTime : 0;
        UpdateState();
    }

    public override void SetManualEnd(bool manualEnd)
    {
        if (manualEnd == data.ManualEnd)
            return;
        data.ManualEnd = manualEnd;
        data.ManualEndTime = manualEnd ? Now : 0;
        OwnType();
        UpdateState();
    }

    // The run takes its type at once. Otherwise a run of the calendar would take it at the next start.
    private void Begin()
    {
        data.StartTime = Now;
        OwnType();
    }

    private void OwnType() =>
        Model.Instance.CustomProxy?.SaveMainActivity(ActivityType, Mode, UserData, RewardEndTime, isTestActivity: false);
}
