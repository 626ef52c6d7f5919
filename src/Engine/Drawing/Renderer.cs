using Engine.UI;
using SkiaSharp;

namespace Engine.Drawing;

/// <summary>Turns the tree into a picture.</summary>
public static class Renderer
{
    // Pixels beyond a mask's edge within which things are kept ready.
    private const float OutOfSight = 200;

    private static readonly Painter Painter = new();
    private static readonly DrawOrder Branch = new();
    private static readonly SKPaint LayerPaint = new();
    private static Atlas? atlas;
    private static long pictures;

    /// <summary>Draws the whole tree for the present <see cref="Screen"/>.</summary>
    public static void Draw(SKCanvas surface)
    {
        // A graphic may ask for another picture while it is drawn.
        Root.IsChanged = false;
        surface.Clear(SKColors.Black);
        if (++pictures % 600 == 0) Decoded.DropOld();
        Use(surface);
        Painter.Atlas?.BeginPicture();
        Draw(surface, DrawOrder.Current.Items, View(Camera.Room), View(Camera.Interface));
    }

    /// <summary>Draws a node and all below it; <paramref name="toPixels"/> turns canvas units into pixels, y down.</summary>
    public static void Draw(SKCanvas surface, GameObject branch, Matrix3x2 toPixels)
    {
        Use(surface);
        Branch.Collect(branch);
        Draw(surface, Branch.Items, toPixels, toPixels);
    }

    /// <summary>Draws a node and all below it into a picture as large as its rectangle.</summary>
    public static Sprite Capture(GameObject branch, float pixelsPerUnit = 0)
    {
        if (pixelsPerUnit <= 0) pixelsPerUnit = Screen.PixelsPerUnit;
        var size = Vector2.Max(branch.Size, Vector2.One);
        var info = new SKImageInfo((int)MathF.Ceiling(size.X * pixelsPerUnit), (int)MathF.Ceiling(size.Y * pixelsPerUnit),
            SKColorType.Rgba8888, SKAlphaType.Premul);
        using var surface = atlas is null ? SKSurface.Create(info) : SKSurface.Create(atlas.Context, true, info);
        surface.Canvas.Clear();
        Matrix3x2.Invert(branch.ToCanvas, out var toNode);
        var corner = branch.RectMin;
        Draw(surface.Canvas, branch, toNode * Matrix3x2.CreateTranslation(-corner.X, -corner.Y - size.Y) * Matrix3x2.CreateScale(pixelsPerUnit, -pixelsPerUnit));
        return Sprite.From(surface.Snapshot(), size);
    }

    /// <summary>Forgets everything on the graphics processor: the window calls it before its drawing context ends.</summary>
    public static void Release()
    {
        atlas?.Dispose();
        atlas = Painter.Atlas = null;
    }

    private static void Use(SKCanvas surface)
    {
        var context = surface.Context;
        if (context is not null && context != atlas?.Context)
        {
            Release();
            atlas = new Atlas(context);
        }
        Painter.Atlas = context is null ? null : atlas;
    }

    private static Matrix3x2 View(Camera camera)
    {
        var scale = camera.Zoom * Screen.PixelsPerUnit;
        var middle = Screen.Size / 2;
        return new Matrix3x2(scale, 0, 0, -scale, middle.X - camera.Position.X * 100 * scale, middle.Y + camera.Position.Y * 100 * scale);
    }

    private static void Draw(SKCanvas surface, ReadOnlySpan<DrawItem> items, in Matrix3x2 room, in Matrix3x2 view)
    {
        // Filling the atlas between two pictures would make the graphics processor change its target each time.
        if (Painter.Atlas is not null)
            foreach (ref readonly var item in items)
                if (item.Graphic is { } graphic && Aim(surface, item, room, view)) Try(graphic, prepare: true);

        var start = surface.Save();
        DrawBranch? masked = null;
        foreach (ref readonly var item in items)
        {
            if (item.Graphic is not { } graphic || !Aim(surface, item, room, view)) continue;
            if (item.Branch.Masked != masked)
            {
                EndMasks(surface, masked, start, room, view);
                BeginMasks(surface, masked = item.Branch.Masked, room, view);
            }
            surface.SetMatrix(Matrix(Painter.ToPixels));
            Try(graphic, prepare: false);
        }
        EndMasks(surface, masked, start, room, view);
        surface.RestoreToCount(start);
    }

