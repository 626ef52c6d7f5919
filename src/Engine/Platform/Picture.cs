using Engine.Drawing;
using SkiaSharp;

namespace Engine.Platform;

/// <summary>The game's picture as a file.</summary>
public static class Picture
{
    /// <summary>The file for a picture of anything with a name or path, such as a window.</summary>
    public static string FileOf(string folder, string name) =>
        Path.Combine(folder, string.Concat(name.Select(static letter => char.IsLetterOrDigit(letter) ? letter : '-')) + ".png");

    /// <summary>Draws everything into memory and writes it as PNG.</summary>
    public static void Save(string file)
    {
        using var surface = SKSurface.Create(new SKImageInfo((int)Screen.Size.X, (int)Screen.Size.Y));
        Renderer.Draw(surface.Canvas);
        Write(surface, file);
    }

    /// <summary>Writes a sprite as PNG, or as JPEG when the name ends in ".jpg".</summary>
    public static void Save(Sprite sprite, string file) => Write(sprite.Image, file);

    /// <summary>A sprite as the bytes of a JPEG file; the best quality is 100.</summary>
    public static byte[] ToJpeg(Sprite sprite, int quality) => Encode(sprite.Image, SKEncodedImageFormat.Jpeg, quality);

    internal static void Write(SKSurface surface, string file)
    {
        using var image = surface.Snapshot();
        Write(image, file);
    }

    private static void Write(SKImage image, string file)
    {
        if (Path.GetDirectoryName(Path.GetFullPath(file)) is { } folder)
            Directory.CreateDirectory(folder);
        var isJpeg = file.EndsWith(".jpg", StringComparison.OrdinalIgnoreCase);
        File.WriteAllBytes(file, Encode(image, isJpeg ? SKEncodedImageFormat.Jpeg : SKEncodedImageFormat.Png, 100));
    }

    private static byte[] Encode(SKImage image, SKEncodedImageFormat format, int quality)
    {
        using var pixels = new SKBitmap(new SKImageInfo(image.Width, image.Height, SKColorType.Rgba8888));
        image.ReadPixels(pixels.Info, pixels.GetPixels(), pixels.RowBytes, 0, 0);
        using var data = pixels.Encode(format, quality);
        return data.ToArray();
    }
}
