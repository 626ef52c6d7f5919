namespace Game.LevelMap;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public sealed partial class CoastRoad
{
    /// <summary>How far it is scrolled, from 0 to 1.</summary>
    public float Share => scroll.Normalised.X;
}
