/*
 * Starts the built game five times and takes its times from the log lines for the first picture
 * and for home. Each start gets a new Veteran, so nothing a former run saved can change the next.
 * The medians of both times are printed in seconds. Start is also the common way to launch the
 * game with a given folder and renderer.
 */
using System.Diagnostics;
using Engine.Platform;

namespace Bench;

/// <summary>The built game from outside: how soon it shows, and how soon the veteran is at home.</summary>
public static class StartBench
{
    private const int Starts = 5;

    public static void Run(WindowOptions window)
    {
        var pictures = new List<double>();
        var homes = new List<double>();
        for (var i = 0; i < Starts; i++)
        {
            using var veteran = new Veteran();
            using var game = Start(window, veteran.Folder, "--debug");
            var start = Stopwatch.GetTimestamp();
            var home = new ManualResetEventSlim();
            game.ErrorDataReceived += (_, line) =>
            {
                // The clock is read before the text is searched.
                var seconds = Stopwatch.GetElapsedTime(start).TotalSeconds;
                // Data is null when the stream ends.
                var text = line.Data ?? "";
                if (text.Contains("First picture"))
                    pictures.Add(seconds);
                if (!text.Contains("Change Scene:Home"))
                    return;
                homes.Add(seconds);
                home.Set();
            };
            game.BeginErrorReadLine();
            // After ten seconds without home the bench goes on, and this start adds nothing to
            // homes.
            home.Wait(TimeSpan.FromSeconds(10));
            game.Kill();
            game.WaitForExit();
        }
        Figure.Print("start.picture", Figure.Median(pictures), "s");
        Figure.Print("start.home", Figure.Median(homes), "s");
    }

    /// <summary>Starts the game on a folder with saved games; its log comes as it is written.</summary>
    internal static Process Start(WindowOptions window, string folder, params string[] more)
    {
        // Only an explicit true selects OpenGL, and both false and null give "memory".
        var renderer = window.OpenGl == true ? "opengl" : "memory";
        return Process.Start(
            new ProcessStartInfo(InGame.Program, ["--mute", "--user", folder, "--renderer", renderer, .. more])
            {
                RedirectStandardError = true,
            }
        )!;
    }
}
