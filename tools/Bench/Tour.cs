using System.Diagnostics;
using Engine;
using Game.Debug;
using Game.Home;
using Game.UI;

namespace Bench;

/// <summary>One game visits every scene and every window: how long their frames take, and what stays in memory.</summary>
public static class Tour
{
    // A window counts from its opening. One that is slow in its first second is watched for four, or until it closes: the opening alone is not the screen.
    private const int FirstFrames = 60, AllFrames = 240, NamedWindows = 5;

    // So long after her last move, home has handed back all that it can.
    private const double Rest = 16;

    public static void Whole(Visit visit)
    {
        var (name, slowest) = Scenes(visit, []).Concat(Windows(visit, [])).MaxBy(static screen => screen.Median);
        Figure.Print("frame.slowest.median", slowest, "ms", name);
        // What the samples have granted is told at home; she rests when that is over.
        visit.Wait(3);
        Visit.CloseAll();
        visit.Wait(Rest);
        Figure.Print("memory.tour", Visit.Memory, "MB");
        visit.Picture("tour");
        using var own = Process.GetCurrentProcess();
        Figure.Print("memory.tour.peak", own.PeakWorkingSet64 / 1e6, "MB");
    }

    /// <summary>The scenes that are named, or all.</summary>
    public static List<(string Name, double Median)> Scenes(Visit visit, string[] names) =>
    [
        .. Stops.All.Where(stop => names.Length == 0 || names.Contains(stop.Name)).Select(stop =>
        {
            visit.Stir();
            stop.Enter(visit);
            var busy = Environment.CpuUsage.TotalTime;
            var times = visit.Frames(stop.Frames, stop.Move);
            Figure.Print($"frame.{stop.Name}.cpu", (Environment.CpuUsage.TotalTime - busy).TotalMilliseconds / times.Count, "ms");
            Figure.Print($"frame.{stop.Name}.median", Figure.Median(times), "ms");
            Figure.Print($"frame.{stop.Name}.p95", Figure.Share(times, 0.95), "ms");
            visit.Picture(stop.Name);
            visit.GoHome();
            return (stop.Name, Figure.Median(times));
        }),
    ];

    /// <summary>The windows with one of the words in their path, or all, each opened at home. The slowest are named.</summary>
    public static List<(string Name, double Median)> Windows(Visit visit, string[] words)
    {
        var windows = WindowSamples.All.Where(path => words.Length == 0 || words.Any(word => path.Contains(word, StringComparison.OrdinalIgnoreCase)))
            .ToList().ConvertAll(path => (Name: path, Median: Look(visit, path)));
        Figure.Print("windows.seen", windows.Count, "windows");
        foreach (var (place, (name, median)) in windows.OrderByDescending(static window => window.Median).Index())
            if (place < NamedWindows || words.Length > 0 || median >= Figure.FrameTarget) Figure.Print("frame.window.median", median, "ms", name);
        return windows;
    }

    private static double Look(Visit visit, string path)
    {
        var before = UIRoot.Instance.EffectRoot.Children.ToArray();
        // The samples of the hotel game are made for its first house.
        ClientMgr.Instance.EnterMap(ClientMgr.FirstMapId, true);
        visit.Stir();
        WindowSamples.Open(path);
        var window = UIManager.Instance.Stack.LastOrDefault();
        var times = visit.Hurry(FirstFrames);
        if (Figure.Median(times) >= Figure.FrameTarget * 0.8)
            while (times.Count < AllFrames && (window is null || UIManager.Instance.Stack.Contains(window))) times.AddRange(visit.Hurry(1));
        Log.Info($"{path}: {Figure.Median(times):0.0} ms, {Visit.Memory:0} MB");
        visit.Picture(path);
        UIManager.Instance.ClearAllWindows();
        // Some samples are trees that no manager knows.
        foreach (var left in UIRoot.Instance.EffectRoot.Children.Except(before).ToArray()) left.Destroy();
        visit.GoHome();
        return Figure.Median(times);
    }
}
