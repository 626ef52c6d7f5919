using SkiaSharp;

namespace Engine.Drawing;

/// <summary>
/// The tools of a graphic for drawing: the surface, turned and scaled to its node, and the settings of its parents.
/// </summary>
public sealed class Painter
{
    /// <summary>Sprites that are wider than this count as scenery.</summary>
    internal const int Backdrop = 1000;

    // Opaque sprites wider than this count as scenery too, such as the pieces of a strip that scrolls.
    private const int OpaqueBackdrop = 800;

    // A part of a sprite that is drawn smaller than this share of itself counts as squeezed.
    private const float MostSqueezed = 0.125f;

    /// <summary>Puts pixels in place of those that are there, without mixing them.</summary>
    internal static readonly SKPaint Copy = new() { BlendMode = SKBlendMode.Src };

    private readonly SKPaint plain = new() { IsAntialias = true };
    private readonly SKPaint paint = new() { IsAntialias = true };

    // The values last given to the paint of all brushes: setting them again would cross into native code for nothing.
    private byte paintAlpha = 255;
    private bool paintSmooth = true;
    private SKBlendMode paintBlend = SKBlendMode.SrcOver;
    private SKColorFilter? paintFilter;

    /// <summary>The surface in the node's own units, y up.</summary>
    public SKCanvas Surface { get; internal set; } = null!;

    /// <summary>Product of the alphas of all groups above.</summary>
    public float Alpha { get; private set; } = 1;

    /// <summary>Pixels in one unit of the node, for choosing a sprite's size.</summary>
    public float PixelScale { get; private set; } = 1;

    /// <summary>Everything is drawn without colours, as below a button that does not react.</summary>
    public bool Grey { get; private set; }

    /// <summary>The <see cref="PixelScale"/> stays as it is, however the node grows.</summary>
    internal bool IsSteady { get; private set; }

    /// <summary>Where sprites and texts lie ready for the window; null when something else is drawn.</summary>
    internal Atlas? Atlas { get; set; }

    /// <summary>Draws what is turned or coloured, where the window lies in memory.</summary>
    internal MemoryPainter Memory { get; } = new();

    /// <summary>Turns the node's own units into pixels, y down.</summary>
    internal Matrix3x2 ToPixels { get; private set; }

    /// <summary>
    /// The paint for an opaque picture, which needs no blending. In memory Skia recognises that by itself, and would be slower
    /// with this paint.
    /// </summary>
    internal static SKPaint? ToCopy(SKImage image) => image.IsTextureBacked ? Copy : null;

    /// <summary>Takes over an item's place and the settings of its parents, before its graphic is made ready or drawn.</summary>
    internal void Aim(in DrawItem item, in Matrix3x2 toPixels)
    {
        var branch = item.Branch;
        Alpha = branch.Alpha;
        Grey = branch.Grey;
        ToPixels = toPixels;
        // In a room nothing loads finer pixels for a moment's squash or a closer look.
        var detailZoom = branch.Camera.DetailZoom;
        IsSteady = detailZoom > 0;
        PixelScale = IsSteady ? detailZoom * Screen.PixelsPerUnit : MathF.Sqrt(Math.Abs(toPixels.GetDeterminant()));
    }

    /// <summary>Finds the sprite's pixels that suit the size at which it is drawn.</summary>
    internal Patch Take(Sprite sprite, float scale = 1, bool still = true) =>
        sprite.Take(Atlas, PixelScale * Math.Abs(scale), still);

