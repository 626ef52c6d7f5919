using System.Runtime.Intrinsics.X86;
using SkiaSharp;

namespace Engine.Drawing;

/// <summary>Draws turned and coloured pictures straight into a window's memory, in a quarter of Skia's time.</summary>
internal sealed unsafe class MemoryPainter
{
    // A picture takes the pixels whose sample point it covers. The point lies just beside the middle, because many edges run
    // through the middle: there two neighbours could both take a pixel, or neither.
    private const float Middle = 0.502f;

    private SKCanvas? canvas;
    private uint* pixels;
    private int row;

    /// <summary>From now on draws on this surface, if its pixels lie in memory as those of the pictures do.</summary>
    public void Open(SKCanvas surface)
    {
        if (canvas == surface)
            return;
        canvas = surface;
        pixels = null;
        using var memory = surface.Surface?.PeekPixels();
        if (memory is not { ColorType: SKColorType.Bgra8888 } || !Avx2.IsSupported)
            return;
        pixels = (uint*)memory.GetPixels();
        row = memory.RowBytes / sizeof(uint);
    }

    /// <summary>Layers that are drawn apart at present: what belongs to them must not reach the surface.</summary>
    public int Layers { get; set; }

    /// <summary>True when the surface is this one, and nothing but a rectangle limits what is drawn.</summary>
    public bool CanDraw(SKCanvas surface) => surface == canvas && pixels is not null && Layers == 0 && surface.IsClipRect;

    /// <summary>Draws a part of a picture, whose pixels <paramref name="place"/> turns into those of the surface.</summary>
    public void Draw(MemoryTexture picture, SKRect part, in Matrix3x2 place, in Ink ink)
    {
        if (!Matrix3x2.Invert(place, out var back))
            return;
        // Cut off first: far outside the screen, places are too large for whole numbers.
        var open = SKRectI.Ceiling(SKRect.Intersect(canvas!.DeviceClipBounds, Reach(part, place)));
        var isTurned = place.M12 != 0 || place.M21 != 0;
        var step = new Vector2(back.M11, back.M12);
        // For each row of the surface: where in the picture it begins, which of its pixels lie in the part, and these are drawn.
        var strip = new MemoryStrip(picture, SKRectI.Ceiling(part, true), step, ink);
        for (var y = open.Top; y < open.Bottom; y++)
        {
            var start = Vector2.Transform(new Vector2(Middle, y + Middle), back);
            var left = open.Left;
            var right = open.Right;
            if (isTurned)
            {
                Cut(start.X, step.X, part.Left, part.Right, ref left, ref right);
                Cut(start.Y, step.Y, part.Top, part.Bottom, ref left, ref right);
            }
            if (left < right)
                strip.Draw(new Span<uint>(pixels + (long)y * row, row)[left..right], start + step * left);
        }
    }

    /// <summary>The upright rectangle about the turned one; rounded up, it begins with the first pixel that belongs to it.</summary>
    private static SKRect Reach(SKRect part, in Matrix3x2 place)
    {
        var a = Vector2.Transform(new Vector2(part.Left, part.Top), place);
        var b = Vector2.Transform(new Vector2(part.Right, part.Top), place);
        var c = Vector2.Transform(new Vector2(part.Left, part.Bottom), place);
        var d = Vector2.Transform(new Vector2(part.Right, part.Bottom), place);
        var low = Vector2.Min(Vector2.Min(a, b), Vector2.Min(c, d)) - new Vector2(Middle);
        var high = Vector2.Max(Vector2.Max(a, b), Vector2.Max(c, d)) - new Vector2(Middle);
        return new SKRect(low.X, low.Y, high.X, high.Y);
    }

    /// <summary>Of the pixels in a row, each a step further in the picture, keeps those between two limits.</summary>
    private static void Cut(float start, float step, float low, float high, ref int left, ref int right)
    {
        if (Math.Abs(step) < 1e-6f)
        {
            if (start < low || start >= high)
                right = left;
            return;
        }
        var a = (low - start) / step;
        var b = (high - start) / step;
        var from = Math.Clamp(Math.Min(a, b), left, right);
        var to = Math.Clamp(Math.Max(a, b), left, right);
        left = (int)MathF.Ceiling(from);
        right = (int)MathF.Ceiling(to);
    }
}
