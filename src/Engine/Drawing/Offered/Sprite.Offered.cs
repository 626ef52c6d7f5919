namespace Engine.Drawing;

public sealed partial class Sprite
{
    /// <summary>True while its pixels take up memory.</summary>
    public bool HasPixels =>
        own is not null
        || cells.Any(static cell => cell is { IsGone: false })
        || decoded.Any(static picture => picture is { IsDropped: false });
}
