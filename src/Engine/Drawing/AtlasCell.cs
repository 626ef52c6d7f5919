using SkiaSharp;

namespace Engine.Drawing;

/// <summary>A piece of an <see cref="AtlasPage"/>. Its owner asks <see cref="IsGone"/> before each use.</summary>
internal sealed class AtlasCell(int width, int height)
{
    /// <summary>Empty pixels on each side of the picture, so that its smooth edges take in none of a neighbour's.</summary>
    public const int Border = 1;

    public AtlasPage Page { get; set; } = null!;

    /// <summary>Its place, without the border. Tidying moves it.</summary>
    public SKRectI Place { get; set; } = new(0, 0, width, height);

    /// <summary>Its place with the border.</summary>
    public SKRectI Room => SKRectI.Inflate(Place, Border, Border);

    /// <summary>The rectangles of a mostly empty picture that are not empty.</summary>
    public SKRect[]? Pieces { get; set; }

    /// <summary>Number of the picture in which it was drawn last.</summary>
    public long LastDrawn { get; set; }

    /// <summary>True once the room was given back: another picture may lie there.</summary>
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
