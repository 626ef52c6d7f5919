using SkiaSharp;

namespace Engine.Drawing;

/// <summary>The large opaque rectangles of a picture: what lies behind one need not be drawn.</summary>
internal sealed class Covers
{
    // Smaller ones seldom hide anything whole.
    private const int LeastPixels = 100_000;

    // Rounding: a rectangle that ends on a pixel's edge may miss it by this much.
    private const float Slack = 0.01f;

    private readonly List<(int Item, SKRectI Pixels)> all = [];

    /// <summary>The pixels that a rectangle fills whole; none when it is turned.</summary>
    public static SKRectI Filled(SKRect box, in Matrix3x2 m)
    {
        if (m.M12 != 0 || m.M21 != 0)
            return SKRectI.Empty;
        var a = Vector2.Transform(new Vector2(box.Left, box.Top), m);
        var b = Vector2.Transform(new Vector2(box.Right, box.Bottom), m);
        var low = Vector2.Min(a, b) - new Vector2(Slack);
        var high = Vector2.Max(a, b) + new Vector2(Slack);
        return new SKRectI(
            (int)MathF.Ceiling(low.X),
            (int)MathF.Ceiling(low.Y),
            (int)MathF.Floor(high.X),
            (int)MathF.Floor(high.Y)
        );
    }

    public void Clear() => all.Clear();

    /// <summary>Takes them back to front.</summary>
    public void Add(int item, SKRectI pixels)
    {
        if (pixels.Width > 0 && pixels.Width * pixels.Height >= LeastPixels)
            all.Add((item, pixels));
    }

    /// <summary>The front-most item that fills all of the area; -1 for none.</summary>
    public int Over(SKRectI area)
    {
        for (var i = all.Count - 1; i >= 0; i--)
            if (all[i].Pixels.Contains(area))
                return all[i].Item;
        return -1;
    }
}
