using SkiaSharp;

namespace Engine.Drawing;

/// <summary>One texture that holds many small pictures. Each is drawn in memory and then copied into its cell.</summary>
internal sealed class AtlasPage(GRContext? context, int width, int height, bool isOpaque = false) : IDisposable
{
    // The cell's own empty pixel, and one more that smooth edges take in: a neighbour's empty one, or what is left of a larger
    // picture.
    private const int Rim = 2;

    private readonly Shelves shelves = new(width, height);
    private readonly ITexture texture = context is null
        ? new MemoryTexture(width, height, isOpaque)
        : new GlTexture(context, width, height, isOpaque);

    public List<AtlasCell> Cells { get; } = [];

    public long Bytes => (long)width * height * 4;

    public SKImage Image => texture.Image;

    /// <summary>The texture of a window in memory; else null.</summary>
    public MemoryTexture? Memory => texture as MemoryTexture;

    /// <summary>Finds room and gives it to the cell; false when there is none.</summary>
    public bool TryTake(AtlasCell cell)
    {
        var size = cell.Place.Size;
        if (shelves.TryAdd(size.Width + 2, size.Height + 2) is not { } room)
            return false;
        cell.Page = this;
        cell.Place = SKRectI.Create(new SKPointI(room.Left + 1, room.Top + 1), size);
        Cells.Add(cell);
        return true;
    }

    /// <summary>Fills a cell anew: it is empty at first, and its upper left corner is the origin.</summary>
    public void Fill<T>(AtlasCell cell, T subject, Action<SKCanvas, T> draw)
    {
        var all = SKRectI.Inflate(cell.Place, Rim, Rim);
        using var pixels = new SKBitmap(all.Width, all.Height, SKColorType.Bgra8888, SKAlphaType.Premul);
        using var canvas = new SKCanvas(pixels);
        canvas.Clear();
        canvas.Translate(Rim, Rim);
        canvas.ClipRect(SKRect.Create(-1, -1, cell.Place.Width + 2, cell.Place.Height + 2));
        draw(canvas, subject);
        var inside = SKRectI.Intersect(all, new SKRectI(0, 0, width, height));
        texture.Write(
            pixels,
            SKRectI.Create(inside.Left - all.Left, inside.Top - all.Top, inside.Width, inside.Height),
            inside.Location
        );
    }

    public void Release(AtlasCell cell)
    {
        Cells.Remove(cell);
        shelves.Release(SKRectI.Inflate(cell.Place, 1, 1));
    }

    public void Dispose() => texture.Dispose();
}
