using System.Runtime.InteropServices;
using SkiaSharp;

namespace Engine.Drawing;

/// <summary>
/// Finds the few rectangles that hold all that a large, mostly empty picture shows: an empty pixel costs as much to draw as any
/// other.
/// </summary>
public static class Pieces
{
    private const int Tile = 32;
    private const int LeastPixels = 100_000;
    private const int Most = 48;

    // Smooth sampling carries a colour into the pixels beside it.
    private const int Spare = 2;

    /// <summary>The rectangles, in pixels and none over another; null where drawing the whole is as good.</summary>
    public static SKRect[]? Of(SKImage image)
    {
        if (image.Width * image.Height < LeastPixels || image.AlphaType != SKAlphaType.Premul)
            return null;
        using var pixels = image.PeekPixels();
        if (pixels is not { BytesPerPixel: 4 })
            return null;
        var found = new List<SKRectI>();
        for (var top = 0; top < image.Height; top += Tile)
        for (var left = 0; left < image.Width; left += Tile)
        {
            var right = left;
            while (right < image.Width && Shows(pixels, SKRectI.Create(right, top, Tile, Tile)))
                right += Tile;
            if (right > left)
                Add(found, new SKRectI(left, top, Math.Min(right, image.Width), Math.Min(top + Tile, image.Height)));
            // Goes on behind the tile that ended the run: it shows nothing.
            left = right;
        }
        var isWorthIt =
            found.Count <= Most && found.Sum(static piece => piece.Width * piece.Height) < image.Width * image.Height * 0.7f;
        return isWorthIt ? [.. found.Select(static piece => (SKRect)piece)] : null;
    }

    /// <summary>A run of tiles lengthens the piece above it that is just as wide.</summary>
    private static void Add(List<SKRectI> found, SKRectI run)
    {
        var above = found.FindIndex(piece => (piece.Left, piece.Right, piece.Bottom) == (run.Left, run.Right, run.Top));
        if (above < 0)
            found.Add(run);
        else
            found[above] = SKRectI.Union(found[above], run);
    }

    private static bool Shows(SKPixmap pixels, SKRectI tile)
    {
        tile = SKRectI.Intersect(SKRectI.Inflate(tile, Spare, Spare), pixels.Rect);
        var all = MemoryMarshal.Cast<byte, uint>(pixels.GetPixelSpan());
        var row = pixels.RowBytes / 4;
        for (var y = tile.Top; y < tile.Bottom; y++)
            if (all.Slice(y * row + tile.Left, tile.Width).ContainsAnyExcept(0u))
                return true;
        return false;
    }
}
