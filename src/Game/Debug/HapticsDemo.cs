using Engine;
using Sdk.Core;
using Sdk.Plugins;

namespace Game.Debug;

/// <summary>Pretends a motor as long as it lives, so that vibrations can be read in the recorder.</summary>
public sealed class HapticsDemo : Component
{
    public void OnClickVibrate() => HapticsManager.Vibrate(500);

    public void OnClickHaptics(HapticTypes type) => HapticsManager.Haptics(type);

    protected override void Awake()
    {
        HapticsManager.Release();
        DeviceHelper.Facts.CanVibrate = true;
        HapticsManager.Init();
    }

    protected override void OnDestroy()
    {
        HapticsManager.Release();
        DeviceHelper.Facts.CanVibrate = false;
    }
}
