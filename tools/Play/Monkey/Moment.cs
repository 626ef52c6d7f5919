using System.Globalization;

namespace Play;

/// <summary>A line of the diary: what she had from then on.</summary>
/// <param name="Played">Seconds of play.</param>
/// <param name="Real">Seconds on the machine's own clock.</param>
/// <param name="Date">What the game's clock showed.</param>
internal sealed record Moment(double Played, double Real, DateTime Date, string State)
{
    /// <summary>A last line that the kill has cut short is left out.</summary>
    public static List<Moment> ReadAll(string file) =>
        [
            .. File.ReadAllText(file)
                .Split('\n')[..^1]
                .Select(static line => line.Split('\t'))
                .Select(static cells => new Moment(
                    Number(cells[0]),
                    Number(cells[1]),
                    new DateTime(long.Parse(cells[2], CultureInfo.InvariantCulture)),
                    cells[3]
                )),
        ];

    public string ToLine() => FormattableString.Invariant($"{Played}\t{Real}\t{Date.Ticks}\t{State}\n");

    private static double Number(string text) => double.Parse(text, CultureInfo.InvariantCulture);
}
