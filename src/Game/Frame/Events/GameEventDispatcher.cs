using Engine;
using Sdk.Core;

namespace Game.Frame;

/// <summary>
/// Events with up to four typed values, delivered inside the sender's call. All listeners of a key take the same values. The
/// staff's outfits tell their changes here; the rest of the game uses <see cref="EventDispatcher"/>.
/// </summary>
public sealed class GameEventDispatcher : Singletion<GameEventDispatcher>
{
    private readonly Dictionary<string, Delegate> ListenersMap = [];

    /// <summary>A method of an object, or a lambda; a static method is never called.</summary>
    /// <exception cref="ArgumentException">The key's listeners take other values.</exception>
    public void AddListener(string eventKey, Delegate callback)
    {
        var others = ListenersMap.GetValueOrDefault(eventKey);
        if (others is not null && others.GetType() != callback.GetType())
            throw new ArgumentException(
                $"The listeners of '{eventKey}' are {others.GetType()}, not {callback.GetType()}.",
                nameof(callback)
            );
        if (callback.Target is null)
            Log.Warning($"{callback.Method.Name} belongs to no object and will not hear '{eventKey}'");
        ListenersMap[eventKey] = Delegate.Combine(others, callback)!;
    }

    /// <summary>Takes back the last addition of the callback.</summary>
    public void RemoveListener(string eventKey, Delegate? callback)
    {
        if (!ListenersMap.TryGetValue(eventKey, out var all) || all.GetType() != callback?.GetType())
            return;
        if (Delegate.Remove(all, callback) is { } rest)
            ListenersMap[eventKey] = rest;
        else
            ListenersMap.Remove(eventKey);
    }

    // With these forms a lambda that answers something, as () => list.Remove(it), is taken as a listener all the same.

    public void AddListener(string eventKey, Action callback) => AddListener(eventKey, (Delegate)callback);

    public void AddListener<T>(string eventKey, Action<T> callback) => AddListener(eventKey, (Delegate)callback);

    public void AddListener<T1, T2>(string eventKey, Action<T1, T2> callback) => AddListener(eventKey, (Delegate)callback);

    public void AddListener<T1, T2, T3>(string eventKey, Action<T1, T2, T3> callback) =>
        AddListener(eventKey, (Delegate)callback);

    public void AddListener<T1, T2, T3, T4>(string eventKey, Action<T1, T2, T3, T4> callback) =>
        AddListener(eventKey, (Delegate)callback);

    public void RemoveListener(string eventKey, Action callback) => RemoveListener(eventKey, (Delegate)callback);

    public void RemoveListener<T>(string eventKey, Action<T> callback) => RemoveListener(eventKey, (Delegate)callback);

    public void RemoveListener<T1, T2>(string eventKey, Action<T1, T2> callback) => RemoveListener(eventKey, (Delegate)callback);

    public void RemoveListener<T1, T2, T3>(string eventKey, Action<T1, T2, T3> callback) =>
        RemoveListener(eventKey, (Delegate)callback);

    public void RemoveListener<T1, T2, T3, T4>(string eventKey, Action<T1, T2, T3, T4> callback) =>
        RemoveListener(eventKey, (Delegate)callback);

    public Delegate[]? GetMethods(string eventKey) => ListenersMap.GetValueOrDefault(eventKey)?.GetInvocationList();

    public void Dispatch(string eventKey) => Tell<Action>(eventKey, static call => call());

    public void Dispatch<T>(string eventKey, T arg) => Tell<Action<T>>(eventKey, call => call(arg));

    public void Dispatch<T1, T2>(string eventKey, T1 a, T2 b) => Tell<Action<T1, T2>>(eventKey, call => call(a, b));

    public void Dispatch<T1, T2, T3>(string eventKey, T1 a, T2 b, T3 c) =>
        Tell<Action<T1, T2, T3>>(eventKey, call => call(a, b, c));

    public void Dispatch<T1, T2, T3, T4>(string eventKey, T1 a, T2 b, T3 c, T4 d) =>
        Tell<Action<T1, T2, T3, T4>>(eventKey, call => call(a, b, c, d));

    private void Tell<T>(string eventKey, Action<T> tell)
        where T : Delegate
    {
        foreach (var listener in GetMethods(eventKey) ?? [])
        {
            try
            {
                if (listener.Target is not null)
                    tell((T)listener);
            }
            catch (Exception error)
            {
                Log.Error($"Listener of '{eventKey}'", error);
            }
        }
    }
}
