using Protocol;

namespace Game.Events.Activity;

/// <summary>A run from the server's calendar.</summary>
public sealed class EntityOperating : EntityBase
{
    private (string Type, string Id, ulong Start, ulong End, ulong RewardEnd, bool ManualEnd)? told;
    private string storageKey = "";

    public override string ActivityType => told?.Type ?? "";

    public override string ActivityId => told?.Id ?? "";

    public override string StorageKey => storageKey;

    public override string UserData => "";

    public override ulong StartTime => told?.Start ?? 0;

    public override ulong EndTime => told?.End ?? 0;

    public override ulong RewardEndTime => told?.RewardEnd ?? 0;

    public override bool NaturalEnd => false;

    public override bool ManualEnd => told?.ManualEnd ?? false;

    public override ActivityMode Mode => ActivityMode.OperatingMode;

    public override List<int>? OpenType { get; set; }

    public override List<int>? OpenTypeParam { get; set; }

    public override void InitFromServerData(
        string activityId,
        string activityType,
        ulong startTime,
        ulong endTime,
        ulong rewardEndTime,
        bool manualEnd,
        string configJson,
        string activitySubType,
        string userData
    )
    {
        told = (activityType, activityId, startTime, endTime, rewardEndTime, manualEnd);
        storageKey = "Activity_" + activityId;
        base.InitFromServerData(
            activityId,
            activityType,
            startTime,
            endTime,
            rewardEndTime,
            manualEnd,
            configJson,
            activitySubType,
            userData
        );
    }

    // Without times the run would count as over.
    public override void UpdateState()
    {
        if (told is not null)
            base.UpdateState();
    }
}
