using Engine;

namespace Sdk.Core;

/// <summary>
/// Base of all events: <c>class X : Subject&lt;X&gt;</c>. The <see cref="EventManager"/> keeps one of each class with its handlers, and
/// gives out copies, which carry the data.
/// </summary>
public abstract class Subject<T> : ISubject
    where T : Subject<T>, new()
{
    // Replaced and never changed, so an event that is on its way keeps those it began with.
    private IEventHandler<T>[] handlers = [];

    /// <summary>Adds the handler, once. Always true.</summary>
    public bool Subscribe(IEventHandler<T> handler)
    {
        if (!handlers.Contains(handler))
            handlers = [.. handlers, handler];
        return true;
    }

    /// <summary>Always true, also when the handler was not there.</summary>
    public bool Unsubscribe(IEventHandler<T> handler)
    {
        handlers = [.. handlers.Where(each => !each.Equals(handler))];
        return true;
    }

    /// <summary>A new event of this class with the same handlers, and without data.</summary>
    public T Clone() => new() { handlers = handlers };

    /// <summary>Calls all handlers in the order of their subscription. An error is logged and stops nobody.</summary>
    public virtual void Trigger()
    {
        foreach (var handler in handlers)
        {
            try
            {
                Notify(handler);
            }
            catch (Exception error)
            {
                Log.Error(typeof(T).Name, error);
            }
        }
    }

    /// <summary>Calls this one handler.</summary>
    public void Notify(IEventHandler<T>? handler) => handler?.OnNotify((T)this);

    /// <summary>Calls all handlers in the next frame: for services that work on other threads.</summary>
    public virtual void TriggerInMainThread() => EventSpawner.Instance.TriggerInMainThread(this);
}
