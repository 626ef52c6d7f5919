using Engine;
using Sdk.Core;

namespace Game.Frame;

/// <summary>Draws fewer pixels on a device that is too slow for the full resolution.</summary>
public static class QualityMgr
{
    private const int LowWidth = 956;
    private const int LowHeight = 538;

    public static bool IsSDTexture => QualityManager.IsSDTexture;

    /// <summary>The pixels in which to draw for a screen: on a weak device few, in the screen's shape.</summary>
    public static (int scaleWidth, int scaleHeight) ResolutionFor(int width, int height)
    {
        var w = Math.Max(LowWidth, width * LowHeight / height);
        var h = Math.Max(LowHeight, height * LowWidth / width);
        if (!IsSDTexture || w >= width)
            return (width, height);
        // The width is one pixel off the screen's shape, as it has been on every device.
        return (w % 2 == 0 ? w + 1 : w - 1, h);
    }

    /// <summary>Draws in that many pixels from now on.</summary>
    public static void Apply()
    {
        if (!IsSDTexture)
            return;
        var (width, height) = ResolutionFor((int)Screen.Size.X, (int)Screen.Size.Y);
        Screen.Resize(width, height);
    }
}
