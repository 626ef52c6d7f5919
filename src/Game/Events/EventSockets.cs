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
        where T : ModelBase, new() => game.Activity(static () => Model.Of<T>(), past);

    public static void Activity(this Sockets game, Func<ModelBase> model, Action<ReadyPlayer>? past = null) =>
        game.Plugged<EventPlug>().Add(new EventPlug(model, past));
}
