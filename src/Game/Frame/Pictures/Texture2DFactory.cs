using Engine;
using Engine.Drawing;

namespace Game.Frame;

/// <summary>Makes sprites of picture files that were downloaded or kept on disk.</summary>
public sealed partial class Texture2DFactory : GlobalSystem<Texture2DFactory>
{
    /// <summary>The picture in its own size; null when the bytes are none.</summary>
    public Sprite? CreateTexture(string name, byte[] bytes)
    {
        if (Sprite.From(bytes, name) is { } picture)
            return picture;
        Log.Warning($"'{name}' is no picture that the game can show");
        return null;
    }
}
