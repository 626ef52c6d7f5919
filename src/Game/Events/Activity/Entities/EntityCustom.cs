using Game.Config.Activity;
using Protocol;
using Sdk.Storage;

namespace Game.Events.Activity;

/// <summary>A run that the game chose itself, as the save keeps it.</summary>
public sealed class EntityCustom(Define define, Entity row, StorageActivityCustomItem data) : EntityBase
{
    /// <summary>Its place in a chain.</summary>
    public Entity Row => row;

    public override string ActivityType => data.ActivityType;

    public override string ActivityId => data.ActivityId;

    public override string StorageKey => "Activity_" + UserData;

    public override string UserData => data.UserData;

    /// <summary>0 until somebody has found it open.</summary>
    public override ulong StartTime => data.StartTime;

    public override ulong EndTime => StartTime + (ulong)row.Duration * 1000;

    public override ulong RewardEndTime => ManualEnd ? data.ManualEndTime : EndTime + (ulong)row.DurationReward * 1000;

    public override bool NaturalEnd => data.NaturalEnd;

    public override bool ManualEnd => data.ManualEnd;

    public override ActivityMode Mode => ActivityMode.CustomMode;

    /// <summary>For the developer menu.</summary>
    internal bool OpensAtAnyLevel { get; set; }

    // The conditions of a run that the game chose always come from the table.
    public override List<int>? OpenType
    {
        get => OpensAtAnyLevel ? [] : define.OpenTypeCustom;
        set { }
    }

    public override List<int>? OpenTypeParam
    {
        get => define.OpenTypeParamCustom;
        set { }
    }

    public override State StartNextActivityState =>
        Enum.TryParse(row.StartNextActivityState, out State named) ? named : State.Closed;

    protected override bool HasTimes => !string.IsNullOrEmpty(ActivityId) && data.StartTime > 0;

    public override void InitFromServerData(ResActivity entry)
    {
        data.ActivityId = entry.ActivityId;
        base.InitFromServerData(entry);
    }

    /// <summary>The run begins when somebody finds it open for the first time.</summary>
    public override bool IsActivityOpened()
    {
        if (!CheckCondition())
            return false;
        if (StartTime == 0)
        {
            data.StartTime = Now;
            // The run takes its type at once. Otherwise a run of the calendar would take it at the next start.
            OwnType();
        }
        return Now < EndTime;
    }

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

    private void OwnType() =>
        Model.Instance.CustomProxy?.SaveMainActivity(ActivityType, Mode, UserData, RewardEndTime, isTestActivity: false);
}
