/*
 * Starts the built game five times, each on a new folder that Settle has filled with a saved
 * player, and reads the times from the log lines it writes to standard error. Settle plays in this
 * process and finishes before the child starts, so its work is not in the figures. The last start
 * is kept alive a while longer for Watch, which reads processor time and memory at home.
 */
using System.Diagnostics;
using Engine;
using Engine.Data;
using Game.App;
using Game.Debug;
using Game.Frame;

namespace Bench;

/// <summary>The built game from outside: how soon it shows, and what the home screen costs.</summary>
public static class ProgramBench
{
    private const int Starts = 5;
    private static readonly TimeSpan Rest = TimeSpan.FromSeconds(8);

    public static void Run()
    {
        var program = Path.Combine(Path.GetDirectoryName(Resources.Folder)!, "src/Desktop/bin/Release/net10.0/PelicanPeaks");
        if (!File.Exists(program)) program += ".exe";
        var (pictures, homes) = (new List<double>(), new List<double>());
        for (var i = 0; i < Starts; i++)
        {
            var last = i == Starts - 1;
            var folder = Directory.CreateTempSubdirectory("bench");
            Settle(folder.FullName);
            using var game = Process.Start(new ProcessStartInfo(program, ["--mute", "--debug", "--user", folder.FullName]) { RedirectStandardError = true })!;
            var start = Stopwatch.GetTimestamp();
            var home = new ManualResetEventSlim();
            game.ErrorDataReceived += (_, line) =>
            {
                // Taken first, so that searching the line adds nothing to the time.
                var seconds = Stopwatch.GetElapsedTime(start).TotalSeconds;
                if (line.Data?.Contains("First picture") == true) pictures.Add(seconds);
                if (line.Data?.Contains("Change Scene:Home") != true) return;
                homes.Add(seconds);
                home.Set();
            };
            game.BeginErrorReadLine();
            // Returns as soon as home is logged, or after ten seconds without it. Such a start
            // adds no value to homes.
            home.Wait(TimeSpan.FromSeconds(10));
            if (last) Watch(game);
            game.Kill();
            game.WaitForExit();
            folder.Delete(true);
        }
        Figure.Print("start.picture", Figure.Median(pictures), "s");
        Figure.Print("start.home", Figure.Median(homes), "s");
    }

    /// <summary>A player in her second week: a new one would stand in her first lesson, not at home.</summary>
    private static void Settle(string folder)
    {
        // Disposed when the method ends, before the game opens the same folder.
        using var user = UserFolder.TryOpen(folder, out _);
        Host.Reset(1);
        GameProgram.Start(new GameOptions { Folder = user, EmptyStage = true });
        Host.Frame(0);
        ReadyPlayers.Become(ReadyPlayers.Find("week2")!);
        Host.End();
        Preferences.Flush();
        Host.Reset();
    }

    private static void Watch(Process game)
    {
        // The first rest lets the work of starting die down, and only the second is measured.
        Thread.Sleep(Rest);
        // A Process keeps the values it has read, and Refresh drops them so that the next read is
        // current.
        game.Refresh();
        var before = game.TotalProcessorTime;
        Thread.Sleep(Rest);
        game.Refresh();
        // The share of one core: 0.4 s of processor time in 8 s is 5%, and several busy threads
        // can exceed 100%.
        Figure.Print("home.cpu", (game.TotalProcessorTime - before) / Rest * 100, "%");
        Figure.Print("memory", game.WorkingSet64 / 1e6, "MB");
    }
}
