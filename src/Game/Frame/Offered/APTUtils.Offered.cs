namespace Game.Frame;

public sealed partial class APTUtils
{
    /// <summary>Starts one, and hands over what ends it.</summary>
    public void RecordingLoadingTime(Annotation annotation, Action<Action>? finishHandler)
    {
        StartRecordingLoadingTime(annotation);
        finishHandler?.Invoke(StopRecordingLoadingTime);
    }
}
