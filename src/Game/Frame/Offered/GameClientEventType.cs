namespace Game.Frame;

/// <summary>For partners who number their messages by a type: the game itself names none of them.</summary>
public enum GameClientEventType;
