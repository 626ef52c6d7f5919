namespace Game.Frame;

/// <summary>Something that happened: its name, and what its listeners want to know about it.</summary>
public class BaseEvent(string type, params object[] datas)
{
    public string type { get; } = type;

    public object[] datas { get; protected set; } = datas;
}
