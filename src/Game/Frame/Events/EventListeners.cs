namespace Game.Frame;

/// <summary>What somebody hears on the event bus, to be given up together.</summary>
public sealed class EventListeners
{
    private readonly List<(string Name, Action<BaseEvent> Listener)> all = [];

    public void Add(string name, Action<BaseEvent> listener)
    {
        EventDispatcher.Instance.AddEventListener(name, listener);
        all.Add((name, listener));
    }

    public void RemoveAll()
    {
        foreach (var (name, listener) in all)
            EventDispatcher.Instance.RemoveEventListener(name, listener);
        all.Clear();
    }
}
