using Engine.UI;
using SkiaSharp;

namespace Engine.Drawing;

/// <summary>Turns the tree into a picture.</summary>
public static class Renderer
{
    // Pixels beyond a mask's edge within which things are kept ready.
    private const float OutOfSight = 200;

    // Decoded pixels that were not used lately are dropped every 600 pictures, about every ten seconds.
    private const int PicturesBetweenDrops = 600;
    private static readonly Painter Painter = new();
    private static readonly DrawOrder Branch = new();
    private static readonly Changes Changes = new();
    private static readonly Covers Covers = new();
    private static readonly StillLayer Still = new();
    private static readonly SKPaint LayerPaint = new();
    private static Atlas? atlas;
    private static long pictures;

    /// <summary>Turns canvas units into pixels, for what each of the two cameras shows.</summary>
    private readonly record struct Views(Matrix3x2 Room, Matrix3x2 Interface)
    {
        public static Views Now => new(View(Camera.Room), View(Camera.Interface));
    }

    /// <summary>The areas that the last <see cref="Update"/> has drawn again, in pixels.</summary>
    public static ReadOnlySpan<SKRectI> Changed => Changes.Areas;

    internal static long AtlasBytes => atlas?.Bytes ?? 0;

    /// <summary>Draws the whole tree for the present <see cref="Screen"/>.</summary>
    public static void Draw(SKCanvas surface)
    {
        surface.Clear(SKColors.Black);
        Use(surface);
        Draw(surface, DrawOrder.Current.Items, Views.Now);
    }

    /// <summary>Draws again what changed since the last call; false when nothing did. An empty surface gets everything.</summary>
    public static bool Update(SKCanvas surface, bool isEmpty)
    {
        // A graphic may ask for another picture while it is drawn.
        Root.IsChanged = false;
        pictures++;
        if (pictures % PicturesBetweenDrops == 0)
            Decoded.DropOld();
        Use(surface);
        Painter.Atlas?.BeginPicture();
        var items = DrawOrder.Current.Items;
        var views = Views.Now;
        FindChanges(items, views, isEmpty);
        var still = Still.Check(items, Changes.Picture, isInMemory: surface.Context is null);
        if (still > 0)
            Keep(items[..still], views);
        Painter.Memory.Open(surface);
        foreach (var area in Changes.Areas)
            PaintArea(surface, items, views, area);
        return Changes.Areas.Length > 0;
    }

    /// <summary>Draws an area anew, beginning with what hides all behind it, or else with the kept picture.</summary>
    private static void PaintArea(SKCanvas surface, ReadOnlySpan<DrawItem> items, in Views views, SKRectI area)
    {
        surface.Save();
        surface.ClipRect(area);
        var cover = Covers.Over(area);
        if (cover < Still.Count)
            Still.Lay(surface, area);
        Paint(surface, items[Math.Max(cover, Still.Count)..], views, area);
        surface.Restore();
    }

    /// <summary>Draws a node and all below it; <paramref name="toPixels"/> turns canvas units into pixels, y down.</summary>
    public static void Draw(SKCanvas surface, GameObject branch, Matrix3x2 toPixels)
    {
        Use(surface);
        Branch.Collect(branch);
        Draw(surface, Branch.Items, new Views(toPixels, toPixels));
    }

    /// <summary>Draws what one camera shows, but for one branch, in a share of the screen's size.</summary>
    internal static void Draw(SKCanvas surface, Camera camera, Vector2 share, GameObject? except)
    {
        Use(surface);
        var seen = Array.FindAll(DrawOrder.Current.Items.ToArray(), item =>
            item.Branch.Camera == camera && !IsIn(except, item.Node)
        );
        var view = View(camera) * Matrix3x2.CreateScale(share);
        Draw(surface, seen, new Views(view, view));
    }

    private static bool IsIn(GameObject? branch, GameObject node) =>
        branch is not null && (node == branch || node.IsBelow(branch));

    /// <summary>A surface on the graphics processor where the window draws there, else in memory.</summary>
    internal static SKSurface NewSurface(int width, int height, int samples = 1, SKAlphaType alpha = SKAlphaType.Premul)
    {
        var info = new SKImageInfo(width, height, SKColorType.Rgba8888, alpha);
        if (atlas is null)
            return SKSurface.Create(info);
        // A window in memory takes other colours than the processor's own three times as slowly.
        if (atlas.Context is not { } context)
            return SKSurface.Create(info.WithColorType(SKImageInfo.PlatformColorType));
        samples = Math.Clamp(samples, 1, Math.Max(context.GetMaxSurfaceSampleCount(info.ColorType), 1));
        return SKSurface.Create(context, false, info, samples);
    }

