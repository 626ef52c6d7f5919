namespace Engine.UI;

/// <summary>One of the small sprites of <see cref="Particles"/>.</summary>
public struct Particle
{
    /// <summary>Where it is.</summary>
    public Vector2 Place;

    /// <summary>Units a second.</summary>
    public Vector2 Speed;

    /// <summary>Seconds since its birth.</summary>
    public float Age;

    /// <summary>Seconds from its birth to its end.</summary>
    public float Life;

    /// <summary>Its scale at birth.</summary>
    public float Size;

    /// <summary>Its turn in degrees.</summary>
    public float Angle;

    /// <summary>Degrees by which it turns in a second.</summary>
    public float Spin;

    /// <summary>A random number from 0 to 1 that it keeps, so that rules can treat particles differently.</summary>
    public float Luck;

    /// <summary>The factor by which rules change its size.</summary>
    public float Grow;

    /// <summary>The factors by which rules change its red, green, blue and alpha.</summary>
    public Vector4 Tint;

    /// <summary>Which of the sprites it shows.</summary>
    public int Sprite;

    /// <summary>Which tile of that sprite, row by row.</summary>
    public int Tile;
}
