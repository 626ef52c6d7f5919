namespace Game.Events.Activity;

/// <summary>What was last applied of a schedule's entry: an equal one changes nothing.</summary>
public sealed record CheckData(
    string ActivityId,
    string UserData,
    ulong StartTime,
    ulong EndTime,
    ulong RewardEndTime,
    bool ManualEnd,
    bool IsOpen
);
