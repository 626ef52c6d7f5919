namespace Game.Frame;

/// <summary>Listens to numbered messages under its own identity.</summary>
public interface IMsgReceiver;
