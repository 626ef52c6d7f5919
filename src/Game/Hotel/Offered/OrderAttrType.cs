namespace Game.Hotel;

// Nothing in the game itself uses this: it is for tables, scripts, partners and the developer menu.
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
