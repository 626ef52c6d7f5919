using SkiaSharp;

namespace Engine.UI;

/// <summary>Clips pictures and pointers of everything below to the node's rectangle.</summary>
public sealed class RectMask : Component
{
    private static readonly SKShader Gradient = SKShader.CreateLinearGradient(
        new SKPoint(0, 0),
        new SKPoint(1, 0),
        [SKColors.Transparent, SKColors.Black],
        SKShaderTileMode.Clamp
    );

    private static readonly SKPaint Fader = new() { BlendMode = SKBlendMode.DstIn, Shader = Gradient };

    private float soft;

    /// <summary>Width of a soft edge. On a scroll view, only those edges are soft where content is hidden.</summary>
    public float Soft
    {
        get => soft;
        set
        {
            if (soft == value)
                return;
            soft = value;
            Root.Changed();
        }
    }

    /// <summary>How much lies beyond the left, top, right and lower edge.</summary>
    internal Vector4 Hidden
    {
        get
        {
            if (soft <= 0)
                return Vector4.Zero;
            // Without a scroll view all edges are soft.
            return Node.Get<ScrollView>()?.Hidden ?? new Vector4(soft);
        }
    }

    /// <summary>Fades what was drawn into the present layer towards the edges.</summary>
    internal void FadeEdges(SKCanvas surface)
    {
        var corner = Node.RectMin;
        var size = Node.Size;
        var widest = Vector4.Min(new Vector4(soft), new Vector4(size.X, size.Y, size.X, size.Y) / 2);
        var widths = Vector4.Min(widest, Hidden);
        Fade(surface, corner, 0, size.Y, widths.X);
        Fade(surface, corner + size, 180, size.Y, widths.Z);
        Fade(surface, corner + new Vector2(size.X, 0), 90, size.X, widths.W);
        Fade(surface, corner + new Vector2(0, size.Y), -90, size.X, widths.Y);
    }

    private static void Fade(SKCanvas surface, Vector2 corner, float turn, float length, float width)
    {
        if (width <= 0)
            return;
        surface.Save();
        surface.Translate(corner.X, corner.Y);
        surface.RotateDegrees(turn);
        surface.Scale(width, 1);
        surface.DrawRect(0, 0, 1, length, Fader);
        surface.Restore();
    }
}
