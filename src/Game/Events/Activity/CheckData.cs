namespace Game.Events.Activity;

/// <summary>The schedule's entry as it was last applied: an equal one is skipped.</summary>
public sealed record CheckData(
    string ActivityId,
    string UserData,
    ulong StartTime,
    ulong EndTime,
    ulong RewardEndTime,
    bool ManualEnd,
    bool IsOpen
);
