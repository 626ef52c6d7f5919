namespace Game.Hotel;

/// <summary>The window that asks for the widgets.</summary>
public enum UIScheduleSource
{
    LevelStart,
    LevelResult,
}
