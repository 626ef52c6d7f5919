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
    internal Vector4 Hidden => soft > 0 ? Node.Get<ScrollView>()?.Hidden ?? new Vector4(soft) : Vector4.Zero;

    /// <summary>Fades what was drawn into the present layer towards the edges.</summary>
    internal void FadeEdges(SKCanvas surface)
    {
        var corner = Node.RectMin;
        var size = Node.Size;
        var hidden = Hidden;
        Fade(surface, corner, 0, size.Y, Math.Min(Math.Min(soft, hidden.X), size.X / 2));
        Fade(surface, corner + size, 180, size.Y, Math.Min(Math.Min(soft, hidden.Z), size.X / 2));
        Fade(surface, corner + new Vector2(size.X, 0), 90, size.X, Math.Min(Math.Min(soft, hidden.W), size.Y / 2));
        Fade(surface, corner + new Vector2(0, size.Y), -90, size.X, Math.Min(Math.Min(soft, hidden.Y), size.Y / 2));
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
