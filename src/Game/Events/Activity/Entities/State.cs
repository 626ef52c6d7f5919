namespace Game.Events.Activity;

public enum State
{
    /// <summary>The event has not begun, or not for this player yet.</summary>
    None = 0,
    Open = 1,

    /// <summary>Over, but its rewards can still be fetched.</summary>
    InReward = 2,
    Closed = 3,
}