    /// <summary>Draws a whole sprite. The brush need not smooth the edges of a patch with a border.</summary>
    internal void PutWhole(in Patch patch, SKRect to, in Brush brush)
    {
        // Scenery in its own size is moved onto whole pixels. If it is opaque too, its pixels are simply copied.
        var isOnPixels = IsScenery(patch) && TryPutOnPixels(patch.Source.Width, ref to);
        if (isOnPixels && patch.IsOpaque && brush.IsPlain)
        {
            Surface.DrawImage(patch.Image, patch.Source, to, SKSamplingOptions.Default, ToCopy(patch.Image));
            return;
        }
        var sampling = isOnPixels ? SKSamplingOptions.Default : Sampling(patch);

        // The memory painter draws what is turned or coloured. Without a texture for it, Skia draws.
        var isTurned = Surface.TotalMatrix is not { SkewX: 0, SkewY: 0 };
        var texture = (isTurned || !brush.IsPlain) && SuitsMemory(brush) ? patch.Memory : null;

        // Skia would show the empty border of an opaque texture in memory. An upright picture leaves it out with the memory painter,
        // too: else it would shift when it begins to fade.
        var avoidsBorder = patch is { Memory: not null, IsOpaque: true } && (texture is null || !isTurned);
        var source = avoidsBorder ? ClearOfBorder(patch) : WithBorder(patch, ref to);

        var place = SKMatrix.CreateScaleTranslation(
            to.Width / source.Width,
            to.Height / source.Height,
            to.Left - source.Left * to.Width / source.Width,
            to.Top - source.Top * to.Height / source.Height
        );
        if (patch.Pieces is null)
            Draw(patch, texture, source, to, place, sampling, brush);
        else
            PutPieces(patch, texture, source, place, sampling, brush);
    }

    private static bool IsScenery(in Patch patch) =>
        patch.Source.Width > Backdrop || (patch.Source.Width > OpaqueBackdrop && patch.IsOpaque);

    /// <summary>Moves a picture in its own size onto whole pixels, which is sharper and costs less; false in any other size.</summary>
    private bool TryPutOnPixels(float width, ref SKRect to)
    {
        if (Surface.TotalMatrix is not { SkewX: 0 } m || Math.Abs(m.ScaleX * to.Width - width) >= 0.01f)
            return false;
        var corner = m.MapPoint(to.Left, to.Top);
        to.Offset((MathF.Round(corner.X) - corner.X) / m.ScaleX, (MathF.Round(corner.Y) - corner.Y) / m.ScaleY);
        return true;
    }

    /// <summary>From the middle of the outermost pixels on, nothing is mixed with the border.</summary>
    private static SKRect ClearOfBorder(in Patch patch) => SKRect.Inflate(patch.Source, -0.5f, -0.5f);

    /// <summary>Taken along, the empty border makes the edges smooth.</summary>
    private static SKRect WithBorder(in Patch patch, ref SKRect to)
    {
        var source = patch.Source;
        if (!patch.HasBorder)
            return source;
        to.Inflate(to.Width / source.Width, to.Height / source.Height);
        return SKRect.Inflate(source, 1, 1);
    }

    /// <summary>True when the memory painter can draw with this brush: it knows no grey.</summary>
    private bool SuitsMemory(in Brush brush) => !brush.IsGrey && Memory.CanDraw(Surface);

    private void PutPieces(
        in Patch patch,
        MemoryTexture? texture,
        SKRect source,
        in SKMatrix place,
        SKSamplingOptions sampling,
        in Brush brush
    )
    {
        var whole = patch.Source;
        var open = Surface.LocalClipBounds;
        foreach (var piece in patch.Pieces!)
        {
            // At the sprite's edge a piece takes the empty border along.
            var from = new SKRect(
                piece.Left == 0 ? source.Left : whole.Left + piece.Left,
                piece.Top == 0 ? source.Top : whole.Top + piece.Top,
                piece.Right == whole.Width ? source.Right : whole.Left + piece.Right,
                piece.Bottom == whole.Height ? source.Bottom : whole.Top + piece.Bottom
            );
            var box = place.MapRect(from);
            if (box.IntersectsWith(open))
                Draw(patch, texture, from, box, place, sampling, brush);
        }
    }

    /// <summary>Draws a part of a texture where <paramref name="place"/> puts its pixels.</summary>
    private void Draw(
        in Patch patch,
        MemoryTexture? texture,
        SKRect from,
        SKRect to,
        in SKMatrix place,
        SKSamplingOptions sampling,
        in Brush brush
    )
    {
        if (texture is not null)
            Memory.Draw(texture, from, Matrix(SKMatrix.Concat(Surface.TotalMatrix, place)), brush.Ink);
        else
            Surface.DrawImage(patch.Image, from, to, sampling, brush.Paint);
    }

