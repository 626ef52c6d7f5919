namespace Game.Events.Activity;

/// <summary>Where the files of events come from that did not come with the game.</summary>
public interface IEventSource
{
    /// <summary>False while it cannot even be asked for its list of files.</summary>
    bool IsReachable { get; }

    /// <summary>Asked once a frame, it tells the share that has arrived. Afterwards the file stands whole at the path, or not at all.</summary>
    IEnumerable<float> Fetch(string name, string toPath);
}
