using SkiaSharp;

namespace Engine.Drawing;

/// <summary>Pixels in plain memory, for a window that is drawn there.</summary>
internal sealed class MemoryTexture : ITexture
{
    private readonly SKBitmap pixels;

    public MemoryTexture(int width, int height, bool isOpaque)
    {
        pixels = new SKBitmap(width, height, SKColorType.Bgra8888, isOpaque ? SKAlphaType.Opaque : SKAlphaType.Premul);
        using var shared = pixels.PeekPixels();
        Image = SKImage.FromPixels(shared);
    }

    public SKImage Image { get; }

    /// <summary>Where the first pixel lies.</summary>
    public nint Address => pixels.GetPixels();

    /// <summary>From one pixel to that below it, in pixels.</summary>
    public int Row => pixels.Width;

    public void Fill(SKRectI part, Action<SKCanvas> draw)
    {
        var info = new SKImageInfo(part.Width, part.Height, SKColorType.Bgra8888, SKAlphaType.Premul);
        using var surface = SKSurface.Create(info, pixels.GetAddress(part.Left, part.Top), pixels.RowBytes);
        draw(surface.Canvas);
    }

    public void Dispose()
    {
        Image.Dispose();
        pixels.Dispose();
    }
}
