using Sdk.Core;

namespace Sdk.Plugins;

/// <summary>
/// Short vibrations for taps and moments of the game, on devices with a motor, if the player has them switched on.
/// </summary>
public static class HapticsManager
{
    public static bool Active
    {
        get => State.Instance.Active;
        set => State.Instance.Active = value;
    }

    public static HapticsBase Handler => State.Instance.Handler ??= new HapticsAndroid();

    /// <summary>Whether the settings should offer the switch.</summary>
    public static bool Avaiable => State.Instance.Handler is { Avaiable: true };

    public static bool IsHapticsSupported() => State.Instance.Handler is { IsHapticsSupported: true };

    public static void Init()
    {
        Active = true;
        Handler.Init();
    }

    public static void Release() => Handler.Release();

    public static void Vibrate(long milliseconds)
    {
        if (Active)
            Handler.Vibrate(milliseconds);
    }

    public static void Haptics(HapticTypes type)
    {
        if (Active)
            Handler.Haptics(type);
    }

    private sealed class State : Singletion<State>
    {
        public bool Active;
        public HapticsBase? Handler;
    }
}