    /// <summary>Draws a node and all below it into a picture as large as its rectangle.</summary>
    public static Sprite Capture(GameObject branch, float pixelsPerUnit)
    {
        var size = Vector2.Max(branch.Size, Vector2.One);
        using var surface = NewSurface((int)MathF.Ceiling(size.X * pixelsPerUnit), (int)MathF.Ceiling(size.Y * pixelsPerUnit));
        surface.Canvas.Clear();
        Matrix3x2.Invert(branch.ToCanvas, out var toNode);
        var corner = branch.RectMin;
        Draw(
            surface.Canvas,
            branch,
            toNode
                * Matrix3x2.CreateTranslation(-corner.X, -corner.Y - size.Y)
                * Matrix3x2.CreateScale(pixelsPerUnit, -pixelsPerUnit)
        );
        // Goes through memory, because a picture of the graphics processor cannot be copied into the atlas.
        var drawn = surface.Snapshot();
        var pixels = drawn.ToRasterImage(true);
        if (pixels != drawn)
            drawn.Dispose();
        return Sprite.From(pixels, size);
    }

    /// <summary>
    /// From now on sprites and texts lie ready for a window: on its graphics processor, or without a context in memory.
    /// </summary>
    public static void Open(GRContext? context)
    {
        Release();
        atlas = new Atlas(context);
    }

    /// <summary>Forgets all that lies ready: the window calls it before its drawing context ends.</summary>
    public static void Release()
    {
        Still.Drop();
        atlas?.Dispose();
        atlas = null;
        Painter.Atlas = null;
    }

    /// <summary>Hands back the textures of what is not on screen.</summary>
    internal static void Tidy()
    {
        // Only with software rendering do textures use the game's own memory.
        if (Screen.IsDrawnInSoftware)
            Still.PutAway();
        atlas?.Tidy();
    }

    /// <summary>Called when the player moves again: makes ready what she may move next.</summary>
    internal static void Wake() => Still.BringBack();

    /// <summary>Draws the hindmost items into a picture of their own, which the still layer keeps.</summary>
    private static void Keep(ReadOnlySpan<DrawItem> items, in Views views)
    {
        var size = new SKSizeI((int)Screen.Size.X, (int)Screen.Size.Y);
        using var surface = NewSurface(size.Width, size.Height, alpha: SKAlphaType.Opaque);
        surface.Canvas.Clear(SKColors.Black);
        // Sprites that were put away are drawn here once more: they are decoded together, on other threads.
        Still.BringBack();
        Painter.Memory.Open(surface.Canvas);
        // Given an area, Paint leaves out covered items. The still layer does not watch them: one that was removed later would
        // stay in the kept picture.
        Paint(surface.Canvas, items, views, SKRectI.Create(size));
        // Software OpenGL would wait at each use of a texture that was drawn into.
        var drawn =
            Screen.IsDrawnInSoftware && atlas?.Context is { } context
                ? GlTexture.CopyOf(surface, context, size)
                : surface.Snapshot();
        Still.Keep(drawn, items, Changes.Picture);
    }

    // A picture that is drawn in memory cannot take its pixels from the graphics processor.
    private static void Use(SKCanvas surface) => Painter.Atlas = surface.Context == atlas?.Context ? atlas : null;

    private static Matrix3x2 View(Camera camera)
    {
        var scale = camera.Zoom * Screen.PixelsPerUnit;
        var middle = Screen.Size / 2;
        return new Matrix3x2(
            scale,
            0,
            0,
            -scale,
            middle.X - camera.Position.X * GameObject.WorldUnit * scale,
            middle.Y + camera.Position.Y * GameObject.WorldUnit * scale
        );
    }

    private static void Draw(SKCanvas surface, ReadOnlySpan<DrawItem> items, in Views views)
    {
        // Filling the atlas between two pictures would make the graphics processor finish its work each time.
        if (Painter.Atlas is not null)
            foreach (ref readonly var item in items)
                if (item.Graphic is { } graphic && IsInSight(item, views, out var toPixels))
                {
                    Painter.Aim(item, toPixels);
                    Prepare(graphic);
                }
        Paint(surface, items, views, null);
    }

