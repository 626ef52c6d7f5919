using System.Diagnostics;
using Sdk.Core;
using Sdk.Plugins;

namespace Game.Frame;

/// <summary>
/// Measures how long loading takes, one thing at a time, for the recorder. The launch and every change of scene are measured.
/// </summary>
public sealed partial class APTUtils : Singletion<APTUtils>
{
    public const string Service = "timing";

    private (Annotation What, long Began)? running;

    /// <summary>Ends the measurement before.</summary>
    public void StartRecordingLoadingTime(Annotation annotation)
    {
        StopRecordingLoadingTime();
        running = (annotation, Stopwatch.GetTimestamp());
    }

    public void StopRecordingLoadingTime()
    {
        if (running is { } measured)
            Record(measured.What.ToString(), measured.Began);
        running = null;
    }

    internal static void Record(string name, long began) =>
        PlatformRecorder.Instance.Record(Service, name, $"{Stopwatch.GetElapsedTime(began).TotalMilliseconds:0} ms");
}
