using SkiaSharp;

namespace Engine.Drawing;

/// <summary>What a graphic draws with: the surface, turned and scaled to its node, and what its parents add.</summary>
public sealed class Painter
{
    /// <summary>The surface in the node's own units, y up.</summary>
    public SKCanvas Surface { get; internal set; } = null!;

    /// <summary>Product of the alphas of all groups above.</summary>
    public float Alpha { get; internal set; } = 1;

    /// <summary>Pixels in one unit of the node, for choosing a sprite's size.</summary>
    public float PixelScale { get; internal set; } = 1;
}
