using Engine;

namespace Game.UI;

/// <summary>Icons that fly from where something was earned to where it is counted.</summary>
public sealed record Flight(string Sprite, Vector2 From, Vector2 To)
{
    /// <summary>
    /// The flying tree: one below <c>UI/HotelEffects</c>, or one by its whole path, whose node "Icon" shows the sprite.
    /// </summary>
    public string Tree { get; init; } = "vfx_FlyTrail_Star";

    /// <summary>A node whose copies fly along, in their own size.</summary>
    public GameObject? Model { get; init; }

    /// <summary>The node where the icons land. They follow it when it moves, and it pulses at each landing.</summary>
    public GameObject? Target { get; init; }

    /// <summary>Finds the target of an icon as it sets off, when another window may have opened since the flight was ordered.</summary>
    public Func<GameObject?>? FindTarget { get; init; }

    /// <summary>A node that pulses instead of the target. The icons do not follow it.</summary>
    public GameObject? Pulses { get; init; }

    /// <summary>The window in which the icons fly, below those that open over it; null to fly over all windows.</summary>
    public GameObject? Window { get; init; }

    public FlyItemType Path { get; init; }

    /// <summary>The point towards which the way is bent; without one, the path decides.</summary>
    public Vector2? Pull { get; init; }

    public int Count { get; init; } = 1;

    public float Seconds { get; init; } = 0.7f;

    public float Delay { get; init; }

    /// <summary>Seconds from one icon to the next.</summary>
    public float Between { get; init; } = 0.06f;

    /// <summary>Size of an icon on the way, and where it lands.</summary>
    public Vector2 Size { get; init; } = new(72);

    public float EndScale { get; init; } = 0.75f;

    /// <summary>Seconds for which an icon stays where it landed: it swells and shrinks away. 0 for not at all.</summary>
    public float Stay { get; init; } = 2;

    /// <summary>Degrees that an icon turns on the way.</summary>
    public float Turn { get; init; }

    /// <summary>How far around the start the icons gather.</summary>
    public float Scatter { get; init; }

    /// <summary>Whether the landing is seen and heard, by a burst, a pulse and <see cref="LandSound"/>.</summary>
    public bool IsGreeted { get; init; } = true;

    public string StartSound { get; init; } = "sfx_ui_Common_Item";

    public string LandSound { get; init; } = "sfx_ui_Common_Item_down";

    /// <summary>Each landing, with the icon's number.</summary>
    public Action<int>? Landed { get; init; }

    /// <summary>Once, after the last landing.</summary>
    public Action? Done { get; init; }
}
