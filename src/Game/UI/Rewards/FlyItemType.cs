namespace Game.UI;

/// <summary>The way that a flight takes.</summary>
public enum FlyItemType
{
    /// <summary>A swing to one side, another for each icon.</summary>
    Bezier = 0,

    /// <summary>Hangs through below the straight way.</summary>
    Parabola = 1,
}
