namespace Game.Rooms;

/// <summary>Where the files of rooms come from.</summary>
public interface IRoomSource
{
    /// <summary>False while it cannot even be asked for its list of files.</summary>
    bool IsReachable { get; }

    /// <summary>All that the room is drawn from is on this machine.</summary>
    bool Has(int roomId);

    /// <summary>
    /// Fetches what is missing. Asked once a frame, it tells the share that has arrived; afterwards <see cref="Has"/> says how it
    /// went.
    /// </summary>
    IEnumerable<float> Fetch(int roomId);
}
