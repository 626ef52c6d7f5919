using System.Runtime.CompilerServices;
using SkiaSharp;

namespace Engine.Drawing;

/// <summary>An opaque picture of a fixed size into which a camera can be drawn, again and again.</summary>
public sealed class RenderTexture(int width, int height)
{
    private static readonly SKSamplingOptions Smooth = new(SKFilterMode.Linear);
    private static readonly SKPoint[] Corners = [new(1, 1), new(-1, 1), new(1, -1), new(-1, -1)];

    // All that were drawn into and are still in use.
    private static readonly ConditionalWeakTable<RenderTexture, object?> Drawn = [];

    private SKSurface? surface;

    /// <summary>Nothing is drawn or blurred: for long runs without a screen, where that would take most of the time.</summary>
    public static bool StaysBlack { get; set; }

    /// <summary>Says who made the picture, for debugging. Its next sprites bear it too.</summary>
    public string Name { get; set; } = Sprite.Unnamed;

    /// <summary>In pixels.</summary>
    public int Width { get; } = Math.Max(width, 1);

    /// <summary>In pixels.</summary>
    public int Height { get; } = Math.Max(height, 1);

    /// <summary>Samples of each pixel on a graphics processor, which smooths edges with them; a picture in memory needs none.</summary>
    public int AntiAliasing
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            // The next drawing takes a new one; what is shown until then stays.
            surface?.Dispose();
            surface = null;
        }
    } = 1;

    /// <summary>The sprite of the last drawing. Each drawing makes a new sprite and frees the one before.</summary>
    public Sprite? Sprite { get; private set; }

    private SKSurface Surface
    {
        get
        {
            Drawn.TryAdd(this, null);
            surface ??= Renderer.NewSurface(Width, Height, AntiAliasing, SKAlphaType.Opaque);
            return surface;
        }
    }

    private SKCanvas Canvas => Surface.Canvas;

    /// <summary>Draws what the camera shows in the whole window, but for one node and all below it.</summary>
    public void Draw(Camera camera, GameObject? except = null)
    {
        Canvas.Clear(SKColors.Black);
        if (!StaysBlack)
            Renderer.Draw(Canvas, camera, new Vector2(Width, Height) / Screen.Size, except);
        Keep();
    }

    /// <summary>Takes another picture, stretched or shrunk to fit.</summary>
    public void CopyFrom(RenderTexture source)
    {
        using var picture = source.Snapshot();
        Canvas.Clear(SKColors.Black);
        Canvas.DrawImage(picture, SKRect.Create(Width, Height), Smooth);
        Keep();
    }

    /// <summary>Makes each pixel the mean of four places diagonally about it, once for each distance.</summary>
    public void Blur(IEnumerable<float> offsets)
    {
        if (StaysBlack)
            offsets = [];
        using var paint = new SKPaint();
        foreach (var offset in offsets)
        {
            using var picture = Snapshot();
            for (var i = 0; i < Corners.Length; i++)
            {
                var shift = SKMatrix.CreateTranslation(Corners[i].X * (offset + 0.5f), Corners[i].Y * (offset + 0.5f));
                using var shader = picture.ToShader(SKShaderTileMode.Clamp, SKShaderTileMode.Clamp, Smooth, shift);
                // A whole, a half, a third and a quarter over each other weigh the same.
                paint.Shader = shader;
                paint.Color = SKColors.White.WithAlpha((byte)(255 / (i + 1)));
                Canvas.DrawPaint(paint);
            }
        }
        Keep();
    }

    /// <summary>The pixels, row by row from the upper left.</summary>
    public unsafe Color[] ReadPixels()
    {
        var pixels = new Color[Width * Height];
        using var picture = Snapshot();
        fixed (Color* into = pixels)
            picture.ReadPixels(
                new SKImageInfo(Width, Height, SKColorType.Rgba8888, SKAlphaType.Unpremul),
                (nint)into,
                Width * sizeof(Color),
                0,
                0
            );
        return pixels;
    }

    /// <summary>Frees its memory; the next drawing takes new.</summary>
    public void Release()
    {
        Sprite?.Release();
        surface?.Dispose();
        Sprite = null;
        surface = null;
    }

    /// <summary>All go on in memory, since the drawing context is about to end.</summary>
    internal static void MoveAllToMemory()
    {
        foreach (var (each, _) in Drawn)
        {
            if (each.surface is not { Context: not null } old)
                continue;
            each.surface = SKSurface.Create(new SKImageInfo(each.Width, each.Height, SKColorType.Rgba8888, SKAlphaType.Opaque));
            using var pixels = each.surface.PeekPixels();
            old.ReadPixels(pixels.Info, pixels.GetPixels(), pixels.RowBytes, 0, 0);
            each.Sprite?.Replace(each.Snapshot());
            old.Dispose();
        }
    }

    private SKImage Snapshot() => Surface.Snapshot();

    private void Keep()
    {
        Sprite?.Release();
        Sprite = Sprite.From(Snapshot(), new Vector2(Width, Height), slice: default, isBrief: true, Name);
    }
}
