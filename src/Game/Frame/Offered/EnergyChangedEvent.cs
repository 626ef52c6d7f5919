namespace Game.Frame;

// Nothing in the game itself hears these: it listens to EventEnum.CHANGE_ENERGY.

/// <summary>A number changed that a label may count along with.</summary>
public abstract class NumberAnimationEvent(string type) : BaseEvent(type)
{
    /// <summary>Seconds to count; 0 leaves it to the label, as the game always does.</summary>
    public float NumberAnimationDuration { get; set; }
}

/// <summary>The energy changed.</summary>
public sealed class EnergyChangedEvent(bool isUnlimited, int current, int changed)
    : NumberAnimationEvent(EventEnum.ENERGY_CHANGED)
{
    public bool IsEnergyUnlimited { get; } = isUnlimited;

    public int CurrentNumber { get; } = current;

    public int ChangedNumber { get; } = changed;
}
