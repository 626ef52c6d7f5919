namespace Levels;

/// <summary>Says how far the road keeps what it promises to weak players (<see cref="Curve.KindTen"/> and the next ones).</summary>
/// <param name="levels">Each level with its number, and the share of first and of later tries that a beginner wins.</param>
public sealed class Promises(IReadOnlyList<(int Number, bool IsHard, float First, float Later)> levels)
{
    // This share of beginners never loses more often in a row than the number that is printed.
    private const float Most = 0.9f;
    private const int Endless = 99;

    public void Print()
    {
        Console.WriteLine();
        var ordinary = levels
            .Where(static level => !level.IsHard)
            .GroupBy(static level => (level.Number - 1) / Curve.Wave)
            .ToList();
        var unkind = ordinary.FindAll(static ten => ten.Average(static level => level.First) * 100 < Curve.KindTen);
        Console.WriteLine(
            $"Tens in which a beginner wins fewer than {Curve.KindTen} of 100 ordinary first tries: {List(unkind.Select(static ten => ten.First().Number))}"
        );
        var walls = levels.Where(static level => level.IsHard && level.First * 100 < Curve.KindHard);
        Console.WriteLine(
            $"Hard levels of which she wins fewer than {Curve.KindHard}: {List(walls.Select(static level => level.Number))}"
        );
        var rows = levels
            .GroupBy(static level => (level.Number - 1) / Curve.Fifty)
            .Select(static fifty => $"{LongestRow(fifty)}");
        Console.WriteLine(
            $"Nine of ten beginners lose at most so often in a row, in each fifty (should be {Curve.LongestRow}): {string.Join(", ", rows)}"
        );
    }

    internal static string List(IEnumerable<int> numbers) =>
        string.Join(", ", numbers.DefaultIfEmpty()) is var list and not "0" ? list : "none";

    /// <summary>She tries each level until she wins it.</summary>
    private static int LongestRow(IEnumerable<(int Number, bool IsHard, float First, float Later)> levels)
    {
        var row = 0;
        while (
            row < Endless
            && levels.Aggregate(1.0, (all, level) => all * (1 - (1 - level.First) * Math.Pow(1 - level.Later, row))) < Most
        )
            row++;
        return row;
    }
}
