namespace Game.Frame;

/// <summary>An event: its name, and the data for its listeners.</summary>
public class BaseEvent(string type, params object?[] datas)
{
    public string type { get; set; } = type;

    /// <summary>The event's values, in order; null for none.</summary>
    public object?[]? datas { get; set; } = datas is [] ? null : datas;

    /// <summary>The value at a place, from 0, that not every sender adds. Of another type, it is logged.</summary>
    public T? Optional<T>(int at) => Optional<T?>(at, default);

    public T Optional<T>(int at, T or) => Given.Optional($"Event {type}", datas, at, or);
}
