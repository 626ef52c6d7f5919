using System.Diagnostics;
using Sdk.Plugins;

namespace Game.Frame;

/// <summary>Measures how long a piece of code takes, for the recorder. One measurement may lie inside another.</summary>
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
