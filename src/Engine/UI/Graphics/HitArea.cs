using Engine.Drawing;
using SkiaSharp;

namespace Engine.UI;

/// <summary>Catches pointers in the node's rectangle without drawing anything.</summary>
public sealed class HitArea : Graphic
{
    /// <summary>Catches from the start.</summary>
    public HitArea() => Touch = true;

    internal override SKRect Bounds => SKRect.Empty;

    /// <inheritdoc/>
    public override void Draw(Painter painter) { }
}
