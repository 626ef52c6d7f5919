using System.Diagnostics;
using Engine;
using Engine.Platform;
using Game.App;
using Game.Debug;
using Game.UI;

namespace Bench;

/// <summary>How long it takes until a window is open: its first picture included.</summary>
public static class WindowBench
{
    public static void Run()
    {
        Log.Sink = static (level, text) => { if (level != LogLevel.Info) Console.WriteLine(text); };
        Host.Reset(1);
        GameProgram.Start(new GameOptions { EmptyStage = true });
        Headless.Frame();
        var (first, anew, again) = (new List<(double, string)>(), new List<(double, string)>(), new List<(double, string)>());
        foreach (var path in WindowSamples.Paths.ToArray())
        {
            first.Add((Open(path), path));
            UIManager.Instance.CloseWindow(path);
            Headless.Frame();
            anew.Add((Open(path), path));
            UIManager.Instance.CloseWindow(path, destroy: false);
            Headless.Frame();
            again.Add((Open(path), path));
            UIManager.Instance.ClearAllWindows();
            Headless.Frame();
        }
        Tell("first opening", first);
        Tell("new window", anew);
        Tell("kept window", again);
    }

    private static double Open(string path)
    {
        var start = Stopwatch.GetTimestamp();
        UIManager.Instance.OpenWindow(path);
        Headless.Frame();
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }

    private static void Tell(string what, List<(double Time, string Path)> times)
    {
        times.Sort();
        Console.WriteLine(FormattableString.Invariant($"{what} {times[times.Count / 2].Time:F1} ms, at most {times[^1].Time:F1} ms ({times[^1].Path})"));
    }
}
