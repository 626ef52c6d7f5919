using Engine;

namespace Game.UI;

/// <summary>Icons that fly from where something was earned to where it is counted.</summary>
public sealed record Flight(string Sprite, Vector2 From, Vector2 To)
{
    /// <summary>Followed while they fly, and pulses when the first lands.</summary>
    public GameObject? Target { get; init; }

    public int Count { get; init; } = 1;

    public float Seconds { get; init; } = 0.7f;

    public float Delay { get; init; }

    /// <summary>Size of an icon on the way, and where it lands.</summary>
    public Vector2 Size { get; init; } = new(72);

    public float EndScale { get; init; } = 0.75f;

    /// <summary>How far around the start the icons gather.</summary>
    public float Scatter { get; init; }

    public string StartSound { get; init; } = "sfx_ui_Common_Item";

    public string LandSound { get; init; } = "sfx_ui_Common_Item_down";

    /// <summary>Each landing, with the icon's number.</summary>
    public Action<int>? Landed { get; init; }

    /// <summary>Once, after the last landing.</summary>
    public Action? Done { get; init; }
}
