namespace Sdk.Core;

/// <summary>News for the player about her saved game.</summary>
public enum SaveNews
{
    /// <summary>The newest save could not be opened; the game goes on from the best copy.</summary>
    Restored,

    /// <summary>No copy could be opened; a new game begins.</summary>
    Reset,

    DiskFull,

    /// <summary>Saving fails for another reason, mostly a disk or folder that has become read-only.</summary>
    CannotWrite,
}
