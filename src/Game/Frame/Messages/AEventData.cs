namespace Game.Frame;

/// <summary>What a numbered message carries.</summary>
public abstract class AEventData(int type)
{
    public int EventType => type;
}
