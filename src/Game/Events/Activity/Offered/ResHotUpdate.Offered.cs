namespace Game.Events.Activity;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public abstract partial class ResHotUpdate<T>
{
    public bool IsActivityResourcesDownloaded(string activityId) => IsActivityDownloadAllRes(activityId);

    /// <summary>Does nothing: whoever asks for an event's files has them looked for.</summary>
    public void CheckActivityResState(string? activityId = null) { }
}
