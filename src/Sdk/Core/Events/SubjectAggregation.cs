using System.Collections.Concurrent;

namespace Sdk.Core;

/// <summary>
/// Knows who hears which events. To send one: <c>Trigger&lt;X&gt;().Data(…).Trigger()</c>, where classes without data have no
/// <c>Data</c>.
/// </summary>
public class SubjectAggregation
{
    private readonly ConcurrentDictionary<Type, ISubject> msgTemplates = new();

    /// <summary>Calls the handler for all events of a class from now on.</summary>
    public bool Subscribe<T>(IEventHandler<T> handler)
        where T : Subject<T>, new() => ((T)msgTemplates.GetOrAdd(typeof(T), static _ => new T())).Subscribe(handler);

    /// <summary>Calls the function for all events of a class. The answer ends that, when it is unsubscribed.</summary>
    public IEventHandler<T> Subscribe<T>(Action<T> func)
        where T : Subject<T>, new()
    {
        var handler = new EventFunctor<T>(func);
        Subscribe(handler);
        return handler;
    }

    public bool Unsubscribe<T>(IEventHandler<T> handler)
        where T : Subject<T>, new() => Template<T>()?.Unsubscribe(handler) ?? true;

    /// <summary>A new event for all who hear its class now. Nobody hears it before its own <c>Trigger</c>.</summary>
    public T Trigger<T>()
        where T : Subject<T>, new() => Template<T>()?.Clone() ?? new T();

    private T? Template<T>()
        where T : Subject<T>, new() => (T?)msgTemplates.GetValueOrDefault(typeof(T));
}
