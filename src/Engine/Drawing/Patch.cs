using SkiaSharp;

namespace Engine.Drawing;

/// <summary>Where the pixels of a sprite lie.</summary>
/// <param name="Image">The picture that holds them, among others.</param>
/// <param name="Source">Their place in it.</param>
/// <param name="Scale">Pixels in one unit of the sprite.</param>
/// <param name="HasBorder">An empty pixel lies all round: drawn with it, edges are smooth without further cost.</param>
/// <param name="Pieces">Of a mostly empty sprite, the rectangles that show anything, from the corner of its place.</param>
/// <param name="Memory">The texture that holds them in memory; null for any other.</param>
internal readonly record struct Patch(
    SKImage Image,
    SKRect Source,
    Vector2 Scale,
    bool HasBorder = false,
    SKRect[]? Pieces = null,
    MemoryTexture? Memory = null
)
{
    public bool IsOpaque => Image.AlphaType == SKAlphaType.Opaque;
}
