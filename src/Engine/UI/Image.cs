using Engine.Drawing;

namespace Engine.UI;

/// <summary>A sprite in the node's rectangle.</summary>
public sealed class Image : Graphic
{
    /// <summary>The picture; null draws a plain rectangle in <see cref="Graphic.Color"/>.</summary>
    public Sprite? Sprite { get; set; }

    /// <summary>How the picture fills the rectangle. A sprite with insets is sliced unless said otherwise.</summary>
    public ImageMode Mode { get; set; }

    /// <summary>Share shown in mode <see cref="ImageMode.Filled"/>.</summary>
    public float Fill { get; set; } = 1;

    /// <summary>Where a filled picture begins.</summary>
    public FillFrom From { get; set; }

    /// <summary>Fits the picture into the rectangle without stretching it.</summary>
    public bool KeepShape { get; set; }

    /// <summary>Draws without colours, as for a locked thing.</summary>
    public bool Grey { get; set; }

    /// <summary>Name of an additional effect: "" none, "flash" white, "add" light.</summary>
    public string Effect { get; set; } = "";

    /// <summary>Sets the sprite by name ("icons/coin").</summary>
    public void Show(string sprite) => Sprite = Resources.Load<Sprite>(sprite);

    /// <summary>Makes the rectangle as large as the sprite.</summary>
    public void SetNativeSize() { if (Sprite is { } sprite) Node.Size = sprite.Size; }

    /// <inheritdoc/>
    public override void Draw(Painter painter) { }
}
