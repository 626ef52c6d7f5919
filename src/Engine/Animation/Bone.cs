using Engine.Drawing;
using Engine.UI;
using SkiaSharp;

namespace Engine.Animation;

/// <summary>
/// A part of a figure: a sprite that turns about its joint. Both lie in the coordinates the figure was drawn in.
/// </summary>
public sealed class Bone : Graphic
{
    private Sprite? sprite;
    private Sprite? worn;
    private Vector2 joint;

    /// <summary>The picture; null is a joint only.</summary>
    public Sprite? Sprite
    {
        get => sprite;
        set => Set(ref sprite, value);
    }

    /// <summary>The point about which the part turns, y down. It gives the node its place below the part it hangs on.</summary>
    public Vector2 Joint
    {
        get => joint;
        set
        {
            joint = value;
            if (Node.Parent?.Get<Bone>() is { } above)
                Node.Anchored = new Vector2(value.X - above.joint.X, above.joint.Y - value.Y);
            Rest = Node.Anchored;
        }
    }

    /// <summary>How freely the part swings after what it hangs on: 0 is stiff, 1 is loose.</summary>
    public float Swing { get; set; }

    /// <summary>Seen only while a clip switches it on.</summary>
    public bool Hidden { get; set; }

    /// <summary>The node's place when nothing moves it.</summary>
    internal Vector2 Rest { get; private set; }

    /// <summary>Returns to the place in the drawing, because the node may have been copied in the middle of a motion.</summary>
    internal void Settle()
    {
        Node.Anchored = Rest;
        Node.Rotation = 0;
        Node.Active = !Hidden;
        Node.Scale = Vector2.One;
    }

    /// <summary>The sprite shown at present in place of the part's own picture.</summary>
    internal Sprite? Worn
    {
        get => worn;
        set => Set(ref worn, value);
    }

    /// <summary>From the joint to the middle of the part's own picture.</summary>
    internal Vector2 Arm => sprite is null ? Vector2.Zero : MiddleOf(sprite);

    /// <inheritdoc/>
    protected override void OnEnable() => (worn ?? sprite)?.PreloadFor(PixelScale);

    /// <inheritdoc/>
    public override void Draw(Painter painter)
    {
        if ((worn ?? sprite) is not { } shown)
            return;
        // The surface points up, pictures point down.
        painter.Surface.Scale(1, -1);
        var patch = painter.Take(shown);
        var box = SKRect.Create(shown.Origin.X - joint.X, shown.Origin.Y - joint.Y, shown.Size.X, shown.Size.Y);
        painter.PutWhole(patch, box, painter.BrushFor(Color, smooth: !patch.HasBorder));
    }

    internal override SKRect Bounds
    {
        get
        {
            if ((worn ?? sprite) is not { } shown)
                return SKRect.Empty;
            var middle = MiddleOf(shown);
            var reach = shown.Size / 2 + Vector2.One;
            return new SKRect(middle.X - reach.X, middle.Y - reach.Y, middle.X + reach.X, middle.Y + reach.Y);
        }
    }

    internal override void Prepare(Painter painter)
    {
        if ((worn ?? sprite) is { } shown)
            painter.Take(shown);
    }

    private Vector2 MiddleOf(Sprite picture) =>
        new(picture.Origin.X + picture.Size.X / 2 - joint.X, joint.Y - picture.Origin.Y - picture.Size.Y / 2);
}
