using Game.Frame;

namespace Game.Events.Activity;

/// <summary>An event in the game's sockets.</summary>
public sealed record EventPlug(Func<ModelBase> Model, Action<ReadyPlayer>? Past);
