namespace Game.Hotel;

/// <summary>Events that show a widget in the hotel's level windows.</summary>
public enum eSchedule
{
    Easter,
    Sakura,
    WinStreak,
    WinStreakLocal,
    LevelRush,
    LevelRushLocal,
    RecallTask,
    SpeedRace,
}
