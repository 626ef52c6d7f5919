namespace Bench;

/// <summary>A line of the report.</summary>
public static class Figure
{
    public static void Print(string name, double value, string unit) =>
        Console.WriteLine(FormattableString.Invariant($"{name} {value:0.##} {unit}"));

    public static double Median(List<double> values) => Share(values, 0.5);

    /// <summary>The value that this share of all values does not exceed.</summary>
    public static double Share(List<double> values, double share) =>
        values.Count == 0 ? double.NaN : values.Order().ElementAt((int)(share * (values.Count - 1)));
}
