using System.Diagnostics;
using Sdk.Plugins;

namespace Game.Frame;

/// <summary>Times a stretch of code for the recorder; stretches may lie inside each other.</summary>
public static class ProfilerUtils
{
    private static readonly Stack<(string Name, long Began)> Open = new();

    public static void Begin(string name) => Open.Push((name, Stopwatch.GetTimestamp()));

    public static void End()
    {
        if (Open.TryPop(out var stretch))
            Record(stretch.Name, stretch.Began);
    }

    internal static void Record(string name, long began) =>
        PlatformRecorder.Instance.Record(APTUtils.Service, name, $"{Stopwatch.GetElapsedTime(began).TotalMilliseconds:0} ms");
}
