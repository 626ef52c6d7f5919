namespace Game.Rooms;

/// <summary>Where the files of rooms come from.</summary>
public interface IRoomSource
{
    /// <summary>False while the server's list of files cannot be reached.</summary>
    bool IsReachable { get; }

    /// <summary>True when all files of the room are on this computer.</summary>
    bool Has(int roomId);

    /// <summary>Gets the list of files and calls back once, with false when it could not be had.</summary>
    void LoadList(Action<bool> onLoaded) => onLoaded(IsReachable);

    /// <summary>
    /// Downloads what is missing. Read once a frame, it gives the share that has arrived; afterwards <see cref="Has"/> says
    /// whether it worked.
    /// </summary>
    IEnumerable<float> Fetch(int roomId);
}
