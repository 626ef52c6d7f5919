using Engine;
using Sdk.Core;

namespace Game.Frame;

/// <summary>Carries events by name between features that do not know each other. Any thread may queue one.</summary>
public sealed partial class EventDispatcher : Manager<EventDispatcher>
{
    private readonly Lock gate = new();
    private readonly Dictionary<string, Action<BaseEvent>> listeners = [];
    private readonly Queue<BaseEvent> queue = new();

    /// <summary>Calls the listeners of the name now; an exception of theirs reaches the caller.</summary>
    public static void Tell(string name, params object?[] datas) => Tell(new BaseEvent(name, datas));

    public static void Tell(BaseEvent message)
    {
        foreach (var listener in Instance.ListenersOf(message))
            listener(message);
    }

    /// <summary>
    /// Calls the listeners now, to report something that is done already. One that fails is logged; the others and the caller go
    /// on.
    /// </summary>
    public static void Announce(string name, params object?[] datas) => Announce(new BaseEvent(name, datas));

    public static void Announce(BaseEvent message) => Instance.TellEach(message);

    /// <summary>Calls the listeners in the next frame.</summary>
    public static void Queue(string name, params object?[] datas) => Queue(new BaseEvent(name, datas));

    // Partners' listeners read these events' values as members of a CommonEvent.

    /// <inheritdoc cref="Queue(string, object?[])"/>
    public static void Queue(string name) => Queue(new CommonEvent(name));

    /// <inheritdoc cref="Queue(string, object?[])"/>
    public static void Queue<T>(string name, T data) => Queue(new CommonEvent<T>(name, data));

    /// <inheritdoc cref="Queue(string, object?[])"/>
    public static void Queue<T1, T2>(string name, T1 data1, T2 data2) => Queue(new CommonEvent<T1, T2>(name, data1, data2));

    /// <inheritdoc cref="Queue(string, object?[])"/>
    public static void Queue<T1, T2, T3>(string name, T1 data1, T2 data2, T3 data3) =>
        Queue(new CommonEvent<T1, T2, T3>(name, data1, data2, data3));

    /// <inheritdoc cref="Queue(string, object?[])"/>
    public static void Queue<T1, T2, T3, T4, T5>(string name, T1 data1, T2 data2, T3 data3, T4 data4, T5 data5) =>
        Queue(new CommonEvent<T1, T2, T3, T4, T5>(name, data1, data2, data3, data4, data5));

    /// <summary>False when the event has no listener and is dropped.</summary>
    public static bool Queue(BaseEvent message) => Instance.Enqueue(message);

    /// <summary>Adds a listener; added twice, it is called twice and must be removed twice.</summary>
    public void AddEventListener(string name, Action<BaseEvent> listener)
    {
        lock (gate)
            if (listeners.GetValueOrDefault(name) + listener is { } all)
                listeners[name] = all;
    }

    /// <summary>
    /// Adds a listener that takes the event's values by type, or the event itself by its class. An event with other values is
    /// logged. To remove the listener, hand the returned one to <see cref="RemoveEventListener(string, Action{BaseEvent})"/>.
    /// </summary>
    public Action<BaseEvent> AddEventListener<T>(string name, Action<T> listener) => AddFor(listener, name, (message, hearer) =>
        {
            if (message is T itself)
                listener(itself);
            else if (Given.Read(hearer, message.datas, out T value))
                listener(value);
        });

    public Action<BaseEvent> AddEventListener<T1, T2>(string name, Action<T1, T2> listener) =>
        AddFor(listener, name, (message, hearer) =>
        {
            if (Given.Read(hearer, message.datas, out T1 value1, out T2 value2))
                listener(value1, value2);
        });

    public Action<BaseEvent> AddEventListener<T1, T2, T3>(string name, Action<T1, T2, T3> listener) =>
        AddFor(listener, name, (message, hearer) =>
        {
            if (Given.Read(hearer, message.datas, out T1 value1, out T2 value2, out T3 value3))
                listener(value1, value2, value3);
        });

    /// <summary>Removes one registration of the listener; an unknown one is ignored.</summary>
    public void RemoveEventListener(string name, Action<BaseEvent> listener)
    {
        lock (gate)
        {
            if (!listeners.TryGetValue(name, out var all))
                return;
            if (all - listener is { } rest)
                listeners[name] = rest;
            else
                listeners.Remove(name);
        }
    }

    public bool HasListener(string name)
    {
        lock (gate)
            return listeners.ContainsKey(name);
    }

    // Listeners run outside the lock: another thread's event waits for the next turn of the loop, never for a listener.
    protected override void Update(float dt)
    {
        while (Take() is { } message)
            TellEach(message);
    }

    private bool Enqueue(BaseEvent message)
    {
        lock (gate)
        {
            if (!listeners.ContainsKey(message.type))
                return false;
            queue.Enqueue(message);
            return true;
        }
    }

    private void TellEach(BaseEvent message)
    {
        foreach (var listener in ListenersOf(message))
        {
            try
            {
                listener(message);
            }
            catch (Exception error)
            {
                Log.Error($"Listener of {message.type}", error);
            }
        }
    }

    private Action<BaseEvent> AddFor(Delegate owner, string name, Action<BaseEvent, string> listener)
    {
        // Names the listener in the log when the event has other values.
        var hearer = $"Event {name}, heard by {ClassOf(owner)}";
        Action<BaseEvent> added = message =>
        {
            if (!IsGone(owner))
                listener(message, hearer);
        };
        AddEventListener(name, added);
        return added;
    }

    private static string? ClassOf(Delegate listener)
    {
        var type = listener.Method.DeclaringType;
        while (type?.DeclaringType is { } outer)
            type = outer;
        return type?.Name;
    }

    // A component destroyed in this frame still has its listeners until the frame ends: they are not called any more.
    private static bool IsGone(Delegate listener) => listener.Target is Component { Node.IsDestroyed: true };

    private BaseEvent? Take()
    {
        lock (gate)
            return queue.TryDequeue(out var message) ? message : null;
    }

    // As they are when the event is told: one that is added or removed meanwhile changes nothing.
    private IEnumerable<Action<BaseEvent>> ListenersOf(BaseEvent message)
    {
        Action<BaseEvent>? all;
        lock (gate)
            all = listeners.GetValueOrDefault(message.type);
        return (all?.GetInvocationList() ?? []).Cast<Action<BaseEvent>>().Where(static listener => !IsGone(listener));
    }
}