    private static void FindChanges(ReadOnlySpan<DrawItem> items, in Views views, bool isEmpty)
    {
        var screen = new SKRectI(0, 0, (int)Screen.Size.X, (int)Screen.Size.Y);
        Changes.Begin(isEmpty ? screen : null);
        DrawBranch? masked = null;
        var window = screen;
        var cut = 0;
        FindCovers(items, screen, views);
        // The interface is drawn over the room.
        Camera.Room.IsCovered = Covers.Over(screen) is var cover and >= 0 && items[cover].Branch.Camera == Camera.Interface;
        for (var i = 0; i < items.Length; i++)
        {
            ref readonly var item = ref items[i];
            if (item.Graphic is not { } graphic || !IsInSight(item, views, out var toPixels))
                continue;
            Painter.Aim(item, toPixels);
            if (item.Branch.Masked != masked)
            {
                masked = item.Branch.Masked;
                (window, cut) = Window(masked, screen, views);
            }
            // Read before Prepare, which raises it when the next picture has to show more.
            var look = graphic.Look;
            var bounds = Prepare(graphic);
            // A joint without a picture moves all the time, and changes nothing.
            var area = bounds.IsEmpty ? SKRectI.Empty : Reach(bounds, toPixels, window);
            if (Covers.Over(area) > i)
                area = SKRectI.Empty;
            Changes.See(graphic, new Appearance(toPixels, bounds, Painter.AlphaOf(graphic.Color), Painter.Grey, look, cut, area));
            if (graphic.TakeChangedPart() is { IsEmpty: false } part)
                Changes.SeePart(graphic, Reach(part, toPixels, area));
        }
        Changes.End();
    }

    private static void FindCovers(ReadOnlySpan<DrawItem> items, SKRectI screen, in Views views)
    {
        Covers.Clear();
        for (var i = 0; i < items.Length; i++)
        {
            ref readonly var item = ref items[i];
            if (item.Graphic is not Image { IsOpaque: true } image || !IsInSight(item, views, out var toPixels))
                continue;
            Painter.Aim(item, toPixels);
            if (Painter.AlphaOf(image.Color) < 255)
                continue;
            var pixels = SKRectI.Intersect(screen, Covers.Filled(image.Node.Rect, toPixels));
            for (var branch = item.Branch.Masked; branch is not null; branch = branch.Above?.Masked)
            {
                var mask = branch.Mask!;
                var open = Covers.Filled(mask.Node.Rect, ToPixels(mask.Node, branch, views));
                pixels = mask.Soft > 0 ? SKRectI.Empty : SKRectI.Intersect(pixels, open);
            }
            Covers.Add(i, pixels);
        }
    }

    /// <summary>The pixels that a branch's masks leave open, and a number that changes with everything about them.</summary>
    private static (SKRectI Open, int Cut) Window(DrawBranch? branch, SKRectI open, in Views views)
    {
        var cut = 0;
        for (; branch is not null; branch = branch.Above?.Masked)
        {
            var mask = branch.Mask!;
            var place = ToPixels(mask.Node, branch, views);
            open = Reach(mask.Node.Rect, place, open);
            cut = HashCode.Combine(cut, place, mask.Node.Rect, mask.Soft, mask.Hidden);
        }
        return (open, cut);
    }

    /// <summary>The pixels of an area that a rectangle touches, with some to spare for smooth edges.</summary>
    private static SKRectI Reach(SKRect box, in Matrix3x2 m, SKRectI within)
    {
        const float Spare = 2;
        var middle = Vector2.Transform(new Vector2(box.MidX, box.MidY), m);
        var x = (Math.Abs(m.M11) * box.Width + Math.Abs(m.M21) * box.Height) / 2 + Spare;
        var y = (Math.Abs(m.M12) * box.Width + Math.Abs(m.M22) * box.Height) / 2 + Spare;
        // Cut off first: far outside the screen, places are too large for whole numbers.
        var touched = SKRect.Intersect(within, new SKRect(middle.X - x, middle.Y - y, middle.X + x, middle.Y + y));
        return SKRectI.Ceiling(touched, true);
    }

