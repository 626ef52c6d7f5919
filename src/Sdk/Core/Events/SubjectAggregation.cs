using Engine;

namespace Sdk.Core;

/// <summary>Sends events to their subscribers. An event is a small record, and is subscribed to by its type.</summary>
public class SubjectAggregation
{
    private readonly Lock gate = new();
    private readonly Dictionary<Type, Delegate> handlers = [];

    /// <summary>
    /// Calls the handler for all events of a type. A handler that subscribes twice is still called once, in its first place.
    /// </summary>
    public void Subscribe<T>(Action<T> handler)
        where T : class
    {
        lock (gate)
        {
            var all = handlers.GetValueOrDefault(typeof(T));
            if (all is null || !all.GetInvocationList().Contains(handler))
                handlers[typeof(T)] = Delegate.Combine(all, handler);
        }
    }

    public void Unsubscribe<T>(Action<T> handler)
        where T : class
    {
        lock (gate)
        {
            if (Delegate.Remove(handlers.GetValueOrDefault(typeof(T)), handler) is { } rest)
                handlers[typeof(T)] = rest;
            else
                handlers.Remove(typeof(T));
        }
    }

    /// <summary>Calls all subscribers now, on this thread.</summary>
    public void Trigger<T>(T message)
        where T : class
    {
        Delegate? all;
        lock (gate)
            all = handlers.GetValueOrDefault(typeof(T));
        ((Action<T>?)all).Run(message);
    }

    /// <summary>Calls all subscribers in the next frame: for services that work on other threads.</summary>
    public void TriggerInMainThread<T>(T message)
        where T : class => MainThread.Post(() => Trigger(message));
}
