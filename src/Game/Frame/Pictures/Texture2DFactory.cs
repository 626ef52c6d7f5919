using Engine;
using Engine.Drawing;
using SkiaSharp;

namespace Game.Frame;

/// <summary>Makes sprites of picture files that were downloaded or kept on disk.</summary>
public sealed class Texture2DFactory : GlobalSystem<Texture2DFactory>
{
    // A small file from outside can claim a size that fills the memory.
    private const int LargestSide = 4096;

    /// <summary>The picture in its own size; null when the bytes are none.</summary>
    public Sprite? CreateTexture(string name, byte[] bytes)
    {
        using var packed = bytes.Length > 0 ? SKImage.FromEncodedData(bytes) : null;
        if (packed is { Width: <= LargestSide, Height: <= LargestSide } && packed.ToRasterImage(true) is { } picture)
            return Sprite.From(picture, new Vector2(picture.Width, picture.Height));
        Log.Warning($"'{name}' is no picture that the game can show");
        return null;
    }

    public void DestroyTexture(Sprite? texture2D) => texture2D?.Release();
}
