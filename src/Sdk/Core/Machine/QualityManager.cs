using Engine;

namespace Sdk.Core;

/// <summary>Tells whether the device is a weak one. A desktop never is.</summary>
public static class QualityManager
{
    private const int LeastMegahertz = 1250;
    private const int LeastMegabytes = 1200;

    /// <summary>Unknown facts do not count against a device.</summary>
    public static bool IsLowPowerDevice()
    {
        var facts = DeviceHelper.Facts;
        var isSlow = facts.ProcessorMegahertz is > 0 and < LeastMegahertz;
        var isSmall = facts.MemoryMegabytes is > 0 and < LeastMegabytes;
        return facts.IsMobile && (isSlow || isSmall);
    }

    /// <summary>Halves the frame rate on a weak device.</summary>
    public static void MatchQuality() => Time.TargetFrameRate = IsLowPowerDevice() ? 30 : 60;
}
