namespace Game.Frame;

/// <summary>Sends numbered messages.</summary>
public interface IMsgSender;
