namespace Game.Frame;

/// <summary>Who listens to a numbered message, and with what.</summary>
public sealed record MsgHandler(IMsgReceiver Receiver, Action<AEventData?> Callback);
