using System.Diagnostics;
using Engine.Platform;

namespace Bench;

/// <summary>The built game from outside, while a new player has not yet agreed to the terms: the pelican waits there too.</summary>
public static class ConsentBench
{
    private static readonly TimeSpan Watched = TimeSpan.FromSeconds(8);

    public static void Run(WindowOptions window)
    {
        var folder = Directory.CreateTempSubdirectory("bench").FullName;
        using var game = StartBench.Start(window, folder);
        // The start itself does not count.
        Thread.Sleep(Watched);
        game.Refresh();
        var before = game.TotalProcessorTime;
        var start = Stopwatch.GetTimestamp();
        Thread.Sleep(Watched);
        game.Refresh();
        Figure.Print("consent.cpu", (game.TotalProcessorTime - before) / Stopwatch.GetElapsedTime(start) * 100, "%");
        game.Kill();
        game.WaitForExit();
        Directory.Delete(folder, true);
    }
}
