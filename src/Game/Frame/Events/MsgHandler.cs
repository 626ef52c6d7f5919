namespace Game.Frame;

/// <summary>A receiver of a numbered message, and its callback.</summary>
public sealed record MsgHandler(IMsgReceiver Receiver, Action<AEventData?> Callback);
