namespace Sdk.Plugins;

/// <summary>Vibrations on one kind of device.</summary>
public class HapticsBase
{
    private bool init;

    public bool Avaiable { get; protected set; }

    public bool IsHapticsSupported { get; protected set; } = true;

    /// <summary>False when it was set up already.</summary>
    public virtual bool Init()
    {
        var isFirst = !init;
        init = true;
        return isFirst;
    }

    /// <summary>False when it was not set up.</summary>
    public virtual bool Release()
    {
        var was = init;
        init = false;
        return was;
    }

    /// <summary>One vibration of the device's usual length.</summary>
    public virtual void Vibrate(long milliseconds) => PlatformRecorder.Instance.Record(HapticsAndroid.Service, "vibrate");

    public virtual void Haptics(HapticTypes type) { }
}
