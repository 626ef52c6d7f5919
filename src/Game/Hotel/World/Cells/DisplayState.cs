namespace Game.Hotel;

/// <summary>How a hotel looks on the world map. One that was never opened counts as <see cref="Download"/>.</summary>
public enum DisplayState
{
    Unknown = 0,
    Locked = 1,
    Download = 2,
    Decorating = 3,
    Finished = 4,
}
