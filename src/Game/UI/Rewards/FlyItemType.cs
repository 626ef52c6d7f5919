namespace Game.UI;

/// <summary>The way that a flight takes.</summary>
public enum FlyItemType
{
    /// <summary>A swing to one side, another for each icon; an item of the card game always swings to the right.</summary>
    Bezier = 0,

    /// <summary>Hangs through below the straight way.</summary>
    Parabola = 1,
}
