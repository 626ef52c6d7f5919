namespace Game.Hotel;

/// <summary>How a hotel looks on the world map.</summary>
public enum DisplayState
{
    Unknown = 0,

    /// <summary>Closed once more, for the show in which it opens.</summary>
    Locked = 1,

    /// <summary>Not open yet, or its files are missing.</summary>
    Download = 2,

    /// <summary>Open.</summary>
    Decorating = 3,

    /// <summary>The game never sets it; scripts may.</summary>
    Finished = 4,
}
