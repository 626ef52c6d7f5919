namespace Game.Events.Activity;

/// <summary>When an event of a chain begins after the one before it.</summary>
public enum eCustomTriggerMode
{
    Immediately = 0,
    NextDay = 1,
}
