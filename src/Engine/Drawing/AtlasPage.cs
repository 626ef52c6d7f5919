using SkiaSharp;

namespace Engine.Drawing;

/// <summary>One texture that holds many small pictures in rows ("shelves") of similar height.</summary>
internal sealed class AtlasPage : IDisposable
{
    // Heights are rounded up, so that a place fits many later pictures too.
    private const int Step = 8;

    private readonly List<Shelf> shelves = [];
    private readonly SKSurface surface;
    private readonly int width, height;
    private SKImage? image;

    public AtlasPage(GRRecordingContext context, int width, int height)
    {
        (this.width, this.height) = (width, height);
        surface = SKSurface.Create(context, true, new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul));
        surface.Canvas.Clear();
        shelves.Add(new Shelf(0, height, width));
    }

    private sealed class Shelf(int top, int height, int width)
    {
        public int Top => top;
        public int Height { get; set; } = height;
        public List<(int Left, int Width)> Free { get; } = [(0, width)];
    }

    public List<AtlasCell> Cells { get; } = [];

    /// <summary>The texture as it stands now.</summary>
    public SKImage Image => image ??= surface.Snapshot();

    public long Bytes => (long)width * height * 4;

    /// <summary>Finds room; null when there is none.</summary>
    public AtlasCell? TryAdd(int wide, int high)
    {
        var (needWide, needHigh) = (wide + 2, (high + 2 + Step - 1) / Step * Step);
        if (needHigh > height) needHigh = high + 2;
        Shelf? best = null;
        foreach (var shelf in shelves)
        {
            var empty = shelf.Free.Count == 1 && shelf.Free[0].Width == width;
            if (shelf.Height < needHigh || !empty && shelf.Height > needHigh * 3 / 2) continue;
            if (best is not null && best.Height <= shelf.Height) continue;
            foreach (var free in shelf.Free)
                if (free.Width >= needWide) { best = shelf; break; }
        }
        if (best is null) return null;
        if (best.Free[0].Width == width && best.Height > needHigh)
        {
            shelves.Insert(shelves.IndexOf(best) + 1, new Shelf(best.Top + needHigh, best.Height - needHigh, width));
            best.Height = needHigh;
        }
        for (var i = 0; i < best.Free.Count; i++)
        {
            var (left, room) = best.Free[i];
            if (room < needWide) continue;
            if (room == needWide) best.Free.RemoveAt(i);
            else best.Free[i] = (left + needWide, room - needWide);
            var cell = new AtlasCell(this, SKRectI.Create(left + 1, best.Top + 1, wide, high));
            Cells.Add(cell);
            return cell;
        }
        return null;
    }

    /// <summary>Begins to fill a cell: it is empty, and its upper left corner is the origin. <see cref="EndFill"/> ends it.</summary>
    public SKCanvas BeginFill(AtlasCell cell)
    {
        // Skia copies the whole texture when somebody still holds a picture of it.
        image?.Dispose();
        image = null;
        var canvas = surface.Canvas;
        canvas.Save();
        canvas.ClipRect(SKRect.Create(cell.Place.Left - 1, cell.Place.Top - 1, cell.Place.Width + 2, cell.Place.Height + 2));
        canvas.Clear();
        canvas.Translate(cell.Place.Left, cell.Place.Top);
        return canvas;
    }

    public void EndFill() => surface.Canvas.Restore();

    public void Release(AtlasCell cell)
    {
        Cells.Remove(cell);
        var index = shelves.FindIndex(shelf => shelf.Top == cell.Place.Top - 1);
        var free = shelves[index].Free;
        var (left, room) = (cell.Place.Left - 1, cell.Place.Width + 2);
        var at = free.FindIndex(span => span.Left > left);
        if (at < 0) at = free.Count;
        if (at < free.Count && left + room == free[at].Left) { room += free[at].Width; free.RemoveAt(at); }
        if (at > 0 && free[at - 1].Left + free[at - 1].Width == left) { at--; (left, room) = (free[at].Left, free[at].Width + room); free.RemoveAt(at); }
        free.Insert(at, (left, room));
        if (room == width) Join(index);
    }

    /// <summary>Empty shelves that touch become one.</summary>
    private void Join(int index)
    {
        bool IsEmpty(int i) => i >= 0 && i < shelves.Count && shelves[i].Free.Count == 1 && shelves[i].Free[0].Width == width;
        while (IsEmpty(index + 1)) { shelves[index].Height += shelves[index + 1].Height; shelves.RemoveAt(index + 1); }
        if (!IsEmpty(index - 1)) return;
        shelves[index - 1].Height += shelves[index].Height;
        shelves.RemoveAt(index);
    }

    public void Dispose()
    {
        image?.Dispose();
        surface.Dispose();
    }
}
