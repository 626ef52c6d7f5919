using Engine;
using Sdk.Assets;

namespace Sdk.Core;

/// <summary>Finds out whether the device is a weak one, as the game begins, and then asks less of it. A desktop never is.</summary>
public sealed class QualityManager : Component
{
    private const int LeastMegahertz = 1250;
    private const int LeastMegabytes = 1200;

    /// <summary>Whether the device is weak and gets small pictures.</summary>
    public static bool IsSDTexture { get; private set; }

    public static bool IsLowPowerDevice() => IsSDTexture;

    /// <summary>Halves the frame rate on a weak device. Unknown facts do not count against it.</summary>
    public void MatchQuality()
    {
        var facts = DeviceHelper.Facts;
        var isSlow = facts.ProcessorMegahertz is > 0 and < LeastMegahertz;
        var isSmall = facts.MemoryMegabytes is > 0 and < LeastMegabytes;
        IsSDTexture = facts.IsMobile && (isSlow || isSmall);
        if (IsSDTexture)
            Log.Warning($"A weak device: {facts.ProcessorMegahertz} MHz, {facts.MemoryMegabytes} MB");
        Time.TargetFrameRate = IsSDTexture ? 30 : 60;
        ResourcesManager.UseSDAtlas(IsSDTexture);
    }

    protected override void Awake() => MatchQuality();
}
