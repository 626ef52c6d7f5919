using Engine.Drawing;
using SkiaSharp;

namespace Engine.UI;

/// <summary>A sprite in the node's rectangle.</summary>
public sealed class Image : Graphic
{
    private Sprite? sprite;
    private ImageMode mode;
    private float fill = 1;
    private float feather;
    private float lean;
    private FillFrom from;
    private bool keepShape;
    private bool grey;
    private bool isStill;
    private string effect = "";

    /// <summary>The picture; null draws a plain rectangle in <see cref="Graphic.Color"/>.</summary>
    public Sprite? Sprite
    {
        get => sprite;
        set
        {
            if (sprite == value)
                return;
            sprite = value;
            if (IsRunning)
                Preload();
            Redraw();
        }
    }

    /// <summary>How the picture fills the rectangle. A sprite with insets is sliced unless said otherwise.</summary>
    public ImageMode Mode
    {
        get => mode;
        set => Set(ref mode, value);
    }

    /// <summary>Share shown in mode <see cref="ImageMode.Filled"/>.</summary>
    public float Fill
    {
        get => fill;
        set
        {
            var before = fill;
            fill = Math.Clamp(value, 0, 1);
            if (fill == before)
                return;
            // A wipe changes only where its soft edge was and where it is now.
            if (IsWipe && sprite is not null && !keepShape && lean == 0 && Math.Max(before, fill) < 1)
                Redraw(SKRect.Union(WipeEdge(before), WipeEdge(fill)));
            else
                Redraw();
        }
    }

    /// <summary>Where a filled picture begins.</summary>
    public FillFrom From
    {
        get => from;
        set => Set(ref from, value);
    }

    /// <summary>Width of a soft edge, for a picture that is filled from the left or right: a wipe.</summary>
    public float Feather
    {
        get => feather;
        set => Set(ref feather, value);
    }

    /// <summary>
    /// How far it bends to the right, as a share of its length from the pivot, where it holds fast: a plant or a curtain in the wind.
    /// </summary>
    public float Lean
    {
        get => lean;
        set => Set(ref lean, value);
    }

    /// <summary>Where it bends furthest, as a share of the way to its far end: at a half, that end holds fast too.</summary>
    public float LeanAt { get; set; } = 1;

    /// <summary>Fits the picture into the rectangle without stretching it.</summary>
    public bool KeepShape
    {
        get => keepShape;
        set => Set(ref keepShape, value);
    }

    /// <summary>Draws without colours, as for a locked thing.</summary>
    public bool Grey
    {
        get => grey;
        set => Set(ref grey, value);
    }

    /// <summary>
    /// Name of an additional effect: "" none, "flash" only the shape in <see cref="Graphic.Color"/>, "add" light. What each does
    /// stands in <see cref="Painter.BrushFor"/>.
    /// </summary>
    public string Effect
    {
        get => effect;
        set => Set(ref effect, value);
    }

    /// <summary>Sets the sprite by name ("icons/coin").</summary>
    public void Show(string sprite) => Sprite = Sprites.Get(sprite);

    /// <summary>Makes the rectangle as large as the sprite.</summary>
    public void SetNativeSize()
    {
        if (sprite is not null)
            Node.Size = sprite.Size;
    }

    /// <inheritdoc/>
    protected override void OnEnable() => Preload();

    /// <summary>Decodes its sprite on another thread: for an image that is to be switched on soon.</summary>
    public void Preload()
    {
        if (sprite is null)
            return;
        var pixels = PixelScale;
        // An image that stands so small is about to spring up; parts of figures stay so.
        var isTiny = pixels < 0.45f * Screen.PixelsPerUnit;
        var scale = (isTiny ? Screen.PixelsPerUnit : pixels) * Stretch;
        // Noted here, so that what has not moved by its first picture is drawn in its own size at once.
        NoteScale(scale);
        sprite.PreloadFor(scale);
    }

    /// <summary>True when the sprite has a solid pixel at the canvas point, for a plainly drawn sprite.</summary>
    public bool Covers(Vector2 canvasPoint)
    {
        if (!Node.Contains(canvasPoint))
            return false;
        var share = (Node.FromCanvas(canvasPoint) - Node.RectMin) / Node.Size;
        return sprite?.IsSolidAt(share with { Y = 1 - share.Y }) ?? true;
    }

    /// <summary>True when the image, at full alpha, hides everything behind its rectangle.</summary>
    internal bool IsOpaque =>
        sprite is null or { IsOpaque: true }
        && (mode != ImageMode.Filled || fill >= 1)
        && !keepShape
        && lean == 0
        && effect.Length == 0
        && Node.Size is { X: > 0, Y: > 0 };

    /// <summary>True when the still layer shows it and its own pixels have been freed.</summary>
    internal bool IsPutAway { get; set; }

    internal override SKRect Bounds
    {
        get
        {
            // Smooth edges are wider by a pixel of the sprite.
            var box = Node.Rect;
            if (sprite is not null)
                box.Inflate(Stretch + Math.Abs(lean) * Reach, Stretch);
            return box;
        }
    }

