namespace Game.Hotel;

/// <summary>The marks that an order can carry.</summary>
public enum OrderAttrType
{
    None,
    WinStreak,
    WinStreakLocal,
    LevelRush,
    Easter,
    Sakura,
    LevelRushLocal,
}
