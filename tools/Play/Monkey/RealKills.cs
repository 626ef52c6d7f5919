using System.Diagnostics;

namespace Play;

/// <summary>
/// Starts one monkey after another on the same saved game and has the system kill each. The next one judges what it finds.
/// </summary>
internal static class RealKills
{
    // A life is measured by its diary, so that a slow machine does not kill it always at the loading bar: some two minutes of
    // play.
    private const int LongestDiary = 200_000;

    public static bool Run(Settings settings, string folder)
    {
        var dice = new Random(settings.Seed!.Value);
        var diary = Path.Combine(folder, "diary.txt");
        var kills = settings.Monkey.RealKills;
        // One life more than kills: the last monkey only judges what the last kill has left.
        for (var life = 0; life <= kills; life++)
        {
            var isLast = life == kills;
            // Every other time she is back within a minute, else after some hours.
            var date =
                life == 0 ? settings.Date!.Value : Moment.ReadAll(diary)[^1].Date.AddMinutes(1 + dice.Next(2) * dice.Next(600));
            List<string> arguments =
            [
                typeof(RealKills).Assembly.Location,
                "--monkey",
                isLast ? "0" : "1000000",
                "--user",
                Path.Combine(folder, "killed"),
                "--diary",
                diary,
                "--seed",
                $"{dice.Next()}",
                "--date",
                $"{date:yyyy-MM-ddTHH:mm:ss}",
            ];
            if (life == 0 && settings.Player is { } player)
                arguments.AddRange(["--player", player.Name]);
            if (settings.Monkey.SideDoors)
                arguments.Add("--side-doors");
            if (settings.Monkey.IsThrifty)
                arguments.Add("--thrifty");
            // The pipes for debuggers would outlive each killed one.
            var start = new ProcessStartInfo("dotnet", arguments)
            {
                RedirectStandardOutput = true,
                Environment = { ["DOTNET_EnableDiagnostics"] = "0" },
            };
            using var monkey = Process.Start(start)!;
            var isReady = monkey.StandardOutput.ReadLine() == Kills.Ready;
            var isKilled = isReady && !isLast && TryKill(monkey, diary, dice.Next(LongestDiary));
            monkey.StandardOutput.ReadToEnd();
            monkey.WaitForExit();
            if (isKilled || monkey.ExitCode == 0)
                continue;
            Console.Error.WriteLine($"FAILED after {life} real kills with seed {settings.Seed}");
            return false;
        }
        Console.WriteLine($"Monkey: {kills} real kills; seed {settings.Seed}");
        return true;
    }

    /// <summary>Kills a monkey once its diary has reached this length; false when the monkey has ended before.</summary>
    private static bool TryKill(Process monkey, string diary, int length)
    {
        while (new FileInfo(diary).Length < length && !monkey.HasExited)
            monkey.WaitForExit(5);
        if (monkey.HasExited)
            return false;
        monkey.Kill();
        return true;
    }
}
