using System.Diagnostics;

namespace Play;

/// <summary>Starts one monkey after another on the same saved game and has the system kill each. The next one judges what it finds.</summary>
static class RealKills
{
    const int LongestLife = 4000;

    public static bool Run(Settings settings, string folder)
    {
        var (dice, diary, kills) = (new Random(settings.Seed!.Value), Path.Combine(folder, "diary.txt"), settings.Monkey.RealKills);
        for (var life = 0; life <= kills; life++)
        {
            var date = life == 0 ? settings.Date!.Value : Moment.ReadAll(diary)[^1].Date.AddMinutes(1 + dice.Next(2) * dice.Next(600));
            List<string> arguments =
            [
                typeof(RealKills).Assembly.Location, "--monkey", life < kills ? "1000000" : "0", "--user", Path.Combine(folder, "killed"), "--diary", diary,
                "--seed", $"{dice.Next()}", "--date", $"{date:yyyy-MM-ddTHH:mm:ss}",
            ];
            if (life == 0 && settings.Player is { } player) arguments.AddRange(["--player", player.Name]);
            if (settings.Monkey.SideDoors) arguments.Add("--side-doors");
            using var monkey = Process.Start(new ProcessStartInfo("dotnet", arguments) { RedirectStandardOutput = true })!;
            var isReady = monkey.StandardOutput.ReadLine() == Kills.Ready;
            var isKilled = isReady && life < kills && !monkey.WaitForExit(dice.Next(LongestLife));
            if (isKilled) monkey.Kill();
            monkey.StandardOutput.ReadToEnd();
            monkey.WaitForExit();
            if (isKilled || monkey.ExitCode == 0) continue;
            Console.Error.WriteLine($"FAILED after {life} real kills with seed {settings.Seed}");
            return false;
        }
        Console.WriteLine($"Monkey: {kills} real kills; seed {settings.Seed}");
        return true;
    }
}
