namespace Game.Frame;

public sealed partial class EventDispatcher : IEventDispatcher
{
    /// <summary>The same as <see cref="Queue(BaseEvent)"/>.</summary>
    public bool DispatchEvent(BaseEvent message) => Queue(message);

    /// <summary>The same as <see cref="Tell(BaseEvent)"/>.</summary>
    public void DispatchEventImmediately(BaseEvent message) => Tell(message);

    /// <summary>Removes every listener.</summary>
    public void clearEvent()
    {
        lock (gate)
            listeners.Clear();
    }

    public int ListenerCount
    {
        get
        {
            lock (gate)
                return listeners.Values.Sum(static all => all.GetInvocationList().Length);
        }
    }

    /// <summary>Removes all listeners of the name.</summary>
    public void RemoveEventListener(string name)
    {
        lock (gate)
            listeners.Remove(name);
    }
}
