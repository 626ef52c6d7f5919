namespace Game.Frame;

/// <summary>A service of the game that lives from start to end.</summary>
public abstract class SubSystem
{
    public bool Enable { get; set; } = true;

    /// <summary>For whoever keeps a subsystem of its own; the frame ticks an <see cref="IUpdatable"/> instead.</summary>
    public virtual void Update() { }
}
