namespace Game.Homecoming;

/// <summary>The light over the hotel.</summary>
public enum DayPart
{
    Day,
    Evening,
    Night,
}
