/*
 * Plays the level "full" in a window and measures three stretches one after the other: still
 * frames for their allocations, 600 frames with the bot at play, and 360 frames after the win. Run
 * drives them in that order on one game, so each stretch starts from the state the last one left.
 * Frame is the common clock, and other benches use it too.
 */
using System.Diagnostics;
using Engine;
using Engine.Platform;
using Game.App;
using Game.Cards.Level;
using Game.Cards.Rules;
using Game.Debug;
using Game.Frame;
using Game.UI;

namespace Bench;

/// <summary>A full card level, played fast and won: how long its frames take, and what a still one leaves behind.</summary>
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
        GameProgram.Start(new GameOptions { NoLessons = true, EmptyStage = true, Level = "full" });
        var times = new List<double>();
        var busy = TimeSpan.Zero;
        for (var frame = 0; frame < 900; frame++)
        {
            // The first 300 frames only warm up. The still frames are measured before the
            // processor time is read, so their work is not charged to the played frames.
            if (frame == 300)
            {
                MeasureStill(window);
                busy = Process.GetCurrentProcess().TotalProcessorTime;
                LevelBot.Start("well");
            }
            var took = Frame(window);
            if (frame >= 300) times.Add(took);
        }
        Figure.Print("frame.level.cpu", (Process.GetCurrentProcess().TotalProcessorTime - busy).TotalMilliseconds / times.Count, "ms");
        Figure.Print("frame.level.median", Figure.Median(times), "ms");
        Figure.Print("frame.level.p95", Figure.Share(times, 0.95), "ms");
        if (Environment.GetEnvironmentVariable("BENCH_PICTURE") is { } file) window.Save(file);
        MeasureWin(window);
    }

    /// <summary>From the winning move through the cascade to the last line of the tally and the pelican's cheer: six seconds.</summary>
    private static void MeasureWin(Window window)
    {
        // Plays on until the pile has 40 cards, the level is no longer in play or 900 frames have
        // passed, whichever comes first.
        var level = UIManager.Instance.GetUIWindow<CardPassWindows>(CardPassCtrl.Window)!.Level;
        // A pile as high as a played level leaves it.
        for (var frame = 0; frame < 900 && level.State == LevelState.Playing && level.Pile.Count < 40; frame++) Frame(window);
        EventDispatcher.Instance.DispatchEventImmediately(new BaseEvent(EventEnum.CardPass_GMSettleCardPass));
        var busy = Process.GetCurrentProcess().TotalProcessorTime;
        // At 16.6 ms a frame, 360 frames are about six seconds.
        var times = Enumerable.Range(0, 360).Select(_ => Frame(window)).ToList();
        Figure.Print("frame.win.cpu", (Process.GetCurrentProcess().TotalProcessorTime - busy).TotalMilliseconds / times.Count, "ms");
        Figure.Print("frame.win.median", Figure.Median(times), "ms");
        Figure.Print("frame.win.p95", Figure.Share(times, 0.95), "ms");
    }

    /// <summary>
    /// Returns only the time within window.Frame, in milliseconds. The rest of the 16.6 ms is slept
    /// away and not counted: a frame of 4 ms returns 4 and waits about 12.6 more. A slower frame is
    /// followed by no wait.
    /// </summary>
    internal static double Frame(Window window)
    {
        var start = Stopwatch.GetTimestamp();
        window.Frame(wait: false);
        var took = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        // The level moves by the clock.
        while (Stopwatch.GetElapsedTime(start).TotalMilliseconds < 16.6) Thread.Sleep(1);
        return took;
    }

    private static void MeasureStill(Window window)
    {
        // This counter covers the calling thread alone, so what other threads allocate is left
        // out.
        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var frame = 0; frame < 100; frame++) { Root.Changed(); window.Frame(wait: false); }
        Figure.Print("frame.level.alloc", (GC.GetAllocatedBytesForCurrentThread() - before) / 100.0, "B");
    }
}
