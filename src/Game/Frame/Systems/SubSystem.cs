namespace Game.Frame;

/// <summary>A service of the game that lives from start to end.</summary>
public abstract class SubSystem
{
    public bool Enable { get; set; } = true;
}
