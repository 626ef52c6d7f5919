using Engine.Drawing;

namespace Engine.UI;

/// <summary>A line through points in the node's units, plain or of repeated sprites.</summary>
public sealed class Polyline : Graphic
{
    /// <summary>The points; call <see cref="Root.Changed"/> after changing them in place.</summary>
    public List<Vector2> Points { get; } = [];

    /// <summary>Width of the line.</summary>
    public float Width { get; set; } = 4;

    /// <summary>Repeated along the line; null draws a plain one.</summary>
    public Sprite? Sprite { get; set; }

    /// <inheritdoc/>
    public override void Draw(Painter painter) { }
}
