using SkiaSharp;

namespace Engine.Drawing;

/// <summary>Pixels that are only ever copied there, never drawn into.</summary>
internal interface ITexture : IDisposable
{
    /// <summary>What Skia draws with; it shows later copies too.</summary>
    SKImage Image { get; }

    /// <summary>Copies a part of a picture in blue, green, red, alpha to a place.</summary>
    void Write(SKBitmap pixels, SKRectI part, SKPointI to);
}
