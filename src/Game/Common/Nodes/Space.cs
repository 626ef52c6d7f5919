namespace Game.Common;

/// <summary>What a place is counted from.</summary>
public enum Space
{
    World = 0,

    /// <summary>The node above.</summary>
    Self = 1,
}
