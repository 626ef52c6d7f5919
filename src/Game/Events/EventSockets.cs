using Game.Events.Activity;
using Game.Frame;

namespace Game.Events;

public static class EventSockets
{
    /// <summary>
    /// Registers a timed event. <paramref name="past"/> gives a ready-made player her progress in the run that is open when she
    /// first signs in.
    /// </summary>
    public static void Activity<T>(this Sockets game, Action<ReadyPlayer>? past = null)
        where T : ModelBase, new() => game.Plugged<EventPlug>().Add(new EventPlug(Model.Of<T>, past));
}
