namespace Game.Frame;

/// <summary>The event listeners of one owner, removed together.</summary>
public sealed class EventListeners
{
    private readonly List<(string Name, Action<BaseEvent> Listener)> all = [];

    public void Add(string name, Action<BaseEvent> listener)
    {
        EventDispatcher.Instance.AddEventListener(name, listener);
        all.Add((name, listener));
    }

    /// <summary>Calls the same action at each of these events.</summary>
    public void Add(ReadOnlySpan<string> names, Action answer)
    {
        foreach (var name in names)
            Add(name, _ => answer());
    }

    /// <summary>Adds a listener for the event's values by type; an event with other values is logged.</summary>
    public void Add<T>(string name, Action<T> listener) =>
        all.Add((name, EventDispatcher.Instance.AddEventListener(name, listener)));

    public void Add<T1, T2>(string name, Action<T1, T2> listener) =>
        all.Add((name, EventDispatcher.Instance.AddEventListener(name, listener)));

    public void Add<T1, T2, T3>(string name, Action<T1, T2, T3> listener) =>
        all.Add((name, EventDispatcher.Instance.AddEventListener(name, listener)));

    public void RemoveAll()
    {
        foreach (var (name, listener) in all)
            EventDispatcher.Instance.RemoveEventListener(name, listener);
        all.Clear();
    }
}
