using SkiaSharp;

namespace Engine.Drawing;

/// <summary>How pictures are coloured where they are drawn.</summary>
/// <param name="Paint">For what Skia draws. All brushes share this one, so only the latest is good.</param>
/// <param name="Ink">The same for what the memory painter draws.</param>
/// <param name="IsGrey">Without colours.</param>
internal readonly record struct Brush(SKPaint Paint, Ink Ink, bool IsGrey)
{
    /// <summary>True when pictures keep their own colours and hide what lies behind.</summary>
    public bool IsPlain => Ink.IsPlain && !IsGrey;
}
