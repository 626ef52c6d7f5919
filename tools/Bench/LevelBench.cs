using System.Diagnostics;
using Engine;
using Engine.Platform;
using Game.App;
using Game.Debug;
using Game.Frame;

namespace Bench;

/// <summary>A full card level, played fast: how long its frames take, and what a still one leaves behind.</summary>
public static class LevelBench
{
    public static void Run()
    {
        Host.Reset(1);
        using var window = Window.TryOpen(new WindowOptions { Title = "Bench" }, out var problem);
        if (window is null)
        {
            Console.Error.WriteLine(problem);
            return;
        }
        GameProgram.Start(new GameOptions { EmptyStage = true, Level = "full" });
        var times = new List<double>();
        var busy = TimeSpan.Zero;
        for (var frame = 0; frame < 900; frame++)
        {
            if (frame == 300)
            {
                MeasureStill(window);
                busy = Process.GetCurrentProcess().TotalProcessorTime;
                LevelBot.Start("well");
            }
            var start = Stopwatch.GetTimestamp();
            window.Frame(wait: false);
            if (frame >= 300) times.Add(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
            // The level moves by the clock.
            while (Stopwatch.GetElapsedTime(start).TotalMilliseconds < 16.6) Thread.Sleep(1);
        }
        Figure.Print("frame.level.cpu", (Process.GetCurrentProcess().TotalProcessorTime - busy).TotalMilliseconds / times.Count, "ms");
        Figure.Print("frame.level.median", Figure.Median(times), "ms");
        Figure.Print("frame.level.p95", Figure.Share(times, 0.95), "ms");
        if (Environment.GetEnvironmentVariable("BENCH_PICTURE") is { } file) window.Save(file);
    }

    private static void MeasureStill(Window window)
    {
        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var frame = 0; frame < 100; frame++) { Root.Changed(); window.Frame(wait: false); }
        Figure.Print("frame.level.alloc", (GC.GetAllocatedBytesForCurrentThread() - before) / 100.0, "B");
    }
}
