using Engine;
using Engine.UI;

namespace Game.UI;

/// <summary>Covers the screen but for its own rectangle: touches inside reach what lies beneath, all others are caught.</summary>
public sealed partial class Hole : Component
{
    private Spotlight cover = null!;

    // What it has switched off on the node's own picture, and will switch on again.
    private bool tookLook;
    private bool tookTouch;

    /// <summary>Whether the node's own picture shows in the hole.</summary>
    public bool showMaskGraphic { get; set; } = true;

    /// <summary>The colour around the hole; by default none.</summary>
    public Color Around { get; set; }

    protected override void Awake()
    {
        cover = (Node.TryFind("Cover") ?? new GameObject("Cover", Node)).GetOrAdd<Spotlight>();
        cover.Touch = true;
    }

    protected override void OnDisable() => Show(null);

    protected override void OnDestroy() => cover.Node.Destroy();

    protected override void LateUpdate(float dt)
    {
        cover.Color = Around;
        cover.Node.Size = Screen.Canvas / Node.CanvasScale;
        cover.Node.CanvasPosition = Vector2.Zero;
        Show(new SpotlightHole(Node.RectMin + Node.Size / 2 - cover.Node.Position, Node.Size, Round: false));
    }

    private void Show(SpotlightHole? hole)
    {
        if (Get<Graphic>() is { } picture)
        {
            picture.Enabled = Switch(picture.Enabled, ref tookLook, off: hole is not null && !showMaskGraphic);
            picture.Touch = Switch(picture.Touch, ref tookTouch, off: hole is not null);
        }
        cover.ShowOnly(hole);
    }

    private static bool Switch(bool isOn, ref bool taken, bool off)
    {
        var wasOn = isOn || taken;
        taken = off && wasOn;
        return wasOn && !off;
    }
}
