namespace Game.LevelMap;

public sealed partial class CoastRoad
{
    /// <summary>How far it is scrolled, from 0 to 1.</summary>
    public float Share => scroll.Normalised.X;
}
