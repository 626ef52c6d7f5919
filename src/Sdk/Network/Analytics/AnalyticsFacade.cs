using Google.Protobuf;
using Sdk.Core;
using Sdk.Storage;

namespace Sdk.Network;

/// <summary>Takes the events of one game. Each is sent with the player's state, so it waits until the save is read.</summary>
public abstract class AnalyticsFacade<T> : Manager<T>
    where T : AnalyticsFacade<T>, new()
{
    private readonly Queue<IMessage> messages = new();

    /// <summary>Whether a new event waits behind the earlier ones.</summary>
    protected virtual bool KeepsOrder => false;

    public void SendEvent(IMessage message)
    {
        var isBehindOthers = KeepsOrder && messages.Count > 0;
        if (isBehindOthers || !StorageManager.Instance.Inited)
            messages.Enqueue(message);
        else
            SendEventImmediately(message);
    }

    public void SendEventImmediately(IMessage message)
    {
        if (Wrap(message) is { } envelope)
            BIManager.Instance.SendEvent(envelope);
    }

    /// <summary>The game's message with the payload inside; null when it has no field for it.</summary>
    protected abstract IMessage? Wrap(IMessage payload);

    protected override void Update(float dt)
    {
        if (messages.Count > 0 && StorageManager.Instance.Inited)
            SendEventImmediately(messages.Dequeue());
    }
}
