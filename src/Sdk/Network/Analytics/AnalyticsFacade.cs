using Google.Protobuf;
using Sdk.Core;
using Sdk.Storage;

namespace Sdk.Network;

/// <summary>
/// Where one game tells its events. Each goes out with the player's state, so it has to wait until the save is read.
/// </summary>
public abstract class AnalyticsFacade<T> : Manager<T>
    where T : AnalyticsFacade<T>, new()
{
    private readonly Queue<IMessage> messages = new();

    /// <summary>Whether a new event stands in line behind those that still wait.</summary>
    protected virtual bool KeepsOrder => false;

    public void SendEvent(IMessage message)
    {
        if (!StorageManager.Instance.Inited || KeepsOrder && messages.Count > 0)
            messages.Enqueue(message);
        else
            SendEventImmediately(message);
    }

    public void SendEventImmediately(IMessage message)
    {
        if (Wrap(message) is { } envelope)
            BIManager.Instance.SendEvent(envelope);
    }

    /// <summary>The game's envelope around the payload; null when it has no place for it.</summary>
    protected abstract IMessage? Wrap(IMessage payload);

    protected override void Update(float dt)
    {
        if (messages.Count > 0 && StorageManager.Instance.Inited)
            SendEventImmediately(messages.Dequeue());
    }
}
