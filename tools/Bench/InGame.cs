/*
 * Runs a bench inside a child process of the built game. Run starts the game with this assembly as
 * a .NET startup hook and hands over the bench name, the veteran's folder and the command line in
 * one environment variable, a line each. In the child, Serve takes that order apart, opens a Visit
 * on the folder, runs the entry of Benches and exits.
 */
using System.Diagnostics;
using Engine;

namespace Bench;

/// <summary>
/// Benches that run inside the built game's own process, each in a new one: with the code and the runtime settings that players
/// get.
/// </summary>
public static class InGame
{
    private const string Order = "BENCH_ORDER";

    /// <summary>
    /// Program makes a row of each key, in this order.
    /// </summary>
    public static readonly OrderedDictionary<string, Action<Visit, string[]>> Benches = new()
    {
        ["home"] = static (visit, _) => HomeBench.Run(visit),
        ["rest"] = static (visit, words) => RestBench.Run(visit, words),
        ["save"] = static (visit, _) => SaveBench.Run(visit),
        ["room"] = static (visit, _) => RoomBench.Run(visit),
        ["tour"] = static (visit, _) => Tour.Whole(visit),
        ["scenes"] = static (visit, words) => Tour.Scenes(visit, words),
        ["windows"] = static (visit, words) => Tour.Windows(visit, words),
    };

    public static string Program =>
        Path.Combine(Resources.Folder, "../src/Desktop/bin/Release/net10.0/PelicanPeaks")
        + (OperatingSystem.IsWindows() ? ".exe" : "");

    public static void Run(string name, string[] args)
    {
        // Declared before the process, so it is disposed after it.
        using var veteran = new Veteran();
        using var game = Process.Start(
            new ProcessStartInfo(Program)
            {
                Environment =
                {
                    ["DOTNET_STARTUP_HOOKS"] = typeof(InGame).Assembly.Location,
                    [Order] = string.Join('\n', [name, veteran.Folder, .. args]),
                },
            }
        )!;
        game.WaitForExit();
        if (game.ExitCode != 0)
            Console.WriteLine($"{name} FAILED");
    }

    /// <summary>In the game's process, in place of its own start.</summary>
    internal static void Serve()
    {
        if (Environment.GetEnvironmentVariable(Order)!.Split('\n') is not [var name, var folder, .. var args])
            throw new InvalidOperationException($"{Order} names no bench and no folder.");
        var settings = Settings.Read(args)!;
        // The visit is disposed before Exit, which would skip that. The first word is the bench
        // itself: "rest 1 6" passes on 1 and 6.
        using (var visit = new Visit(folder, settings.Window))
            Benches[name](visit, [.. settings.Words.Skip(1)]);
        Environment.Exit(0);
    }
}
