using Engine;

namespace Sdk.Core;

/// <summary>Brings events from other threads into the frame.</summary>
public sealed class EventSpawner : Singletion<EventSpawner>
{
    /// <summary>Sends the event in the next frame. Any thread may call.</summary>
    public void TriggerInMainThread(ISubject? subject) => MainThread.Post(() => Trigger(subject));

    /// <summary>Sends the event at once.</summary>
    public void Trigger(ISubject? subject) => subject?.Trigger();
}
