using Engine;
using Sdk.Core;

namespace Game.Frame;

/// <summary>
/// Messages by number, for partners, delivered inside the sender's call. They hear here of lessons, and can end one. The game itself
/// uses <see cref="EventDispatcher"/>.
/// </summary>
public static class GloabelMessageManager
{
    private static Dictionary<int, List<MsgHandler>> handlers => Board.Instance.Handlers;

    /// <summary>The same receiver with the same callback counts once.</summary>
    public static void RegistMsg(IMsgReceiver receiver, int id, Action<AEventData?>? callback)
    {
        if (callback is null || IndexOf(receiver, id, callback) >= 0)
        {
            Log.Warning($"Message {id}: the callback is missing or registered already");
            return;
        }
        handlers.TryAdd(id, []);
        handlers[id].Add(new MsgHandler(receiver, callback));
    }

    public static void RemoveMsg(IMsgReceiver receiver, int id, Action<AEventData?>? callback)
    {
        if (callback is null)
            Log.Warning($"Message {id}: there is no callback to remove");
        var index = IndexOf(receiver, id, callback);
        if (index >= 0)
            handlers[id].RemoveAt(index);
    }

    /// <summary>
    /// Calls each listener once, also those that are added during the call. When one is removed during the call, none is skipped.
    /// </summary>
    public static void SendMsg(IMsgSender? sender, int id, AEventData? data = null)
    {
        if (!handlers.TryGetValue(id, out var all))
        {
            Log.Info($"Message {id} of {sender} is not registered: nobody waits for it");
            return;
        }
        var told = new HashSet<MsgHandler>();
        while (all.Find(each => !told.Contains(each)) is { } next)
        {
            told.Add(next);
            next.Callback(data);
        }
    }

    public static void ClearMsg() => handlers.Clear();

    private static int IndexOf(IMsgReceiver receiver, int id, Action<AEventData?>? callback) =>
        handlers.GetValueOrDefault(id)?.FindIndex(each => each.Receiver == receiver && each.Callback == callback) ?? -1;

    private sealed class Board : Singletion<Board>
    {
        public Dictionary<int, List<MsgHandler>> Handlers { get; } = [];
    }
}
