using SkiaSharp;

namespace Bake;

/// <summary>The results of one SVG file: its measures and its pictures, encoded.</summary>
/// <param name="Measures">
/// Width, height, origin x y, and the nine-slice insets: left top right bottom, all 0 when the sprite keeps its size.
/// </param>
/// <param name="Picture">An exact sprite in its own size; any other in its largest, which the game shrinks as it decodes.</param>
/// <param name="Twice">An exact sprite twice as large; empty for the others.</param>
internal sealed record Baked(float[] Measures, byte[] Picture, byte[] Twice)
{
    public const int MeasureCount = 8;

    // Counts up when the same SVG would give other pictures than before for a reason that Recipe does not tell.
    private const int Version = 3;

    // Icons, and frames whose middle is stretched, show every flaw.
    private static readonly Kind Exact = new(Scale: 2, Quality: null);
    private static readonly Kind Piece = new(Scale: 2, Quality: 85);

    // One and a half fills a screen of 1920 x 1080 pixel for pixel.
    private static readonly Kind Scenery = new(Scale: 1.5f, Quality: 85);

    private const float PieceArea = 20_000;
    private const float SceneryArea = 160_000;

    // Without loss this figure is an effort: more takes half as long again and saves a twentieth.
    private const int LosslessEffort = 25;

    /// <summary>Everything but the SVG that decides what is baked.</summary>
    public static readonly string Recipe = string.Join(
        ' ',
        Version,
        Exact,
        Piece,
        Scenery,
        PieceArea,
        SceneryArea,
        LosslessEffort,
        typeof(SKBitmap).Assembly.GetName().Version,
        typeof(Svg.Skia.SKSvg).Assembly.GetName().Version
    );

    /// <exception cref="BrokenSpriteException">The file would not look as its author meant it.</exception>
    public static Baked From(byte[] svg)
    {
        using var source = new SpriteSource(svg);
        return From([source.Width, source.Height, source.X, source.Y, .. source.Slice], source.Draw);
    }

    public static Baked From(float[] measures, Action<SKCanvas> draw)
    {
        var size = new SKSize(measures[0], measures[1]);
        var area = size.Width * size.Height;
        var kind =
            area >= SceneryArea ? Scenery
            : area < PieceArea || measures[4..].Any(inset => inset > 0) ? Exact
            : Piece;
        using var large = Paint(size, kind.Scale, draw);
        if (kind.Quality is { } quality)
            return new Baked(measures, Encode(large, quality), []);
        using var image = SKImage.FromPixels(large.PeekPixels());
        using var small = Paint(size, 1, canvas =>
            canvas.DrawImage(image, SKRect.Create(size), new SKSamplingOptions(SKFilterMode.Linear))
        );
        return new Baked(measures, Encode(small, null), Encode(large, null));
    }

    /// <summary>The drawing fills whole pixels: half a one at the edge would show as a seam between tiles.</summary>
    private static SKBitmap Paint(SKSize size, float scale, Action<SKCanvas> draw)
    {
        // Skia draws twice as fast in the platform's own order of colours.
        var bitmap = new SKBitmap(
            (int)MathF.Ceiling(size.Width * scale),
            (int)MathF.Ceiling(size.Height * scale),
            SKImageInfo.PlatformColorType,
            SKAlphaType.Premul
        );
        using var canvas = new SKCanvas(bitmap);
        canvas.Clear();
        canvas.Scale(bitmap.Width / size.Width, bitmap.Height / size.Height);
        draw(canvas);
        return bitmap;
    }

    private static byte[] Encode(SKBitmap bitmap, int? quality)
    {
        using var pixels = bitmap.PeekPixels();
        using var data = pixels.Encode(
            new SKWebpEncoderOptions(
                quality is null ? SKWebpEncoderCompression.Lossless : SKWebpEncoderCompression.Lossy,
                quality ?? LosslessEffort
            )
        );
        return data?.ToArray() ?? throw new BrokenSpriteException(1, "is too large");
    }

    /// <summary>How a sort of picture is baked. No quality means no loss; alpha never has any.</summary>
    private sealed record Kind(float Scale, int? Quality);
}
