namespace Game.Common;

/// <summary>Whether a position is relative to the world or to the parent.</summary>
public enum Space
{
    World = 0,

    /// <summary>The parent.</summary>
    Self = 1,
}
