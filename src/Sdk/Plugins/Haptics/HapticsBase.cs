namespace Sdk.Plugins;

/// <summary>Vibrations on one kind of device.</summary>
public abstract class HapticsBase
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
        Avaiable = false;
        return was;
    }

    public abstract void Vibrate(long milliseconds);

    public abstract void Haptics(HapticTypes type);
}
