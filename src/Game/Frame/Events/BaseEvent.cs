namespace Game.Frame;

/// <summary>An event: its name, and the data for its listeners.</summary>
public class BaseEvent(string type, params object?[] datas)
{
    public string type { get; } = type;

    public object?[] datas { get; protected set; } = datas;

    /// <summary>The event's values, in order, wherever it keeps them.</summary>
    internal virtual object?[] Values => datas;

    /// <summary>The value at a place, from 0, that not every sender adds. Of another type, it is logged.</summary>
    public T? Optional<T>(int at) => Optional<T?>(at, default);

    public T Optional<T>(int at, T or) => Given.Optional($"Event {type}", Values, at, or);
}
