using SkiaSharp;

namespace Engine.Drawing;

/// <summary>Colour changes of pictures, each made once.</summary>
internal static class Filters
{
    private static readonly Dictionary<int, SKColorFilter> Tints = [];
    private static readonly Dictionary<int, SKColorFilter> Covers = [];

    /// <summary>Leaves only tones of slate, from a dark blue to nearly white: the colour of all that is switched off.</summary>
    public static SKColorFilter Grey { get; } =
        SKColorFilter.CreateColorMatrix([
            0.28f,
            0.54f,
            0.12f,
            0,
            -0.02f,
            0.24f,
            0.46f,
            0.10f,
            0,
            0.15f,
            0.22f,
            0.42f,
            0.09f,
            0,
            0.26f,
            0,
            0,
            0,
            1,
            0,
        ]);

    /// <summary>Multiplies with a colour; null for white.</summary>
    public static SKColorFilter? Tint(Color color) =>
        color is { R: 255, G: 255, B: 255 } ? null : Find(Tints, color, SKBlendMode.Modulate);

    /// <summary>Keeps only the shape.</summary>
    public static SKColorFilter Cover(Color color) => Find(Covers, color, SKBlendMode.SrcIn);

    private static SKColorFilter Find(Dictionary<int, SKColorFilter> known, Color color, SKBlendMode mode)
    {
        var key = color.R << 16 | color.G << 8 | color.B;
        if (known.TryGetValue(key, out var filter))
            return filter;
        // A colour that changes often makes many filters, and the old ones are not used again.
        if (known.Count >= 256)
            known.Clear();
        filter = SKColorFilter.CreateBlendMode(new SKColor(color.R, color.G, color.B), mode);
        known[key] = filter;
        return filter;
    }
}
