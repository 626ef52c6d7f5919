using SkiaSharp;

namespace Engine.Drawing;

/// <summary>Shares an area out among rectangles, in rows ("shelves") of similar height, and takes them back.</summary>
public sealed class Shelves
{
    // Heights are rounded up, so that a place fits many later rectangles too.
    private const int Step = 8;

    private readonly List<Shelf> shelves = [];
    private readonly int width;
    private readonly int height;

    /// <summary>An empty area.</summary>
    public Shelves(int width, int height)
    {
        this.width = width;
        this.height = height;
        shelves.Add(new Shelf(0, height, width));
    }

    private sealed class Shelf(int top, int height, int width)
    {
        public int Top => top;
        public int Height { get; set; } = height;
        public List<(int Left, int Width)> Free { get; } = [(0, width)];
        public bool IsEmpty => Free.Count == 1 && Free[0].Width == width;
    }

    /// <summary>Finds room; null when there is none.</summary>
    public SKRectI? TryAdd(int wide, int high)
    {
        var shelfHeight = Math.Min((high + Step - 1) / Step * Step, height);
        if (high > height || FindShelf(wide, shelfHeight) is not { } shelf)
            return null;
        if (shelf.IsEmpty && shelf.Height > shelfHeight)
        {
            shelves.Insert(shelves.IndexOf(shelf) + 1, new Shelf(shelf.Top + shelfHeight, shelf.Height - shelfHeight, width));
            shelf.Height = shelfHeight;
        }
        var index = shelf.Free.FindIndex(span => span.Width >= wide);
        var (left, room) = shelf.Free[index];
        if (room == wide)
            shelf.Free.RemoveAt(index);
        else
            shelf.Free[index] = (left + wide, room - wide);
        return SKRectI.Create(left, shelf.Top, wide, high);
    }

    /// <summary>Gives the room of a rectangle back.</summary>
    public void Release(SKRectI place)
    {
        var index = shelves.FindIndex(shelf => shelf.Top == place.Top);
        var free = shelves[index].Free;
        var left = place.Left;
        var room = place.Width;
        var at = free.FindIndex(span => span.Left > left);
        if (at < 0)
            at = free.Count;
        // Joins the room with the free rooms behind it and before it.
        if (at < free.Count && left + room == free[at].Left)
        {
            room += free[at].Width;
            free.RemoveAt(at);
        }
        if (at > 0 && free[at - 1].Left + free[at - 1].Width == left)
        {
            at--;
            left = free[at].Left;
            room += free[at].Width;
            free.RemoveAt(at);
        }
        free.Insert(at, (left, room));
        if (shelves[index].IsEmpty)
            Join(index);
    }

    /// <summary>The lowest shelf that is high enough without wasting much; an empty one can be divided.</summary>
    private Shelf? FindShelf(int wide, int high)
    {
        Shelf? best = null;
        foreach (var shelf in shelves)
        {
            var isWasteful = !shelf.IsEmpty && shelf.Height > high * 3 / 2;
            if (shelf.Height < high || isWasteful)
                continue;
            if (best is not null && best.Height <= shelf.Height)
                continue;
            foreach (var (_, room) in shelf.Free)
                if (room >= wide)
                {
                    best = shelf;
                    break;
                }
        }
        return best;
    }

    /// <summary>Empty shelves that touch become one.</summary>
    private void Join(int index)
    {
        if (index + 1 < shelves.Count && shelves[index + 1].IsEmpty)
        {
            shelves[index].Height += shelves[index + 1].Height;
            shelves.RemoveAt(index + 1);
        }
        if (index == 0 || !shelves[index - 1].IsEmpty)
            return;
        shelves[index - 1].Height += shelves[index].Height;
        shelves.RemoveAt(index);
    }
}
