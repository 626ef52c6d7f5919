using SkiaSharp;

namespace Engine.Drawing;

/// <summary>Pixels on the graphics processor.</summary>
/// <remarks>
/// Pixels are copied into it and never drawn into it: whenever software OpenGL uses a texture that was once drawn into, it waits for
/// all drawing, dozens of times a picture. Elsewhere, too, a copy is cheaper than a change of target.
/// </remarks>
internal sealed class GlTexture : ITexture
{
    // OpenGL's own numbers.
    private const uint Flat = 0x0DE1; // GL_TEXTURE_2D
    private const uint Rgba = 0x1908; // GL_RGBA
    private const uint Rgba8 = 0x8058; // GL_RGBA8
    private const uint Bgra = 0x80E1; // GL_BGRA
    private const uint Bytes = 0x1401; // GL_UNSIGNED_BYTE

    private readonly GRContext context;
    private readonly uint name;

    public GlTexture(GRContext context, int width, int height, bool isOpaque)
    {
        this.context = context;
        name = Gl.GenTexture();
        Bind();
        // Without a size in its format, the driver may keep the colours in the order in which they come.
        Gl.TexImage2D(Flat, level: 0, keptAs: Rgba, width, height, border: 0, Bgra, Bytes, pixels: 0);
        using var described = new GRBackendTexture(width, height, false, new GRGlTextureInfo(Flat, name, Rgba8));
        Image = SKImage.FromAdoptedTexture(
            context,
            described,
            GRSurfaceOrigin.TopLeft,
            SKColorType.Rgba8888,
            isOpaque ? SKAlphaType.Opaque : SKAlphaType.Premul
        );
    }

    public SKImage Image { get; }

    /// <summary>A copy of an opaque surface, as a texture that was never drawn into.</summary>
    public static SKImage CopyOf(SKSurface surface, GRContext context, SKSizeI size)
    {
        using var pixels = new SKBitmap(size.Width, size.Height, SKColorType.Bgra8888, SKAlphaType.Opaque);
        surface.ReadPixels(pixels.Info, pixels.GetPixels(), pixels.RowBytes, 0, 0);
        var copy = new GlTexture(context, size.Width, size.Height, isOpaque: true);
        copy.Write(pixels, default);
        return copy.Image;
    }

    public void Fill(SKRectI part, Action<SKCanvas> draw)
    {
        using var pixels = new SKBitmap(part.Width, part.Height, SKColorType.Bgra8888, SKAlphaType.Premul);
        using (var canvas = new SKCanvas(pixels))
            draw(canvas);
        Write(pixels, part.Location);
    }

    private void Write(SKBitmap pixels, SKPointI to)
    {
        // What was drawn with the old pixels goes first. Software OpenGL would queue it as a job of its own, which then holds on
        // to its textures.
        context.Flush(submit: true, synchronous: Screen.IsDrawnInSoftware);
        Bind();
        Gl.TexSubImage2D(Flat, level: 0, to.X, to.Y, pixels.Width, pixels.Height, Bgra, Bytes, pixels.GetPixels());
    }

    public void Dispose() => Image.Dispose();

    private void Bind()
    {
        Gl.BindTexture(Flat, name);
        context.ResetContext(GRGlBackendState.TextureBinding);
    }
}
