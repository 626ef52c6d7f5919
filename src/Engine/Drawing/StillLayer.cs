using Engine.UI;
using SkiaSharp;

namespace Engine.Drawing;

/// <summary>
/// The hindmost pictures, a room or large scenery, drawn once and kept for as long as none of them changes. What moves before
/// them then costs one copy, and not shell, walls, floor, furniture and light all over again.
/// </summary>
internal sealed class StillLayer
{
    // Pictures for which a thing must have stood still: keeping costs a whole picture itself.
    private const int StillFor = 12;

    // With fewer layers nothing is saved. In memory one is enough: copying takes a tenth of drawing it larger or smaller.
    private const int Fewest = 3;

    // What the kept picture shows.
    private readonly List<Graphic> kept = [];

    // What stands still now, each with the number of items up to it.
    private readonly List<(Graphic Graphic, int End)> still = [];
    private readonly Queue<Image> putAway = [];
    private SKImage? image;

    // Pictures since the player stirred, after which the sprites that were put away return; 0 until she does.
    private int returning;

    /// <summary>How many items, from the back, are in the kept picture.</summary>
    public int Count { get; private set; }

    /// <summary>
    /// Looks at what stands still now, and drops a kept picture that is no longer true. Answers how many items are worth keeping
    /// anew, or 0.
    /// </summary>
    public int Check(ReadOnlySpan<DrawItem> items, long picture, bool isInMemory)
    {
        ReturnOne();
        FindStill(items, picture);
        if (IsTrue())
            Count = still[kept.Count - 1].End;
        else
            Drop();
        var least = isInMemory ? 1 : Fewest;
        return still.Count > kept.Count && still.Count >= least ? still[^1].End : 0;
    }

    /// <summary>Lists the hindmost scenery that stands still, up to the first thing that moves.</summary>
    private void FindStill(ReadOnlySpan<DrawItem> items, long picture)
    {
        still.Clear();
        for (var i = 0; i < items.Length; i++)
        {
            if (items[i].Graphic is not { } graphic || !Shows(graphic, picture))
                continue;
            var isStill = !graphic.Lively && picture - graphic.ChangedIn >= StillFor;
            if (!isStill || items[i].Branch.Masked is not null || !IsScenery(items[i]))
                return;
            still.Add((graphic, i + 1));
        }
    }

    /// <summary>The kept picture is still true when all that it shows comes first, in the same order.</summary>
    private bool IsTrue()
    {
        if (kept.Count == 0 || still.Count < kept.Count)
            return false;
        for (var i = 0; i < kept.Count; i++)
            if (still[i].Graphic != kept[i])
                return false;
        return true;
    }

    /// <summary>Keeps the picture of these items.</summary>
    public void Keep(SKImage drawn, ReadOnlySpan<DrawItem> items, long picture)
    {
        Drop();
        image = drawn;
        Count = items.Length;
        foreach (ref readonly var item in items)
            if (item.Graphic is { } graphic && Shows(graphic, picture))
                kept.Add(graphic);
    }

    /// <summary>Frees the sprites that the kept picture shows anyway: a room takes up several screens of them.</summary>
    public void PutAway()
    {
        returning = 0;
        foreach (var each in kept.OfType<Image>().Where(static each => each is { IsPutAway: false, Sprite.File: not null }))
        {
            each.IsPutAway = true;
            each.Sprite!.Release();
            putAway.Enqueue(each);
        }
    }

    /// <summary>Has them decoded again on other threads; a moment later they return, one with each picture.</summary>
    public void BringBack()
    {
        if (returning > 0 || putAway.Count == 0)
            return;
        returning = 1;
        foreach (var each in putAway)
            if (each && each.IsRunning)
                each.Preload();
    }

    /// <summary>Begins an area anew: with what is kept, or black.</summary>
    public void Lay(SKCanvas surface, SKRectI area)
    {
        if (image is null)
            surface.Clear(SKColors.Black);
        else
            surface.DrawImage(image, area, area, SKSamplingOptions.Default, Painter.ToCopy(image));
    }

    private static bool Shows(Graphic graphic, long picture) =>
        graphic.Last.Picture == picture && graphic.Last.Appearance.Area is { Width: > 0, Height: > 0 };

    // Small things of the interface change too often, and cost little.
    private static bool IsScenery(in DrawItem item)
    {
        if (item.Branch.Camera == Camera.Room)
            return true;
        var area = item.Graphic!.Last.Appearance.Area;
        return area.Width * area.Height > Screen.Size.X * Screen.Size.Y / 10;
    }

    private void ReturnOne()
    {
        if (returning == 0)
            return;
        returning++;
        if (returning > StillFor && putAway.TryDequeue(out var next))
            next.IsPutAway = false;
    }

    public void Drop()
    {
        image?.Dispose();
        image = null;
        Count = 0;
        kept.Clear();
        // All of them are drawn again at once, so their decoding begins first.
        BringBack();
        while (putAway.TryDequeue(out var each))
            each.IsPutAway = false;
    }
}
