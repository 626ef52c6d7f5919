using Game.Cards.Rules;

namespace Levels;

/// <summary>Prints what the computer players make of the levels.</summary>
public static class Report
{
    /// <summary>False when a game got stuck.</summary>
    public static bool Print(IReadOnlyList<CardPassData> levels, int games, bool withBoosters)
    {
        var watch = System.Diagnostics.Stopwatch.StartNew();
        var first = new Figures[levels.Count, PlayerKind.All.Count];
        var later = new Figures[levels.Count, PlayerKind.All.Count];
        Parallel.For(0, levels.Count * PlayerKind.All.Count, cell =>
        {
            int level = cell / PlayerKind.All.Count;
            int player = cell % PlayerKind.All.Count;
            var boosters = withBoosters ? Simulation.AllBoosters : [];
            first[level, player] = Simulation.Play(
                levels[level],
                Shipped.Global,
                PlayerKind.All[player],
                games,
                firstTry: true,
                boosters
            );
            later[level, player] = Simulation.Play(
                levels[level],
                Shipped.Global,
                PlayerKind.All[player],
                games,
                firstTry: false,
                boosters
            );
        });

        Console.WriteLine(
            "First tries won in percent by beginner, average and strong players, then later tries; the rest is the average player's first try."
        );
        Console.WriteLine("level                        cards hand    first       later     left  run  stars  coins  cost  sec");
        for (int i = 0; i < levels.Count; i++)
        {
            var level = levels[i];
            var average = first[i, 1];
            Console.WriteLine(
                $"{Shipped.Number(level), 5} {Shipped.Name(level), -21}{(level.IsHard ? "!" : " ")} {level.Layout.Cards.Length, 4} {level.HandCardList.Count, 4}   "
                    + $"{Wins(first, i)}  {Wins(later, i)}  {average.CardsLeft, 5:0.0} {average.BestRun, 4:0.0} {average.Stars, 5:0.0} {average.CoinsWon, 7:0} {level.EnterGold, 5} {average.Seconds, 4:0}"
            );
        }
        for (int wave = 0; wave * Curve.Wave < levels.Count; wave++)
        {
            var figures = Enumerable.Range(wave * Curve.Wave, Math.Min(Curve.Wave, levels.Count - wave * Curve.Wave)).ToList();
            Console.WriteLine(
                $"levels {Shipped.Number(levels[figures[0]]), 3} to {Shipped.Number(levels[figures[^1]]), 3}: average player wins {figures.Average(i => first[i, 1].WinRate):P0} of first tries, "
                    + $"from {figures.Min(i => first[i, 1].WinRate):P0} to {figures.Max(i => first[i, 1].WinRate):P0}"
            );
        }
        Console.WriteLine($"{levels.Count * PlayerKind.All.Count * 2L * games:N0} games in {watch.Elapsed.TotalSeconds:0.0} s");

        bool sound = true;
        for (int i = 0; i < levels.Count; i++)
            if (
                Enumerable.Range(0, PlayerKind.All.Count).Sum(player => first[i, player].Stuck + later[i, player].Stuck)
                is > 0
                    and var stuck
            )
            {
                Console.Error.WriteLine(
                    $"Level {Shipped.Number(levels[i])} got stuck in {stuck} games: an obstacle had to give way."
                );
                sound = false;
            }
        return sound;
    }

    private static string Wins(Figures[,] figures, int level) =>
        string.Join(
            ' ',
            Enumerable.Range(0, PlayerKind.All.Count).Select(player => $"{figures[level, player].WinRate * 100, 3:0}")
        );
}
