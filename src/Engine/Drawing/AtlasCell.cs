using SkiaSharp;

namespace Engine.Drawing;

/// <summary>A piece of an <see cref="AtlasPage"/>. Its owner asks <see cref="IsGone"/> before each use.</summary>
internal sealed class AtlasCell(int width, int height)
{
    public AtlasPage Page { get; set; } = null!;

    /// <summary>Its place, without the empty pixel all round. Tidying moves it.</summary>
    public SKRectI Place { get; set; } = new(0, 0, width, height);

    /// <summary>The rectangles of a mostly empty picture that are not empty.</summary>
    public SKRect[]? Pieces { get; set; }

    /// <summary>Number of the picture in which it was drawn last.</summary>
    public long LastDrawn { get; set; }

    /// <summary>True once the room was given to another sprite.</summary>
    public bool IsGone { get; private set; }

    /// <summary>Gives the room back.</summary>
    public void Free()
    {
        if (IsGone)
            return;
        IsGone = true;
        Page.Release(this);
    }
}
