using System.Diagnostics;
using Engine;
using Engine.Platform;
using Game.App;
using Game.Debug;
using Game.Frame;

namespace Bench;

/// <summary>Measures an open window while nothing in it moves.</summary>
public static class StillBench
{
    public static void Run(WindowOptions options)
    {
        Host.Reset(1);
        using var window = Window.TryOpen(options, out _);
        if (window is null)
            return;
        GameProgram.Start(new GameOptions { EmptyStage = true });
        // The first frame reads the tables.
        window.Frame();
        WindowSamples.Open("Osk3UI/Setting/Setting");
        Wait(window, 3);
        using var own = Process.GetCurrentProcess();
        var used = own.TotalProcessorTime;
        var start = Stopwatch.GetTimestamp();
        Wait(window, 5);
        own.Refresh();
        Figure.Print("still.cpu", (own.TotalProcessorTime - used) / Stopwatch.GetElapsedTime(start) * 100, "%");
    }

    private static void Wait(Window window, double seconds)
    {
        for (var start = Stopwatch.GetTimestamp(); Stopwatch.GetElapsedTime(start).TotalSeconds < seconds; )
            window.Frame();
    }
}
