namespace Game.Events.Activity;

public abstract partial class ResHotUpdate<T>
{
    public bool IsActivityResourcesDownloaded(string activityId) => IsActivityDownloadAllRes(activityId);

    /// <summary>Does nothing: whoever asks for an event's files has them looked for.</summary>
    public void CheckActivityResState(string? activityId = null) { }
}
