using System.Diagnostics;

namespace Game.Frame;

/// <summary>Measures how long a piece of code takes, for the recorder. One measurement may lie inside another.</summary>
public static class ProfilerUtils
{
    private static readonly Stack<(string Name, long Began)> Open = new();

    public static void Begin(string name) => Open.Push((name, Stopwatch.GetTimestamp()));

    public static void End()
    {
        if (Open.TryPop(out var stretch))
            APTUtils.Record(stretch.Name, stretch.Began);
    }
}
