/*
 * Plays the given levels with each player kind, as first and as later try, and prints what came of
 * it. Print fills two arrays of figures, with a row for each level and a column for each place in
 * PlayerKind.All; the tables then read them by the same indices, so the list of levels must not
 * change in between. Stuck games and harmful boosters go to the error stream and make the result
 * false, which the command line turns into its exit code.
 */
using Game.Cards.Rules;

namespace Levels;

/// <summary>Prints what the computer players make of the levels.</summary>
public static class Report
{
    // Places in PlayerKind.All.
    private const int Beginner = 0;
    private const int Average = 2;

    /// <summary>False when a game got stuck, or a booster does harm.</summary>
    public static bool Print(IReadOnlyList<CardPassData> levels, int games, bool withBoosters)
    {
        var watch = System.Diagnostics.Stopwatch.StartNew();
        var first = new Figures[levels.Count, PlayerKind.All.Count];
        var later = new Figures[levels.Count, PlayerKind.All.Count];
        // One loop runs over all pairs of level and player: with four players, cell 6 is level 1
        // and player 2. Each cell writes only its own places in the arrays, so these need no lock,
        // and printing starts when all cells are done.
        Parallel.For(0, levels.Count * PlayerKind.All.Count, cell =>
        {
            var level = cell / PlayerKind.All.Count;
            var player = cell % PlayerKind.All.Count;
            first[level, player] = Play(levels[level], PlayerKind.All[player], firstTry: true);
            later[level, player] = Play(levels[level], PlayerKind.All[player], firstTry: false);
        });

        Console.WriteLine(
            "First tries won in percent by beginner, thoughtless, average and planner, then later tries; the rest is the average player's first try."
        );
        Console.WriteLine(
            "level                        cards hand       first           later        left  run  stars  coins  cost  sec"
        );
        for (var i = 0; i < levels.Count; i++)
        {
            var level = levels[i];
            var average = first[i, Average];
            Console.WriteLine(
                $"{Shipped.Number(level), 5} {Shipped.Name(level), -21}{(level.IsHard ? "!" : " ")} {level.Layout.Cards.Length, 4} {LevelHand.Of(level).OnFirstTry, 4}  "
                    + $"{Wins(first, [i])} {Wins(later, [i])}  {average.CardsLeft, 5:0.0} {average.BestRun, 4:0.0} {average.Stars, 5:0.0} {average.CoinsWon, 7:0} {level.EnterGold, 5} {average.Seconds, 4:0}"
            );
        }
        PrintBands(levels, first, later);
        // Levels with an id from the first branch id on are left out, because the promises are
        // about the road alone.
        new Promises([
            .. Enumerable
                .Range(0, levels.Count)
                .Where(i => levels[i].Id < CardPassModle.FirstBranchPassId)
                .Select(i =>
                    (Shipped.Number(levels[i]), levels[i].IsHard, first[i, Beginner].WinRate, later[i, Beginner].WinRate)
                ),
        ]).Print();
        // Stars is 0 also when no game was won, so levels without a win are sorted out first.
        var poor = Enumerable.Range(0, levels.Count).Where(i => first[i, Average] is { WinRate: > 0, Stars: < 1 });
        Console.WriteLine(
            $"Levels whose wins bring the average player less than a star: {Promises.List(poor.Select(i => Shipped.Number(levels[i])))}"
        );
        // Each pair was played twice, as first and as later try; 2L makes the product with games a
        // long. The time is read before the booster trial, whose games are not in this count
        // either.
        Console.WriteLine($"{levels.Count * PlayerKind.All.Count * 2L * games:N0} games in {watch.Elapsed.TotalSeconds:0.0} s");
        var harm = withBoosters ? BoosterTrial.Harm(levels, games).ToList() : [];
        harm.ForEach(Console.Error.WriteLine);
        // NoneGotStuck stands first because it also prints: behind the other test, && would skip
        // its messages whenever a booster did harm.
        return NoneGotStuck(levels, first, later) && harm.Count == 0;

        Figures Play(CardPassData level, PlayerKind player, bool firstTry) =>
            Simulation.Play(level, Shipped.Global, player, games, firstTry, withBoosters ? Simulation.AllBoosters : []);
    }

