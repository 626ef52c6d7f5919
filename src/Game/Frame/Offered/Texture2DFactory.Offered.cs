using Engine.Drawing;

namespace Game.Frame;

public sealed partial class Texture2DFactory
{
    private const int Side = 2;

    /// <summary>A small black picture, whatever size is asked for: it takes the place of one that has yet to arrive.</summary>
    public Sprite CreateTexture(string name, int width, int height)
    {
        var empty = new RenderTexture(Side, Side) { Name = name };
        empty.CopyFrom(empty);
        return empty.Sprite!;
    }

    /// <summary>Does nothing: a picture that nobody shows frees itself.</summary>
    public void DestroyTexture(Sprite? texture2D) { }

    /// <summary>Does nothing, because no picture is kept here.</summary>
    public void Update(float deltaTime) { }
}
