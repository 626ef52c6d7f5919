using SkiaSharp;

namespace Engine.Drawing;

/// <summary>A piece of an <see cref="AtlasPage"/>. Its owner asks <see cref="IsGone"/> before each use.</summary>
internal sealed class AtlasCell(AtlasPage page, SKRectI place)
{
    public AtlasPage Page { get; } = page;

    /// <summary>Its place, without the empty pixel all round.</summary>
    public SKRectI Place { get; } = place;

    /// <summary>Of a mostly empty picture, the rectangles that show anything.</summary>
    public SKRect[]? Pieces { get; set; }

    /// <summary>Number of the picture in which it was drawn last.</summary>
    public long LastDrawn { get; set; }

    /// <summary>True once the room was given to somebody else.</summary>
    public bool IsGone { get; private set; }

    /// <summary>Gives the room back.</summary>
    public void Free()
    {
        if (IsGone) return;
        IsGone = true;
        Page.Release(this);
    }
}