    internal override void Prepare(Painter painter)
    {
        if (sprite is null || Color.A == 0 || IsPutAway)
            return;
        var stretch = Stretch;
        var scale = painter.PixelScale * stretch;
        isStill = painter.IsSteady || NoteScale(scale);
        painter.Take(sprite, stretch, isStill);
        if (!isStill && !sprite.IsSharp(scale))
            Redraw();
    }

    /// <inheritdoc/>
    public override void Draw(Painter painter)
    {
        var corner = Node.RectMin;
        var size = Node.Size;
        if (Color.A == 0 || size.X <= 0 || size.Y <= 0)
            return;
        // On the surface y points up, in pictures down.
        painter.Surface.Scale(1, -1);
        var box = SKRect.Create(corner.X, -corner.Y - size.Y, size.X, size.Y);
        if (sprite is null)
        {
            painter.FillRect(Part(box), Color);
            return;
        }
        var patch = painter.Take(sprite, Stretch, isStill);
        if (keepShape)
            box = Fitted(box, sprite.Size);
        if (lean != 0)
            DrawLeaning(painter, patch, box);
        else
            DrawUpright(painter, patch, box);
    }

    private void DrawUpright(Painter painter, in Patch patch, SKRect box)
    {
        if (mode == ImageMode.Tiled)
            DrawTiles(painter, patch, box);
        else if (mode != ImageMode.Filled || fill >= 1)
            DrawWhole(painter, patch, box);
        else if (fill > 0 && IsWipe)
            DrawWipe(painter, patch, box);
        else if (fill > 0)
            DrawFilled(painter, patch, box);
    }

    /// <summary>The length of a sprite's unit in units of the node.</summary>
    private float Stretch
    {
        get
        {
            var share = Node.Size / sprite!.Size;
            if (keepShape)
                return Math.Min(share.X, share.Y);
            return IsSliced || mode == ImageMode.Tiled ? 1 : Math.Max(share.X, share.Y);
        }
    }

    /// <summary>From the pivot to the end that is further away.</summary>
    private float Reach => Math.Max(-Node.Rect.Top, Node.Rect.Bottom);

    private bool IsSliced => mode is not (ImageMode.Simple or ImageMode.Tiled) && sprite!.Slice != Vector4.Zero;

    private bool IsWipe => mode == ImageMode.Filled && feather > 0 && from is FillFrom.Left or FillFrom.Right;

    /// <summary>Where the soft edge lies at this fill.</summary>
    private SKRect WipeEdge(float share)
    {
        var far = share * (Node.Size.X + feather);
        var left = from == FillFrom.Left ? Node.Rect.Left + far - feather : Node.Rect.Right - far;
        return Bounds with { Left = left, Right = left + feather };
    }

    private void DrawWhole(Painter painter, in Patch patch, SKRect box)
    {
        if (IsSliced)
            DrawSlices(painter, patch, box);
        else
            painter.PutWhole(patch, box, painter.BrushFor(Color, grey, effect, smooth: !patch.HasBorder));
    }

    /// <summary>Draws strips, each slanted so that it meets the next.</summary>
    private void DrawLeaning(Painter painter, in Patch patch, SKRect box)
    {
        const int Strips = 12;
        var surface = painter.Surface;
        var reach = Reach;
        var height = box.Height / Strips;
        for (var strip = 0; strip < Strips; strip++)
        {
            var top = box.Top + strip * height;
            var aside = Aside(top);
            var slant = (Aside(top + height) - aside) / height;
            surface.Save();
            surface.ClipRect(Bounds with { Top = top, Bottom = top + height });
            surface.Concat(new SKMatrix(1, slant, aside - slant * top, 0, 1, 0, 0, 0, 1));
            DrawUpright(painter, patch, box);
            surface.Restore();
        }

        float Aside(float y) => lean * reach * (1 - MathF.Cos(MathF.PI * y / (reach * LeanAt))) / 2;
    }

    private void DrawFilled(Painter painter, in Patch patch, SKRect box)
    {
        if (from == FillFrom.Clock)
        {
            DrawHalfClock(painter, patch, box, isLeft: false);
            if (fill > 0.5f)
                DrawHalfClock(painter, patch, box, isLeft: true);
            return;
        }
        painter.Surface.Save();
        // A bar needs a smooth end. A band of scenery is cut where it is empty, and a smooth cut would cost time in every pixel.
        painter.Surface.ClipRect(Part(box), SKClipOperation.Intersect, box.Width <= Painter.Backdrop);
        DrawWhole(painter, patch, box);
        painter.Surface.Restore();
    }

