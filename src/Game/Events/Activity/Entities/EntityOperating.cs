/*
 * Answers every question about the run from the last schedule entry given to InitFromServerData;
 * until one arrives, texts are empty, times are 0 and HasTimes keeps StateNow at None.
 */
using Protocol;

namespace Game.Events.Activity;

/// <summary>A run from the server's calendar.</summary>
public sealed class EntityOperating : EntityBase
{
    private ResActivity? told;
    private string storageKey = "";

    public override string ActivityType => told?.ActivityType ?? "";

    public override string ActivityId => told?.ActivityId ?? "";

    public override string StorageKey => storageKey;

    public override string UserData => "";

    public override ulong StartTime => told?.StartTime ?? 0;

    public override ulong EndTime => told?.EndTime ?? 0;

    public override ulong RewardEndTime => told?.RewardEndTime ?? 0;

    /// <summary>
    /// Constant, so such a run closes only through ManualEnd or once the server's clock passes
    /// RewardEndTime.
    /// </summary>
    public override bool NaturalEnd => false;

    public override bool ManualEnd => told?.ManualEnd ?? false;

    public override ActivityMode Mode => ActivityMode.OperatingMode;

    public override List<int>? OpenType { get; set; }

    public override List<int>? OpenTypeParam { get; set; }

    protected override bool HasTimes => told is not null;

    public override void InitFromServerData(ResActivity entry)
    {
        // Set before the base call, which runs UpdateState and so reads the new times at once.
        told = entry;
        storageKey = "Activity_" + entry.ActivityId;
        base.InitFromServerData(entry);
    }
}
