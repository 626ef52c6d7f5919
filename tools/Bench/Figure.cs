namespace Bench;

/// <summary>A line of the report.</summary>
public static class Figure
{
    public const double FrameTarget = 6;

    /// <summary>The limits for the measured figures. Every screen's median frame has <see cref="FrameTarget"/>.</summary>
    private static readonly Dictionary<string, double> Targets = new()
    {
        ["start.picture"] = 0.4,
        ["start.home"] = 1.5,
        ["consent.cpu"] = 4,
        ["home.cpu"] = 4,
        ["still.cpu"] = 2,
        ["save"] = 2,
        ["memory"] = 170,
        ["memory.tour"] = 300,
    };

    public static void Print(string name, double value, string unit, string about = "")
    {
        var isFrame = name.StartsWith("frame.", StringComparison.Ordinal) && name.EndsWith(".median", StringComparison.Ordinal);
        var target = isFrame ? FrameTarget : Targets.GetValueOrDefault(name);
        var verdict = target == 0 ? "" : FormattableString.Invariant($" ({(value < target ? "under" : "MISSES")} {target})");
        Console.WriteLine(FormattableString.Invariant($"{name} {value:0.##} {unit}{verdict} {about}").TrimEnd());
    }

    public static double Median(List<double> values) => Share(values, 0.5);

    /// <summary>The value that this share of all values does not exceed.</summary>
    public static double Share(List<double> values, double share) =>
        values.Count == 0 ? double.NaN : values.Order().ElementAt((int)(share * (values.Count - 1)));
}
