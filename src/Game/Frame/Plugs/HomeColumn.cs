namespace Game.Frame;

/// <summary>Where on the home bar a feature's button stands.</summary>
public enum HomeColumn
{
    /// <summary>Tasks and events.</summary>
    Left,

    /// <summary>Offers.</summary>
    Right,

    /// <summary>Beside the way into the next level.</summary>
    Bottom,
}
