using Engine.Drawing;
using SkiaSharp;

namespace Engine.UI;

/// <summary>A dark cover with soft holes, round or rectangular.</summary>
public sealed class Spotlight : Graphic
{
    /// <summary>The <see cref="Edge"/> it begins with.</summary>
    public const float UsualEdge = 24;

    private const float Corner = 24;

    private static readonly SKPaint Cover = new(), Layer = new();

    private SKPaint eraser = EraserOf(UsualEdge);

    /// <summary>Navy, as all shadows.</summary>
    public Spotlight() => Color = new Color(9, 28, 52, 190);

    /// <summary>The holes, in the node's units; call <see cref="Graphic.Redraw"/> after changing them.</summary>
    public List<SpotlightHole> Holes { get; } = [];

    /// <summary>How wide the holes' soft edge is; 0 is a hard one.</summary>
    public float Edge
    {
        get;
        set
        {
            if (field == value) return;
            eraser = EraserOf(field = value);
            Redraw();
        }
    } = UsualEdge;

    /// <summary>Pointers pass through the holes.</summary>
    public bool OpenHoles { get; set; } = true;

    /// <summary>Makes this its one hole, or closes all; draws anew only when that is a change.</summary>
    public void ShowOnly(SpotlightHole? hole)
    {
        if (hole is null ? Holes.Count == 0 : Holes is [var only] && only == hole) return;
        Holes.Clear();
        if (hole is { } open) Holes.Add(open);
        Redraw();
    }

    /// <inheritdoc/>
    public override void Draw(Painter painter)
    {
        var surface = painter.Surface;
        var (corner, size) = (Node.RectMin, Node.Size);
        Cover.Color = new SKColor(Color.R, Color.G, Color.B, painter.AlphaOf(Color));
        if (Holes.Count > 0) surface.SaveLayer(Layer);
        surface.DrawRect(corner.X, corner.Y, size.X, size.Y, Cover);
        foreach (var hole in Holes)
        {
            var box = SKRect.Create(hole.Center.X - hole.Size.X / 2, hole.Center.Y - hole.Size.Y / 2, hole.Size.X, hole.Size.Y);
            if (hole.Round) surface.DrawOval(box, eraser);
            else surface.DrawRoundRect(box, Corner, Corner, eraser);
        }
        if (Holes.Count > 0) surface.Restore();
    }

    private static SKPaint EraserOf(float edge) => new()
    {
        IsAntialias = true, BlendMode = SKBlendMode.DstOut, MaskFilter = edge > 0 ? SKMaskFilter.CreateBlur(SKBlurStyle.Normal, edge / 4) : null,
    };
}
