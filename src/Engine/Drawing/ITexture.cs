using SkiaSharp;

namespace Engine.Drawing;

/// <summary>Pixels that are filled a part at a time.</summary>
internal interface ITexture : IDisposable
{
    /// <summary>What Skia draws with; it shows later parts too.</summary>
    SKImage Image { get; }

    /// <summary>Draws a part anew, on a canvas of its size.</summary>
    void Fill(SKRectI part, Action<SKCanvas> draw);
}
