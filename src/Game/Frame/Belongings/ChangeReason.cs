namespace Game.Frame;

/// <summary>
/// Why something that the player owns has changed. Each of the two games has its own kind, called <c>ItemChangeReasonArgs</c> in
/// both, for its own statistics. A wallet takes the other game's reason for none and reports nothing, so that no change is told
/// twice.
/// </summary>
public abstract class ChangeReason;