    /// <summary>Prints the levels in which a game got stuck; true when there is none.</summary>
    private static bool NoneGotStuck(IReadOnlyList<CardPassData> levels, Figures[,] first, Figures[,] later)
    {
        var isNone = true;
        for (var i = 0; i < levels.Count; i++)
        {
            var stuck = Enumerable.Range(0, PlayerKind.All.Count).Sum(player => first[i, player].Stuck + later[i, player].Stuck);
            if (stuck == 0)
                continue;
            Console.Error.WriteLine(
                $"Level {Shipped.Number(levels[i])} got stuck in {stuck} games: an obstacle had to give way."
            );
            isNone = false;
        }
        return isNone;
    }

    /// <summary>Each ten levels, then the road as a whole: its first fifty, and what the tens of all later fifties have in common.</summary>
    private static void PrintBands(IReadOnlyList<CardPassData> levels, Figures[,] first, Figures[,] later)
    {
        Console.WriteLine();
        Console.WriteLine("Wins in percent by beginner, thoughtless, average and planner; hard levels stand apart.");
        Console.WriteLine("levels                first try           later             hard, first       hard, later");
        var numbers = levels.Select(Shipped.Number).ToArray();
        var all = Enumerable.Range(0, levels.Count).ToArray();
        // Grouped by level number and not by place in the list, so a selection keeps its bands:
        // with waves of ten, levels 8 to 12 give "8 to 10" and "11 to 12".
        foreach (var ten in all.GroupBy(i => (numbers[i] - 1) / Curve.Wave))
            Band($"{numbers[ten.First()]} to {numbers[ten.Last()]}", ten);
        var road = all.Where(i => levels[i].Id < CardPassModle.FirstBranchPassId).ToArray();
        // The bands below go by place in the list instead of number. They are right only when the
        // road is complete and stands at the front, so a smaller selection ends here.
        if (road.Length < Shipped.Levels.Count - CardPassModle.Instance.BranchPassList.Count)
            return;
        Console.WriteLine();
        for (var from = 0; from < Curve.Fifty; from += Curve.Wave)
            Band($"{from + 1} to {from + Curve.Wave}", road.Where(i => i / Curve.Wave == from / Curve.Wave));
        // The remainder is the place within its own fifty: with fifties of 50 and waves of 10,
        // place 73 leaves 23 and falls into "later, 21 to 30".
        for (var from = 0; from < Curve.Fifty; from += Curve.Wave)
            Band(
                $"later, {from + 1} to {from + Curve.Wave}",
                road.Where(i => i >= Curve.Fifty && i % Curve.Fifty / Curve.Wave == from / Curve.Wave)
            );
        Band($"{Curve.Fifty + 1} to {road.Length}", road.Where(i => i >= Curve.Fifty));

        void Band(string name, IEnumerable<int> band)
        {
            var plain = band.Where(i => !levels[i].IsHard).ToList();
            var hard = band.Where(i => levels[i].IsHard).ToList();
            Console.WriteLine($"{name, -18}{Wins(first, plain)}  {Wins(later, plain)}  {Wins(first, hard)}  {Wins(later, hard)}");
        }
    }

    /// <summary>
    /// Four characters for each player, which keeps the columns in line. A group without levels
    /// shows dashes, since Average throws on an empty sequence.
    /// </summary>
    private static string Wins(Figures[,] figures, IReadOnlyCollection<int> levels) =>
        string.Concat(
            Enumerable
                .Range(0, PlayerKind.All.Count)
                .Select(player => levels.Count == 0 ? "   -" : $"{levels.Average(i => figures[i, player].WinRate) * 100, 4:0}")
        );
}
