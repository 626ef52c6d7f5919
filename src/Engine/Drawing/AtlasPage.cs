using SkiaSharp;

namespace Engine.Drawing;

/// <summary>One texture that holds many small pictures.</summary>
internal sealed class AtlasPage : IDisposable
{
    private readonly Atlas atlas;
    private readonly Shelves shelves;
    private readonly SKSurface surface;
    private SKImage? image;

    public AtlasPage(Atlas atlas, int width, int height, bool isOpaque = false)
    {
        this.atlas = atlas;
        atlas.TurnTo(this);
        shelves = new Shelves(width, height);
        Bytes = (long)width * height * 4;
        surface = SKSurface.Create(atlas.Context, true, new SKImageInfo(width, height, SKColorType.Rgba8888, isOpaque ? SKAlphaType.Opaque : SKAlphaType.Premul));
        surface.Canvas.Clear();
    }

    public List<AtlasCell> Cells { get; } = [];

    public long Bytes { get; }

    /// <summary>The texture as it stands now.</summary>
    public SKImage Image => image ??= surface.Snapshot();

    /// <summary>Finds room; null when there is none.</summary>
    public AtlasCell? TryAdd(int width, int height)
    {
        if (shelves.TryAdd(width + 2, height + 2) is not { } room) return null;
        var cell = new AtlasCell(this, SKRectI.Create(room.Left + 1, room.Top + 1, width, height));
        Cells.Add(cell);
        return cell;
    }

    /// <summary>Begins to fill a cell: it is empty, and its upper left corner is the origin. <see cref="EndFill"/> ends it.</summary>
    public SKCanvas BeginFill(AtlasCell cell)
    {
        atlas.TurnTo(this);
        // Skia copies the whole texture when somebody still holds a picture of it.
        image?.Dispose();
        image = null;
        var canvas = surface.Canvas;
        canvas.Save();
        // Smooth edges take in the pixel next to the room as well: a neighbour's empty one, or what is left of a larger picture.
        canvas.ClipRect(SKRectI.Inflate(Room(cell), 1, 1));
        canvas.Clear();
        canvas.ClipRect(Room(cell));
        canvas.Translate(cell.Place.Left, cell.Place.Top);
        return canvas;
    }

    public void EndFill() => surface.Canvas.Restore();

    public void Release(AtlasCell cell)
    {
        Cells.Remove(cell);
        shelves.Release(Room(cell));
    }

    public void Dispose()
    {
        image?.Dispose();
        surface.Dispose();
    }

    /// <summary>The cell with the empty pixel all round.</summary>
    private static SKRectI Room(AtlasCell cell) => SKRectI.Inflate(cell.Place, 1, 1);
}
