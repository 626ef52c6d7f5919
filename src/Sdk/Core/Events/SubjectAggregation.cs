using Engine;

namespace Sdk.Core;

/// <summary>Carries events to those who subscribed. An event is a small record; its type is its name.</summary>
public class SubjectAggregation
{
    private readonly Lock gate = new();
    private readonly Dictionary<Type, Delegate> handlers = [];

    /// <summary>
    /// Hears all events of a type from now on; subscribed twice, each event arrives once and in the first one's turn.
    /// </summary>
    public void Subscribe<T>(Action<T> handler)
        where T : class
    {
        lock (gate)
        {
            var all = handlers.GetValueOrDefault(typeof(T));
            if (all?.GetInvocationList().Contains(handler) != true)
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

    /// <summary>Tells everybody now, on this thread.</summary>
    public void Trigger<T>(T message)
        where T : class
    {
        Delegate? all;
        lock (gate)
            all = handlers.GetValueOrDefault(typeof(T));
        ((Action<T>?)all).Run(message);
    }

    /// <summary>Tells everybody in the next frame: for services that work on other threads.</summary>
    public void TriggerInMainThread<T>(T message)
        where T : class => MainThread.Post(() => Trigger(message));
}
