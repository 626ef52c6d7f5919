using Engine.UI;
using SkiaSharp;

namespace Engine.Drawing;

/// <summary>Compares each picture with the last one and finds the few rectangles in which they differ.</summary>
internal sealed class Changes
{
    private const int Most = 16;

    // Two rectangles become one when that adds no more pixels than this: each costs some calls of its own.
    private const int WorthJoining = 10_000;

    private readonly SKRectI[] areas = new SKRectI[Most];
    private List<Graphic> shown = [];
    private List<Graphic> before = [];
    private int count;

    // The place that the latest unchanged graphic had in the last picture. A graphic that comes after it but had a lower place
    // has changed its order.
    private int placeBefore;
    private long picture = 1;
    private bool isWhole;

    /// <summary>The areas that have to be drawn again, in pixels.</summary>
    public ReadOnlySpan<SKRectI> Areas => areas.AsSpan(0, count);

    /// <summary>The number of the present picture.</summary>
    public long Picture => picture;

    /// <summary>Begins a picture. Without a last one to compare with, <paramref name="everything"/> has to be drawn.</summary>
    public void Begin(SKRectI? everything)
    {
        (shown, before) = (before, shown);
        shown.Clear();
        count = 0;
        placeBefore = 0;
        picture++;
        isWhole = everything is not null;
        if (everything is { } all)
            Append(all);
    }

    /// <summary>Takes what the picture shows, back to front.</summary>
    public void See(Graphic graphic, in Appearance now)
    {
        ref var last = ref graphic.Last;
        if (last.Picture != picture - 1)
        {
            Add(now.Area);
            graphic.ChangedIn = picture;
        }
        else if (last.Place < placeBefore || last.Appearance != now)
        {
            // When two graphics have changed their order, only the one that is now in front is handled here.
            Add(last.Appearance.Area);
            Add(now.Area);
            graphic.ChangedIn = picture;
        }
        else
        {
            placeBefore = last.Place;
        }
        last = (picture, shown.Count, now);
        shown.Add(graphic);
    }

    /// <summary>Takes pixels in which a graphic has changed that is otherwise the same.</summary>
    public void SeePart(Graphic graphic, SKRectI part)
    {
        Add(part);
        graphic.ChangedIn = picture;
    }

    /// <summary>Ends a picture: what is no longer seen leaves a hole.</summary>
    public void End()
    {
        foreach (var graphic in before)
            if (graphic.Last.Picture != picture)
                Add(graphic.Last.Appearance.Area);
    }

    private void Add(SKRectI area)
    {
        // When everything is drawn there is nothing to add; and where things stood in a larger window lies outside this one.
        if (area.IsEmpty || isWhole)
            return;
        var next = 0;
        while (next < count)
        {
            if (Growth(areas[next], area) > WorthJoining)
            {
                next++;
                continue;
            }
            // The larger one may now reach others, so all are looked at again.
            area = JoinWith(next, area);
            next = 0;
        }
        if (count < Most)
        {
            Append(area);
            return;
        }
        // There is no room for another rectangle, so the new one joins the rectangle that grows least by it.
        var best = 0;
        for (var i = 1; i < count; i++)
            if (Growth(areas[i], area) < Growth(areas[best], area))
                best = i;
        Add(JoinWith(best, area));
    }

    private void Append(SKRectI area)
    {
        areas[count] = area;
        count++;
    }

    /// <summary>Takes a rectangle out, and returns the one about it and the given one.</summary>
    private SKRectI JoinWith(int index, SKRectI area)
    {
        var both = SKRectI.Union(areas[index], area);
        count--;
        areas[index] = areas[count];
        return both;
    }

    /// <summary>The pixels that one rectangle about both has more than the two.</summary>
    private static int Growth(SKRectI a, SKRectI b)
    {
        var both = SKRectI.Union(a, b);
        return both.Width * both.Height - a.Width * a.Height - b.Width * b.Height;
    }
}