    /// <summary>Draws what is ready, or only what reaches into an area of changes.</summary>
    private static void Paint(SKCanvas surface, ReadOnlySpan<DrawItem> items, in Views views, SKRectI? area)
    {
        var start = surface.Save();
        DrawBranch? masked = null;
        foreach (ref readonly var item in items)
        {
            if (item.Graphic is not { } graphic)
                continue;
            if (area is { } part && !graphic.Last.Appearance.Area.IntersectsWith(part))
                continue;
            if (!IsInSight(item, views, out var toPixels))
                continue;
            if (item.Branch.Masked != masked)
            {
                EndMasks(surface, masked, start, views);
                masked = item.Branch.Masked;
                BeginMasks(surface, masked, views);
            }
            Painter.Aim(item, toPixels);
            Painter.Surface = surface;
            surface.SetMatrix(Matrix(toPixels));
            try
            {
                graphic.Draw(Painter);
            }
            catch (Exception error)
            {
                Fail(graphic, error);
            }
        }
        EndMasks(surface, masked, start, views);
        surface.RestoreToCount(start);
    }

    /// <summary>False when surely nothing of the item can be seen. Also gives what turns its own units into pixels.</summary>
    private static bool IsInSight(in DrawItem item, in Views views, out Matrix3x2 toPixels)
    {
        toPixels = default;
        // Less than half a step of a pixel's alpha.
        if (item.Branch.Alpha < 0.002f)
            return false;
        toPixels = ToPixels(item.Node, item.Branch, views);
        if (Math.Abs(toPixels.GetDeterminant()) < 1e-8f)
            return false;
        return item.Branch.Masked is not { } masked
            || item.Graphic is not (Image or Label)
            || !IsFar(item.Node, toPixels, masked, views);
    }

    /// <summary>True for rows of a long list that are surely out of sight: their pictures need not even be loaded.</summary>
    private static bool IsFar(GameObject node, in Matrix3x2 matrix, DrawBranch masked, in Views views)
    {
        var size = node.Size;
        var mask = masked.Mask!.Node;
        // A text without a rectangle may be any size.
        if (size.X <= 0 || size.Y <= 0)
            return false;
        var window = ToPixels(mask, masked, views);
        var way = Vector2.Transform(node.RectMin + size / 2, matrix) - Vector2.Transform(mask.RectMin + mask.Size / 2, window);
        var reach =
            (Vector2.TransformNormal(size, matrix).Length() + Vector2.TransformNormal(mask.Size, window).Length()) / 2
            + OutOfSight;
        return way.LengthSquared() > reach * reach;
    }

    /// <summary>Makes ready what the graphic draws with, and gives its bounds.</summary>
    private static SKRect Prepare(Graphic graphic)
    {
        try
        {
            if (Painter.Atlas is not null)
                graphic.Prepare(Painter);
            return graphic.Bounds;
        }
        catch (Exception error)
        {
            Fail(graphic, error);
            return SKRect.Empty;
        }
    }

    private static void Fail(Graphic graphic, Exception error)
    {
        Log.Error(graphic, error);
        // Switched off, because it would fail again in every picture.
        graphic.Enabled = false;
    }

    private static void BeginMasks(SKCanvas surface, DrawBranch? branch, in Views views)
    {
        if (branch is null)
            return;
        BeginMasks(surface, branch.Above?.Masked, views);
        var mask = branch.Mask!;
        SetMatrix(surface, branch, views);
        var turned = mask.Node.CanvasRotation % 90 != 0;
        surface.ClipRect(mask.Node.Rect, SKClipOperation.Intersect, turned);
        if (mask.Soft <= 0)
            return;
        surface.SaveLayer(LayerPaint);
        Painter.Memory.Layers++;
    }

    private static void EndMasks(SKCanvas surface, DrawBranch? branch, int start, in Views views)
    {
        for (; branch is not null; branch = branch.Above?.Masked)
        {
            if (branch.Mask!.Soft <= 0)
                continue;
            SetMatrix(surface, branch, views);
            branch.Mask.FadeEdges(surface);
            surface.Restore();
            Painter.Memory.Layers--;
        }
        // Ends the clips too, and leaves a state to which the next masks can add theirs.
        surface.RestoreToCount(start);
        surface.Save();
    }

    private static void SetMatrix(SKCanvas surface, DrawBranch branch, in Views views) =>
        surface.SetMatrix(Matrix(ToPixels(branch.Mask!.Node, branch, views)));

    private static Matrix3x2 ToPixels(GameObject node, DrawBranch branch, in Views views) =>
        node.ToCanvas * branch.Sink * (branch.Camera == Camera.Room ? views.Room : views.Interface);

    private static SKMatrix Matrix(in Matrix3x2 m) => new(m.M11, m.M21, m.M31, m.M12, m.M22, m.M32, 0, 0, 1);
}