    /// <summary>Tells the painter about the item's place; false when nothing of it can be seen.</summary>
    private static bool Aim(SKCanvas surface, in DrawItem item, in Matrix3x2 room, in Matrix3x2 view)
    {
        var alpha = item.Branch.Alpha;
        if (alpha < 0.002f) return false;
        var matrix = item.Node.ToCanvas * item.Branch.Sink * (item.Branch.Camera == Camera.Room ? room : view);
        var area = Math.Abs(matrix.GetDeterminant());
        if (area < 1e-8f) return false;
        if (item.Branch.Masked is { } masked && item.Graphic is Image or Label && IsFar(item.Node, matrix, masked, room, view)) return false;
        Painter.Surface = surface;
        Painter.Alpha = alpha;
        Painter.Grey = item.Branch.Grey;
        Painter.ToPixels = matrix;
        Painter.PixelScale = MathF.Sqrt(area);
        return true;
    }

    /// <summary>True for rows of a long list that are surely out of sight: their pictures need not even be loaded.</summary>
    private static bool IsFar(GameObject node, in Matrix3x2 matrix, DrawBranch masked, in Matrix3x2 room, in Matrix3x2 view)
    {
        var (size, mask) = (node.Size, masked.Mask!.Node);
        // A text without a rectangle may be any size.
        if (size.X <= 0 || size.Y <= 0) return false;
        var window = mask.ToCanvas * (masked.Camera == Camera.Room ? room : view);
        var way = Vector2.Transform(node.RectMin + size / 2, matrix) - Vector2.Transform(mask.RectMin + mask.Size / 2, window);
        var reach = (Vector2.TransformNormal(size, matrix).Length() + Vector2.TransformNormal(mask.Size, window).Length()) / 2 + OutOfSight;
        return way.LengthSquared() > reach * reach;
    }

    private static void Try(Graphic graphic, bool prepare)
    {
        try
        {
            if (prepare) graphic.Prepare(Painter);
            else graphic.Draw(Painter);
        }
        catch (Exception error)
        {
            Log.Error(graphic, error);
            // It would fail again in every picture.
            graphic.Enabled = false;
        }
    }

    private static void BeginMasks(SKCanvas surface, DrawBranch? branch, in Matrix3x2 room, in Matrix3x2 view)
    {
        if (branch is null) return;
        BeginMasks(surface, branch.Above?.Masked, room, view);
        var mask = branch.Mask!;
        SetMatrix(surface, branch, room, view);
        var (corner, size) = (mask.Node.RectMin, mask.Node.Size);
        var turned = mask.Node.CanvasRotation % 90 != 0;
        surface.ClipRect(SKRect.Create(corner.X, corner.Y, size.X, size.Y), SKClipOperation.Intersect, turned);
        if (mask.Soft > 0) surface.SaveLayer(LayerPaint);
    }

    private static void EndMasks(SKCanvas surface, DrawBranch? branch, int start, in Matrix3x2 room, in Matrix3x2 view)
    {
        for (; branch is not null; branch = branch.Above?.Masked)
        {
            if (branch.Mask!.Soft <= 0) continue;
            SetMatrix(surface, branch, room, view);
            branch.Mask.FadeEdges(surface);
            surface.Restore();
        }
        surface.RestoreToCount(start);
        surface.Save();
    }

    private static void SetMatrix(SKCanvas surface, DrawBranch branch, in Matrix3x2 room, in Matrix3x2 view) =>
        surface.SetMatrix(Matrix(branch.Mask!.Node.ToCanvas * branch.Sink * (branch.Camera == Camera.Room ? room : view)));

    private static SKMatrix Matrix(in Matrix3x2 m) => new(m.M11, m.M21, m.M31, m.M12, m.M22, m.M32, 0, 0, 1);
}
