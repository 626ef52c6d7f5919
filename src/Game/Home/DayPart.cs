namespace Game.Home;

/// <summary>The light over the hotel.</summary>
public enum DayPart
{
    Day,
    Evening,
    Night,
}
