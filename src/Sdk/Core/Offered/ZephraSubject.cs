using Engine;

namespace Sdk.Core;

/// <summary>Gives one node events of its own. The subscriptions end with the node.</summary>
public sealed class ZephraSubject : Component
{
    private readonly SubjectAggregation container = new();

    public bool Subscribe<T>(IEventHandler<T> handler)
        where T : Subject<T>, new() => container.Subscribe(handler);

    public IEventHandler<T> Subscribe<T>(Action<T> func)
        where T : Subject<T>, new() => container.Subscribe(func);

    public bool Unsubscribe<T>(IEventHandler<T> handler)
        where T : Subject<T>, new() => container.Unsubscribe(handler);

    /// <summary>A new event for all who hear its class at this node.</summary>
    public T Notification<T>()
        where T : Subject<T>, new() => container.Trigger<T>();
}
