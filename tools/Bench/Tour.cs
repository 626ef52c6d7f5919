using System.Diagnostics;
using Engine;
using Game.Debug;
using Game.Hotel;
using Game.UI;

namespace Bench;

/// <summary>One game visits every scene and every window: how long their frames take, and what stays in memory.</summary>
public static class Tour
{
    // A window counts from its opening: for four seconds at the game's own pace, or until it closes.
    private const int Frames = 240;
    private const int NamedWindows = 5;

    // Watching all of them would take a quarter of an hour. So the frames of the first second run without waiting, and a window
    // is only watched when they take more than this.
    private const int HurriedFrames = 60;
    private const double WorthWatching = Figure.FrameTarget * 0.8;

    // Seconds of rest after which the home screen has freed all the memory that it can.
    private const double Rest = 16;

    public static void Whole(Visit visit)
    {
        var (name, slowest) = Scenes(visit, []).Concat(Windows(visit, [])).MaxBy(static screen => screen.Median);
        Figure.Print("frame.slowest.median", slowest, "ms", name);
        // The rewards of the samples are shown at home first; the measurement begins after that.
        visit.Wait(3);
        Visit.CloseAll();
        visit.Wait(Rest);
        Figure.Print("memory.tour", Visit.Memory, "MB");
        visit.Picture("tour");
        using var own = Process.GetCurrentProcess();
        Figure.Print("memory.tour.peak", own.PeakWorkingSet64 / 1e6, "MB");
    }

    /// <summary>The scenes that are named, or all.</summary>
    public static List<(string Name, double Median)> Scenes(Visit visit, string[] names)
    {
        var medians = new List<(string, double)>();
        foreach (var stop in Stops.All.Where(stop => names.Length == 0 || names.Contains(stop.Name)))
            medians.Add((stop.Name, WatchScene(visit, stop)));
        return medians;
    }

    private static double WatchScene(Visit visit, Stops.Stop stop)
    {
        visit.Stir();
        stop.Enter(visit);
        var busy = Environment.CpuUsage.TotalTime;
        var times = visit.Frames(stop.Frames, stop.Move);
        var cpu = (Environment.CpuUsage.TotalTime - busy).TotalMilliseconds / times.Count;
        Figure.Print($"frame.{stop.Name}.cpu", cpu, "ms");
        Figure.Print($"frame.{stop.Name}.median", Figure.Median(times), "ms");
        Figure.Print($"frame.{stop.Name}.p95", Figure.Share(times, 0.95), "ms");
        visit.Picture(stop.Name);
        visit.GoHome();
        return Figure.Median(times);
    }

    /// <summary>The windows with one of the words in their path, or all, each opened at home. The slowest are named.</summary>
    public static List<(string Name, double Median)> Windows(Visit visit, string[] words)
    {
        var windows = WindowSamples
            .All.Where(path => words.Length == 0 || words.Any(word => path.Contains(word, StringComparison.OrdinalIgnoreCase)))
            .ToList()
            .ConvertAll(path => (Name: path, Median: words.Length == 0 ? GlanceOrWatch(visit, path) : WatchWindow(visit, path)));
        Figure.Print("windows.seen", windows.Count, "windows");
        foreach (var (place, (name, median)) in windows.OrderByDescending(static window => window.Median).Index())
            if (place < NamedWindows || words.Length > 0 || median >= Figure.FrameTarget)
                Figure.Print("frame.window.median", median, "ms", name);
        return windows;
    }

    private static double GlanceOrWatch(Visit visit, string path)
    {
        var quick = Look(visit, path, () => visit.Hurry(HurriedFrames));
        return quick < WorthWatching ? quick : WatchWindow(visit, path);
    }

    private static double WatchWindow(Visit visit, string path) => Look(visit, path, () =>
        {
            var window = UIManager.Instance.Stack.LastOrDefault();
            var times = visit.Frames(1);
            while (times.Count < Frames && (window is null || UIManager.Instance.Stack.Contains(window)))
                times.Add(Visit.Frame(visit.Window));
            return times;
        });

    private static double Look(Visit visit, string path, Func<List<double>> run)
    {
        var before = UIRoot.Instance.EffectRoot.Children.ToArray();
        // The samples of the hotel game are made for its first house.
        ClientMgr.Instance.EnterMap(ClientMgr.FirstMapId, true);
        visit.Stir();
        WindowSamples.Open(path);
        var times = run();
        Log.Info($"{path}: {Figure.Median(times):0.0} ms, {Visit.Memory:0} MB");
        visit.Picture(path);
        UIManager.Instance.ClearAllWindows();
        // Some samples are trees that no manager knows.
        foreach (var left in UIRoot.Instance.EffectRoot.Children.Except(before).ToArray())
            left.Destroy();
        visit.GoHome();
        return Figure.Median(times);
    }
}
