using Protocol;

namespace Game.Events.Activity;

/// <summary>What a model was given last: an entry that says the same of the same run is skipped.</summary>
public sealed record CheckData(
    EntityBase? Run,
    string ActivityId,
    string UserData,
    ulong StartTime,
    ulong EndTime,
    ulong RewardEndTime,
    bool ManualEnd,
    bool IsOpen
)
{
    public CheckData(ResActivity entry, EntityBase? run)
        : this(
            run,
            entry.ActivityId,
            entry.UserData,
            entry.StartTime,
            entry.EndTime,
            entry.RewardEndTime,
            entry.ManualEnd,
            run?.IsActivityOpened() ?? false
        ) { }
}
