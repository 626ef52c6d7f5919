namespace Game.Frame;

/// <summary>The data of a numbered message.</summary>
public abstract class AEventData(int type)
{
    public int EventType => type;
}
