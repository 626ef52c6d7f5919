namespace Game.Hotel;

/// <summary>Where the lift is.</summary>
public enum eElevatorStatus
{
    Moving,
    StopInUpper,
    StopInLower,
}
