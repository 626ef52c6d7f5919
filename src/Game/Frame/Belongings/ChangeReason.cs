namespace Game.Frame;

/// <summary>Why something that the player owns has changed. Each of the two games has its own kind, for its statistics.</summary>
public abstract class ChangeReason;
