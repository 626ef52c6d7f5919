namespace Game.Frame;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public sealed partial class APTUtils
{
    /// <summary>Starts one, and hands over what ends it.</summary>
    public void RecordingLoadingTime(Annotation annotation, Action<Action>? finishHandler)
    {
        StartRecordingLoadingTime(annotation);
        finishHandler?.Invoke(StopRecordingLoadingTime);
    }
}
