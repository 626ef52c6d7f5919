using System.Collections;
using SkiaSharp;

namespace Engine.Drawing;

/// <summary>Where a picture is solid, coarsely: for taps that are to hit the thing and not its box.</summary>
internal sealed class Silhouette
{
    // Units of one cell, and the alpha from which it counts: shadows and glows stay below.
    private const int Cell = 4;
    private const int SolidAlpha = 120;

    private readonly BitArray solid = new(0);
    private readonly int width;
    private readonly int height;

    public Silhouette(string file, Vector2 units)
    {
        using var codec = SKCodec.Create(file);
        if (codec is null)
            return;
        var size = codec.GetScaledDimensions(units.X / Cell / codec.Info.Width);
        using var pixels = SKBitmap.Decode(
            codec,
            new SKImageInfo(size.Width, size.Height, SKColorType.Rgba8888, SKAlphaType.Premul)
        );
        if (pixels is null)
            return;
        width = size.Width;
        height = size.Height;
        solid = new BitArray(size.Width * size.Height);
        var bytes = pixels.GetPixelSpan();
        for (var i = 0; i < solid.Length; i++)
            solid[i] = bytes[i * 4 + 3] >= SolidAlpha;
    }

    /// <summary>
    /// True at and just beside something solid, so that a thin rod can be hit. The place is a share from the upper left.
    /// </summary>
    public bool Has(Vector2 share)
    {
        var column = (int)(share.X * width);
        var row = (int)(share.Y * height);
        for (var y = Math.Max(row - 1, 0); y <= Math.Min(row + 1, height - 1); y++)
        for (var x = Math.Max(column - 1, 0); x <= Math.Min(column + 1, width - 1); x++)
            if (solid[y * width + x])
                return true;
        return false;
    }
}
