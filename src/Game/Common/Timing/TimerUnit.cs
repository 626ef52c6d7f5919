namespace Game.Common;

/// <summary>In what a timer's delay is given.</summary>
public enum TimerUnit
{
    Millisecond = 0,
    Second = 1,
    Minute = 2,
    Hour = 3,
    Day = 4,
}
