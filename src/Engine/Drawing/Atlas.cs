using SkiaSharp;

namespace Engine.Drawing;

/// <summary>Keeps sprites and texts together in few large textures: changing the texture is what costs time.</summary>
internal sealed class Atlas(GRRecordingContext context) : IDisposable
{
    // A card level fills three, the home screen one and a half.
    private const int PageSize = 1024;

    // Larger pictures get a texture of their own.
    private const int LargestSide = 700;

    // About half a minute of moving pictures; what lay still that long on screen is not counted.
    private const int KeptPictures = 1800;

    private const long MostBytes = 128L << 20;

    private readonly List<AtlasPage> shared = [], single = [];
    private long picture;
    private bool copied;
    private AtlasPage? filling;

    public GRRecordingContext Context => context;

    public long Bytes
    {
        get
        {
            var sum = 0L;
            foreach (var page in shared) sum += page.Bytes;
            foreach (var page in single) sum += page.Bytes;
            return sum;
        }
    }

    /// <summary>Counts the pictures and now and then drops what was not drawn for long.</summary>
    public void BeginPicture()
    {
        // Textures whose sprites were released go at once, also those that they shared.
        copied |= DropEmpty(single) | DropEmpty(shared);
        // Skia keeps the pictures from which sprites were copied, as room for later ones.
        if (copied) (context as GRContext)?.PurgeUnlockedResources(true);
        copied = false;
        if (++picture % 600 == 0) Drop(KeptPictures);
    }

    /// <summary>Frees all that is not on screen, and textures that are mostly empty: what lay there moves in with the others.</summary>
    public void Tidy()
    {
        Drop(1);
        foreach (var page in shared.Where(static page => page.Cells.Sum(static cell => cell.Place.Width * cell.Place.Height) < PageSize * PageSize / 3))
            while (page.Cells.Count > 0) page.Cells[^1].Free();
        DropEmpty(shared);
        (context as GRContext)?.PurgeUnlockedResources(true);
    }

    /// <summary>Says which page is drawn into next; null for none.</summary>
    /// <remarks>
    /// Software OpenGL gives each target a job of its own, and remembers a finished job's target as "being written" until it needs that job again: of
    /// several queued at once, for ever. Each later use of such a page waits for all drawing, dozens of times a picture. So one is finished at a time.
    /// </remarks>
    public void TurnTo(AtlasPage? page)
    {
        if (filling is not null && filling != page && Screen.IsDrawnInSoftware) (context as GRContext)?.Flush(submit: true, synchronous: true);
        filling = page;
    }

    /// <summary>Room for a picture; the cell belongs to the caller until it is gone.</summary>
    public AtlasCell Add(int width, int height, bool isOpaque = false)
    {
        (width, height) = (Math.Max(1, width), Math.Max(1, height));
        var cell = width > LargestSide || height > LargestSide ? AddSingle(width, height, isOpaque) : AddShared(width, height);
        cell.LastDrawn = picture;
        return cell;
    }

    /// <summary>Puts a picture into a new cell.</summary>
    public AtlasCell Add(SKImage image, float scale)
    {
        var cell = Add((int)MathF.Ceiling(image.Width * scale), (int)MathF.Ceiling(image.Height * scale), image.AlphaType == SKAlphaType.Opaque);
        var canvas = cell.Page.BeginFill(cell);
        canvas.Scale(scale);
        canvas.DrawImage(image, 0, 0, new SKSamplingOptions(SKFilterMode.Linear, scale < 1 ? SKMipmapMode.Linear : SKMipmapMode.None));
        cell.Page.EndFill();
        if (scale == 1) cell.Pieces = Pieces.Of(image);
        copied = true;
        return cell;
    }

    /// <summary>The pixels of a cell, marked as used.</summary>
    public Patch Use(AtlasCell cell, Vector2 scale)
    {
        cell.LastDrawn = picture;
        return new Patch(cell.Page.Image, cell.Place, scale, HasBorder: true, cell.Pieces);
    }

    private AtlasCell AddSingle(int width, int height, bool isOpaque)
    {
        if (Bytes > MostBytes) Drop(2);
        var page = new AtlasPage(this, width + 2, height + 2, isOpaque);
        single.Add(page);
        return page.TryAdd(width, height)!;
    }

    private AtlasCell AddShared(int width, int height)
    {
        foreach (var page in shared)
            if (page.TryAdd(width, height) is { } cell) return cell;
        if (shared.Count > 0)
        {
            Drop(Bytes > MostBytes ? 2 : KeptPictures / 6);
            foreach (var page in shared)
                if (page.TryAdd(width, height) is { } cell) return cell;
        }
        shared.Add(new AtlasPage(this, PageSize, PageSize));
        return shared[^1].TryAdd(width, height)!;
    }

    /// <summary>Frees what was not drawn in the last so many pictures, and textures that are then empty.</summary>
    private void Drop(int pictures)
    {
        Drop(shared, picture - pictures);
        Drop(single, picture - pictures);
    }

    private static void Drop(List<AtlasPage> pages, long before)
    {
        foreach (var page in pages)
            for (var i = page.Cells.Count - 1; i >= 0; i--)
                if (page.Cells[i].LastDrawn < before) page.Cells[i].Free();
        DropEmpty(pages);
    }

    private static bool DropEmpty(List<AtlasPage> pages) => pages.RemoveAll(static page =>
    {
        if (page.Cells.Count == 0) page.Dispose();
        return page.Cells.Count == 0;
    }) > 0;

    public void Dispose()
    {
        picture = long.MaxValue / 2;
        Drop(0);
    }
}
