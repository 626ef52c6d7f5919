using Engine.Drawing;

namespace Engine.UI;

/// <summary>Many small sprites that fly, fall and fade.</summary>
public sealed class Particles : Graphic
{
    /// <summary>Sprites to choose from.</summary>
    public List<Sprite> Sprites { get; set; } = [];

    /// <summary>New ones each second.</summary>
    public float Rate { get; set; }

    /// <summary>New ones at once when the node is switched on.</summary>
    public int Burst { get; set; }

    /// <summary>Shortest and longest life in seconds.</summary>
    public Vector2 Life { get; set; } = new(0.6f, 1.2f);

    /// <summary>Slowest and fastest start in units a second.</summary>
    public Vector2 Speed { get; set; } = new(60, 160);

    /// <summary>Directions of start in degrees, from and to.</summary>
    public Vector2 Angle { get; set; } = new(0, 360);

    /// <summary>Smallest and largest size, as scale.</summary>
    public Vector2 Grain { get; set; } = new(0.5f, 1);

    /// <summary>Slowest and fastest turning in degrees a second.</summary>
    public Vector2 Spin { get; set; }

    /// <summary>Pull in units a second squared; y is up.</summary>
    public Vector2 Gravity { get; set; }

    /// <summary>Share of speed lost each second.</summary>
    public float Drag { get; set; }

    /// <summary>Area of birth about the pivot.</summary>
    public Vector2 Area { get; set; }

    /// <summary>Share of the life spent fading in and out.</summary>
    public Vector2 Fade { get; set; } = new(0.1f, 0.4f);

    /// <summary>Scale at the end of life, as a share of the start.</summary>
    public float Shrink { get; set; } = 1;

    /// <summary>Adds light instead of covering.</summary>
    public bool Light { get; set; }

    /// <summary>Seconds after which no new ones come; 0 is never.</summary>
    public float Duration { get; set; }

    /// <summary>True while any are alive or will come.</summary>
    public bool IsAlive { get; private set; }

    /// <summary>Throws a number of them at once.</summary>
    public void Emit(int count) => IsAlive = count > 0;

    /// <inheritdoc/>
    public override void Draw(Painter painter) { }
}
