using SkiaSharp;

namespace Engine.Drawing;

/// <summary>Keeps sprites and texts together in few large textures: changing the texture is what costs time.</summary>
internal sealed class Atlas(GRContext? context) : IDisposable
{
    // A card level fills three, the home screen one and a half.
    private const int PageHeight = 1008;

    // Not a power of two: with software OpenGL, rows that are exactly 4 KB apart push each other out of the processor's cache.
    private const int PageWidth = 1040;

    // Larger pictures get a texture of their own.
    private const int LargestSide = 512;

    // An opaque texture is quicker, but loses half a pixel at each edge, which would show in a thin strip.
    private const int ThinnestOpaque = 16;

    // About half a minute of moving pictures; what lay still that long on screen is not counted.
    private const int KeptPictures = 1800;

    // Some ten seconds.
    private const int PicturesBetweenDrops = 600;

    // A sprite counts as out of sight when it was in none of this many pictures, the present one included.
    private const int OutOfSight = 2;

    // Screens of pixels that are kept at most; beyond that, sprites out of sight are dropped.
    private const int MostScreens = 12;

    // Cells in rows leave gaps: a page holds about this share.
    private const float Packed = 0.85f;

    private readonly List<AtlasPage> shared = [];
    private readonly List<AtlasPage> single = [];
    private long picture;

    /// <summary>Null when the pictures lie in memory.</summary>
    public GRContext? Context => context;

    private bool IsFull => Bytes > MostScreens * Math.Max(Screen.Size.X * Screen.Size.Y, PageWidth * PageHeight) * 4;

    public long Bytes
    {
        get
        {
            var sum = 0L;
            foreach (var page in shared)
                sum += page.Bytes;
            foreach (var page in single)
                sum += page.Bytes;
            return sum;
        }
    }

    /// <summary>Counts the pictures and now and then drops what was not drawn for long.</summary>
    public void BeginPicture()
    {
        // Textures are dropped at once when all their sprites have been released, whether they held one picture or several.
        DropEmpty(single);
        DropEmpty(shared);
        picture++;
        if (picture % PicturesBetweenDrops == 0)
            Drop(KeptPictures);
    }

    /// <summary>Frees all that is not on screen, and moves the rest together where that saves a texture.</summary>
    public void Tidy()
    {
        // No picture is being drawn now, so there is one less to count.
        Drop(OutOfSight - 1);
        var cells = shared.SelectMany(static page => page.Cells).OrderByDescending(static cell => cell.Place.Height).ToList();
        var used = cells.Sum(static cell => cell.Place.Width * cell.Place.Height);
        var roomInOnePageLess = (shared.Count - 1) * PageWidth * PageHeight * Packed;
        if (used < roomInOnePageLess)
            Repack(cells);
        context?.PurgeResources();
    }

    /// <summary>Room for a picture; the cell belongs to the caller until it is gone.</summary>
    public AtlasCell Add(int width, int height, bool isOpaque = false)
    {
        var cell = new AtlasCell(Math.Max(1, width), Math.Max(1, height)) { LastDrawn = picture };
        if (width > LargestSide || height > LargestSide)
            AddSingle(cell, isOpaque);
        else
            AddShared(cell);
        return cell;
    }

    /// <summary>Puts a picture into a new cell.</summary>
    public AtlasCell Add(SKImage image, float scale)
    {
        var cell = Add(
            (int)MathF.Ceiling(image.Width * scale),
            (int)MathF.Ceiling(image.Height * scale),
            image.AlphaType == SKAlphaType.Opaque && Math.Min(image.Width, image.Height) >= ThinnestOpaque
        );
        cell.Page.Fill(cell, (image, scale), static (canvas, picture) =>
        {
            canvas.Scale(picture.scale);
            canvas.DrawImage(picture.image, 0, 0, new SKSamplingOptions(SKFilterMode.Linear));
        });
        if (scale == 1)
            cell.Pieces = Pieces.Of(image);
        return cell;
    }

    /// <summary>The pixels of a cell, marked as used.</summary>
    public Patch Use(AtlasCell cell, Vector2 scale)
    {
        cell.LastDrawn = picture;
        return new Patch(cell.Page.Image, cell.Place, scale, HasBorder: true, cell.Pieces, cell.Page.Memory);
    }

    private void AddSingle(AtlasCell cell, bool isOpaque)
    {
        if (IsFull)
            Drop(OutOfSight);
        single.Add(new AtlasPage(context, cell.Room.Width, cell.Room.Height, isOpaque));
        // A new page always has room.
        single[^1].TryTake(cell);
    }

    private void AddShared(AtlasCell cell)
    {
        if (TryShare(cell))
            return;
        // Before a texture is added, what was not drawn for some five seconds makes room; when too much is kept, all that is out of
        // sight.
        Drop(IsFull ? OutOfSight : KeptPictures / 6);
        if (TryShare(cell))
            return;
        shared.Add(new AtlasPage(context, PageWidth, PageHeight));
        shared[^1].TryTake(cell);
    }

    private bool TryShare(AtlasCell cell)
    {
        // Sprites that are added together are also drawn together, such as the parts of a figure, so the page that took the last
        // one is tried first.
        for (var i = shared.Count - 1; i >= 0; i--)
        {
            var page = shared[i];
            if (!page.TryTake(cell))
                continue;
            shared.RemoveAt(i);
            shared.Add(page);
            return true;
        }
        return false;
    }

    /// <summary>Copies the cells into new pages, in the given order.</summary>
    private void Repack(List<AtlasCell> cells)
    {
        // A page in memory is read where it lies, so the old pages go last.
        var old = shared.ToDictionary(static page => page, static page => page.Image.ToRasterImage(true));
        shared.Clear();
        foreach (var cell in cells)
        {
            // Read before the cell gets its new place.
            var from = (Pixels: old[cell.Page], cell.Room);
            AddShared(cell);
            cell.Page.Fill(cell, from, static (canvas, from) =>
                canvas.DrawImage(
                    from.Pixels,
                    from.Room,
                    SKRect.Create(-AtlasCell.Border, -AtlasCell.Border, from.Room.Width, from.Room.Height),
                    SKSamplingOptions.Default
                )
            );
        }
        foreach (var (page, pixels) in old)
        {
            pixels.Dispose();
            page.Dispose();
        }
    }

    /// <summary>Frees the sprites that this many pictures have not shown, and textures that are then empty.</summary>
    private void Drop(int pictures)
    {
        Drop(shared, picture - pictures);
        Drop(single, picture - pictures);
    }

    /// <summary>Frees what was last drawn before a picture.</summary>
    private static void Drop(List<AtlasPage> pages, long before)
    {
        foreach (var page in pages)
            for (var i = page.Cells.Count - 1; i >= 0; i--)
                if (page.Cells[i].LastDrawn < before)
                    page.Cells[i].Free();
        DropEmpty(pages);
    }

    private static void DropEmpty(List<AtlasPage> pages)
    {
        for (var i = pages.Count - 1; i >= 0; i--)
        {
            if (pages[i].Cells.Count > 0)
                continue;
            pages[i].Dispose();
            pages.RemoveAt(i);
        }
    }

    public void Dispose()
    {
        Drop(shared, long.MaxValue);
        Drop(single, long.MaxValue);
    }
}