    /// <summary>
    /// Draws the right or the left half, up to the hand. Straight cuts are cheap; a wedge would need a new mask and texture in
    /// every picture.
    /// </summary>
    private void DrawHalfClock(Painter painter, in Patch patch, SKRect box, bool isLeft)
    {
        var surface = painter.Surface;
        var reach = box.Width + box.Height;
        var left = new SKRect(box.MidX - reach, box.MidY - reach, box.MidX, box.MidY + reach);
        surface.Save();
        // Cut without smoothing, so that the halves meet without a seam.
        surface.ClipRect(isLeft ? left : left with { Left = box.MidX, Right = box.MidX + reach });
        // The right half is whole once the hand has left it.
        if (isLeft || fill < 0.5f)
        {
            var upright = surface.TotalMatrix;
            surface.RotateDegrees(fill * 360, box.MidX, box.MidY);
            surface.ClipRect(left, SKClipOperation.Intersect, true);
            surface.SetMatrix(upright);
        }
        DrawWhole(painter, patch, box);
        surface.Restore();
    }

    /// <summary>The soft edge is strips of falling alpha: that needs no layer, and no pixel is drawn twice.</summary>
    private void DrawWipe(Painter painter, in Patch patch, SKRect box)
    {
        const int Strips = 24;
        var (start, way) = from == FillFrom.Left ? (box.Left, 1) : (box.Right, -1);
        var solid = fill * (box.Width + feather) - feather;
        for (var strip = 0; strip <= Strips; strip++)
        {
            var near = strip == 0 ? -feather : solid + feather * (strip - 1) / Strips;
            var far = solid + feather * strip / Strips;
            painter.Surface.Save();
            painter.Surface.ClipRect(new SKRect(start + near * way, box.Top - 2, start + far * way, box.Bottom + 2).Standardized);
            painter.PutWhole(
                patch,
                box,
                painter.BrushFor(Color.WithAlpha(Alpha * (1 - strip / (Strips + 1f))), grey, effect, smooth: false)
            );
            painter.Surface.Restore();
        }
    }

    private SKRect Part(SKRect box)
    {
        if (mode != ImageMode.Filled)
            return box;
        switch (from)
        {
            case FillFrom.Left:
                box.Right = box.Left + box.Width * fill;
                break;
            case FillFrom.Right:
                box.Left = box.Right - box.Width * fill;
                break;
            case FillFrom.Bottom:
                box.Top = box.Bottom - box.Height * fill;
                break;
            case FillFrom.Top:
                box.Bottom = box.Top + box.Height * fill;
                break;
        }
        return box;
    }

    private void DrawTiles(Painter painter, in Patch patch, SKRect box)
    {
        var brush = painter.BrushFor(Color, grey, effect, smooth: false);
        var tile = sprite!.Size;
        for (var y = box.Top; y < box.Bottom - 0.01f; y += tile.Y)
        for (var x = box.Left; x < box.Right - 0.01f; x += tile.X)
        {
            var width = Math.Min(tile.X, box.Right - x);
            var height = Math.Min(tile.Y, box.Bottom - y);
            painter.Put(patch, new SKRect(0, 0, width, height), SKRect.Create(x, y, width, height), brush);
        }
    }

    /// <summary>
    /// Corners keep their size, edges grow along, the middle both ways. Too small a rectangle shrinks the corners.
    /// </summary>
    private void DrawSlices(Painter painter, in Patch patch, SKRect box)
    {
        var brush = painter.BrushFor(Color, grey, effect, smooth: false);
        var slice = sprite!.Slice;
        var size = sprite.Size;
        var wide = CornerScale(box.Width, slice.X + slice.Z, size.X);
        var high = CornerScale(box.Height, slice.Y + slice.W, size.Y);
        Span<float> fromX = [0, slice.X, size.X - slice.Z, size.X];
        Span<float> fromY = [0, slice.Y, size.Y - slice.W, size.Y];
        Span<float> toX = [box.Left, box.Left + slice.X * wide, box.Right - slice.Z * wide, box.Right];
        Span<float> toY = [box.Top, box.Top + slice.Y * high, box.Bottom - slice.W * high, box.Bottom];
        for (var y = 0; y < 3; y++)
        for (var x = 0; x < 3; x++)
        {
            var source = new SKRect(fromX[x], fromY[y], fromX[x + 1], fromY[y + 1]);
            var target = new SKRect(toX[x], toY[y], toX[x + 1], toY[y + 1]);
            if (source.Width > 0 && source.Height > 0 && target.Width > 0.001f && target.Height > 0.001f)
                painter.Put(patch, source, target, brush);
        }
    }

    // Where the corners meet there is no middle part that could grow, so the corners grow. Otherwise the picture would have a
    // gap.
    private static float CornerScale(float room, float corners, float whole)
    {
        var cornersMeet = corners >= whole || room < corners;
        return cornersMeet ? room / Math.Max(corners, 1) : 1;
    }

    private static SKRect Fitted(SKRect box, Vector2 size)
    {
        var scale = Math.Min(box.Width / size.X, box.Height / size.Y);
        return SKRect.Create(box.MidX - size.X * scale / 2, box.MidY - size.Y * scale / 2, size.X * scale, size.Y * scale);
    }
}
