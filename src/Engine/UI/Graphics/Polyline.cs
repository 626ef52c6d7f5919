/*
 * Draws a line through its points in one of two ways: a round-jointed stroke, or a sprite repeated
 * end to end along the segments. Bounds gives the box around the points, widened by the line's
 * thickness, and Prepare takes the sprite from the painter ahead of Draw. Fewer than two points
 * give empty bounds and no drawing.
 */
using Engine.Drawing;
using SkiaSharp;

namespace Engine.UI;

/// <summary>A line through points in the node's units, plain or of repeated sprites.</summary>
public sealed class Polyline : Graphic
{
    /// <summary>
    /// Shared by all plain lines, so colour and width must be set before each use, as DrawPlain
    /// does.
    /// </summary>
    private static readonly SKPaint Paint = new()
    {
        IsAntialias = true,
        IsStroke = true,
        StrokeCap = SKStrokeCap.Round,
        StrokeJoin = SKStrokeJoin.Round,
    };

    /// <summary>The points; call <see cref="Graphic.Redraw"/> after changing them in place.</summary>
    public List<Vector2> Points { get; } = [];

    /// <summary>Width of a plain line. Sprites keep their size.</summary>
    public float Width
    {
        get;
        set => Set(ref field, value);
    } = 4;

    /// <summary>Repeated along the line, the last one cut; null draws a plain one.</summary>
    public Sprite? Sprite
    {
        get;
        set => Set(ref field, value);
    }

    internal override SKRect Bounds
    {
        get
        {
            if (Points.Count < 2)
                return SKRect.Empty;
            var low = Points[0];
            var high = Points[0];
            foreach (var point in Points)
            {
                low = Vector2.Min(low, point);
                high = Vector2.Max(high, point);
            }
            var box = new SKRect(low.X, low.Y, high.X, high.Y);
            // Half the thickness lies outside the points, and one more unit leaves room for the
            // soft rim: a width of 4 gives 3.
            var edge = (Sprite?.Size.Y ?? Width) / 2 + 1;
            box.Inflate(edge, edge);
            return box;
        }
    }

    internal override void Prepare(Painter painter)
    {
        if (Sprite is not null && Points.Count > 1)
            painter.Take(Sprite);
    }

    /// <inheritdoc/>
    public override void Draw(Painter painter)
    {
        if (Points.Count < 2 || Color.A == 0)
            return;
        if (Sprite is null)
            DrawPlain(painter);
        else
            DrawSprites(painter, Sprite);
    }

    private void DrawPlain(Painter painter)
    {
        using var builder = new SKPathBuilder();
        builder.MoveTo(Points[0].X, Points[0].Y);
        for (var i = 1; i < Points.Count; i++)
            builder.LineTo(Points[i].X, Points[i].Y);
        using var path = builder.Detach();
        Paint.Color = new SKColor(Color.R, Color.G, Color.B, painter.AlphaOf(Color));
        Paint.StrokeWidth = Width;
        painter.Surface.DrawPath(path, Paint);
    }

    private void DrawSprites(Painter painter, Sprite sprite)
    {
        var patch = painter.Take(sprite);
        var brush = painter.BrushFor(Color);
        var length = sprite.Size.X;
        var height = sprite.Size.Y;
        // How much of the sprite its last piece has shown already, because the sprite goes on round a corner.
        var shown = 0f;
        for (var i = 1; i < Points.Count; i++)
        {
            var way = Points[i] - Points[i - 1];
            var left = way.Length();
            // Two points in the same place have no direction. Skipping them leaves the sprite's
            // progress untouched for the next segment.
            if (left < 0.01f)
                continue;
            painter.Surface.Save();
            painter.Surface.Translate(Points[i - 1].X, Points[i - 1].Y);
            painter.Surface.RotateDegrees(MathF.Atan2(way.Y, way.X) * (180 / MathF.PI));
            // The node's y points up and the sprite's rows run down, so without this the sprite
            // would stand on its head.
            painter.Surface.Scale(1, -1);
            for (var x = 0f; left > 0.01f; )
            {
                // A piece ends with the sprite or with the segment. With a sprite 10 long and
                // segments of 25 and 8, the pieces are 10, 10, 5 and then 5, 3.
                var part = Math.Min(length - shown, left);
                painter.Put(
                    patch,
                    new SKRect(shown, 0, shown + part, height),
                    SKRect.Create(x, -height / 2, part, height),
                    brush
                );
                x += part;
                left -= part;
                shown += part;
                // The tolerance catches rounding, which would otherwise leave a sliver to draw
                // before the sprite starts again.
                if (shown >= length - 0.01f)
                    shown = 0;
            }
            painter.Surface.Restore();
        }
    }
}
