using SkiaSharp;

namespace Engine.Platform;

/// <summary>A way to bring pictures into the window.</summary>
internal interface ISurface : IDisposable
{
    /// <summary>What to draw on, in pixels.</summary>
    SKSurface Begin(int width, int height);

    /// <summary>Shows what was drawn.</summary>
    void Show();
}
