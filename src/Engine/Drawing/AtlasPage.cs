using SkiaSharp;

namespace Engine.Drawing;

/// <summary>One texture that holds many small pictures, each in its cell.</summary>
internal sealed class AtlasPage(GRContext? context, int width, int height, bool isOpaque = false) : IDisposable
{
    // Emptied round each picture: the cell's own border, and one pixel more that smooth edges take in. It is a neighbour's empty
    // one, or what is left of a larger picture.
    private const int Rim = AtlasCell.Border + 1;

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
        if (shelves.TryAdd(cell.Room.Width, cell.Room.Height) is not { } room)
            return false;
        cell.Page = this;
        cell.Place = SKRectI.Inflate(room, -AtlasCell.Border, -AtlasCell.Border);
        Cells.Add(cell);
        return true;
    }

    /// <summary>Fills a cell anew: it is empty at first, and its upper left corner is the origin.</summary>
    public void Fill<T>(AtlasCell cell, T subject, Action<SKCanvas, T> draw)
    {
        var part = SKRectI.Intersect(SKRectI.Inflate(cell.Place, Rim, Rim), new SKRectI(0, 0, width, height));
        texture.Fill(part, canvas =>
        {
            canvas.Clear();
            canvas.Translate(cell.Place.Left - part.Left, cell.Place.Top - part.Top);
            canvas.ClipRect(SKRect.Create(-AtlasCell.Border, -AtlasCell.Border, cell.Room.Width, cell.Room.Height));
            draw(canvas, subject);
        });
    }

    public void Release(AtlasCell cell)
    {
        Cells.Remove(cell);
        shelves.Release(cell.Room);
    }

    public void Dispose() => texture.Dispose();
}
