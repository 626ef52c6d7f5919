using Engine;
using Sdk.Core;

namespace Game.Frame;

/// <summary>Decides whether a device is too weak for the full picture. A desktop never is.</summary>
public static class QualityMgr
{
    private const int LeastMegahertz = 1250, LeastMegabytes = 1200, LowWidth = 956, LowHeight = 538;

    /// <summary>What is not known about a device does not count against it.</summary>
    public static bool IsSDTexture =>
        DeviceHelper.Facts is { IsMobile: true } and ({ ProcessorMegahertz: > 0 and < LeastMegahertz } or { MemoryMegabytes: > 0 and < LeastMegabytes });

    /// <summary>The pixels in which to draw for a screen: on a weak device few, in the screen's shape.</summary>
    public static (int scaleWidth, int scaleHeight) ResolutionFor(int width, int height)
    {
        var (w, h) = (Math.Max(LowWidth, width * LowHeight / height), Math.Max(LowHeight, height * LowWidth / width));
        // The odd pixel makes sure that a screen which has this size already takes the change.
        return IsSDTexture && w < width ? (w ^ 1, h) : (width, height);
    }

    /// <summary>Draws in that many pixels from now on.</summary>
    public static void Apply()
    {
        if (!IsSDTexture) return;
        var (width, height) = ResolutionFor((int)Screen.Size.X, (int)Screen.Size.Y);
        Screen.Resize(width, height);
    }
}