    /// <summary>Draws a part of a sprite, given in its own units from the upper left, y down.</summary>
    /// <remarks>Always by Skia: such parts are mostly upright and in their own colours, which is quick anyway.</remarks>
    internal void Put(in Patch patch, SKRect from, SKRect to, in Brush brush)
    {
        var source = new SKRect(
            patch.Source.Left + from.Left * patch.Scale.X,
            patch.Source.Top + from.Top * patch.Scale.Y,
            patch.Source.Left + from.Right * patch.Scale.X,
            patch.Source.Top + from.Bottom * patch.Scale.Y
        );
        // When the middle is squeezed to a strip, the smaller pictures would show a blur of the whole sprite.
        var isSqueezed = Math.Min(to.Width / from.Width, to.Height / from.Height) < MostSqueezed;
        Surface.DrawImage(
            patch.Image,
            source,
            to,
            isSqueezed ? new SKSamplingOptions(SKFilterMode.Linear) : Sampling(patch),
            brush.Paint
        );
    }

    /// <summary>Draws this many parts of the patch's texture, each turned and coloured in its own way.</summary>
    internal void PutMany(in Patch patch, SKRect[] from, SKRotationScaleMatrix[] to, SKColor[] colors, int count, string effect)
    {
        var brush = BrushFor(Color.White, effect: effect, smooth: false);
        if (patch.Memory is { } texture && SuitsMemory(brush))
        {
            var shown = AlphaOf(Color.White) / (255f * 255);
            var node = Matrix(Surface.TotalMatrix);
            for (var i = 0; i < count; i++)
            {
                var cos = to[i].SCos;
                var sin = to[i].SSin;
                var place =
                    Matrix3x2.CreateTranslation(-from[i].Left, -from[i].Top)
                    * new Matrix3x2(cos, sin, -sin, cos, to[i].TX, to[i].TY);
                var color = new Vector3(colors[i].Red, colors[i].Green, colors[i].Blue) / 255;
                Memory.Draw(texture, from[i], place * node, new Ink(color, colors[i].Alpha * shown, effect));
            }
            return;
        }
        // The arrays are longer: what is left over has no size.
        Array.Clear(to, count, to.Length - count);
        Surface.DrawAtlas(
            patch.Image,
            from,
            to,
            colors,
            SKBlendMode.Modulate,
            new SKSamplingOptions(SKFilterMode.Linear),
            brush.Paint
        );
    }

    /// <summary>Sprites in the atlas exist at half size as well; without it, Skia makes the smaller ones itself.</summary>
    internal SKSamplingOptions Sampling(in Patch patch) =>
        Atlas is null && PixelScale < 0.6f * patch.Scale.X
            ? new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear)
            : new SKSamplingOptions(SKFilterMode.Linear);

    /// <summary>The alpha with which a colour is drawn.</summary>
    internal byte AlphaOf(Color color) => (byte)MathF.Round(color.A * Alpha);

    /// <summary>Fills a rectangle, y down, with a plain colour.</summary>
    internal void FillRect(SKRect box, Color color)
    {
        plain.Color = new SKColor(color.R, color.G, color.B, AlphaOf(color));
        Surface.DrawRect(box, plain);
    }

    /// <summary>The brush for pictures in a colour. It is good until the next one is taken.</summary>
    /// <remarks>
    /// Each effect stands here for Skia, and in <see cref="Ink"/> for the memory painter. One that is only here needs a case in
    /// <see cref="SuitsMemory"/>, as grey has.
    /// </remarks>
    internal Brush BrushFor(Color color, bool grey = false, string effect = "", bool smooth = true)
    {
        var alpha = AlphaOf(color);
        var isGrey = grey || Grey;
        var filter =
            isGrey ? Filters.Grey
            : effect == "flash" ? Filters.Cover(color)
            : Filters.Tint(color);
        var blend = effect == "add" ? SKBlendMode.Plus : SKBlendMode.SrcOver;
        if (alpha != paintAlpha)
        {
            paintAlpha = alpha;
            paint.Color = new SKColor(255, 255, 255, alpha);
        }
        if (smooth != paintSmooth)
        {
            paintSmooth = smooth;
            paint.IsAntialias = smooth;
        }
        if (blend != paintBlend)
        {
            paintBlend = blend;
            paint.BlendMode = blend;
        }
        if (filter != paintFilter)
        {
            paintFilter = filter;
            paint.ColorFilter = filter;
        }
        return new Brush(paint, new Ink(new Vector3(color.R, color.G, color.B) / 255, alpha / 255f, effect), isGrey);
    }

    private static Matrix3x2 Matrix(in SKMatrix m) => new(m.ScaleX, m.SkewY, m.SkewX, m.ScaleY, m.TransX, m.TransY);
}
