namespace Game.Events.Activity;

/// <summary>The schedule's entry as it was last applied, and to which run: an equal one is skipped.</summary>
public sealed record CheckData(
    EntityBase? Run,
    string ActivityId,
    string UserData,
    ulong StartTime,
    ulong EndTime,
    ulong RewardEndTime,
    bool ManualEnd,
    bool IsOpen
);
