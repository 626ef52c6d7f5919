using SkiaSharp;

namespace Engine.Platform;

/// <summary>A way to bring pictures into the window.</summary>
internal interface ISurface : IDisposable
{
    /// <summary>The graphics processor that draws; null for a surface in memory.</summary>
    GRContext? Context { get; }

    /// <summary>The surface to draw on, in pixels. It still has the last picture, unless <paramref name="isEmpty"/>.</summary>
    SKSurface Begin(int width, int height, out bool isEmpty);

    /// <summary>Shows the picture.</summary>
    void Show();
}
