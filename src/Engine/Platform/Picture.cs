using Engine.Drawing;
using SkiaSharp;

namespace Engine.Platform;

/// <summary>The tree as it stands, drawn anywhere.</summary>
public static class Picture
{
    /// <summary>Draws everything in the size that <see cref="Screen"/> has.</summary>
    public static void Draw(SKCanvas surface)
    {
        surface.Clear(SKColors.Black);
        var painter = new Painter { Surface = surface };
        foreach (var item in DrawOrder.Current.Items)
        {
            if (item.Graphic is null || item.Branch.Alpha <= 0) continue;
            var (m, camera) = (item.Node.ToCanvas, item.Branch.Camera);
            var (unit, at) = (camera.Zoom * Screen.PixelsPerUnit, camera.CanvasToScreen(m.Translation));
            surface.SetMatrix(new SKMatrix(m.M11 * unit, m.M21 * unit, at.X, -m.M12 * unit, -m.M22 * unit, Screen.Size.Y - at.Y, 0, 0, 1));
            painter.Alpha = item.Branch.Alpha;
            item.Graphic.Draw(painter);
        }
        surface.ResetMatrix();
    }

    /// <summary>Draws everything into memory and writes it as PNG.</summary>
    public static void Save(string file)
    {
        using var surface = SKSurface.Create(new SKImageInfo((int)Screen.Size.X, (int)Screen.Size.Y));
        Draw(surface.Canvas);
        Write(surface, file);
    }

    internal static void Write(SKSurface surface, string file)
    {
        using var image = surface.Snapshot();
        using var pixels = new SKBitmap(new SKImageInfo(image.Width, image.Height, SKColorType.Rgba8888));
        image.ReadPixels(pixels.Info, pixels.GetPixels(), pixels.RowBytes, 0, 0);
        if (Path.GetDirectoryName(Path.GetFullPath(file)) is { } folder) Directory.CreateDirectory(folder);
        using var stream = File.Create(file);
        pixels.Encode(stream, SKEncodedImageFormat.Png, 100);
    }
}
