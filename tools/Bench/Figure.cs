using Engine;
using Engine.Platform;

namespace Bench;

/// <summary>A line of the report.</summary>
public static class Figure
{
    /// <summary>Milliseconds for every screen's median frame, in a window of the size that the game opens with.</summary>
    public const double FrameTarget = 6;

    /// <summary>For nineteen frames of twenty, in a window of any size: 60 pictures a second.</summary>
    private const double BeatTarget = 16.7;

    /// <summary>The limits for the other figures.</summary>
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
        var target = TargetOf(name);
        var verdict = target == 0 ? "" : FormattableString.Invariant($" ({(value < target ? "under" : "MISSES")} {target})");
        Console.WriteLine(FormattableString.Invariant($"{name} {value:0.##} {unit}{verdict} {about}").TrimEnd());
    }

    private static double TargetOf(string name)
    {
        if (!name.StartsWith("frame.", StringComparison.Ordinal))
            return Targets.GetValueOrDefault(name);
        if (name.EndsWith(".p95", StringComparison.Ordinal))
            return BeatTarget;
        var (width, height) = new WindowOptions().Size;
        var isFirstSize = Screen.Size == new System.Numerics.Vector2(width, height);
        return isFirstSize && name.EndsWith(".median", StringComparison.Ordinal) ? FrameTarget : 0;
    }

    public static double Median(List<double> values) => Share(values, 0.5);

    /// <summary>The value that this share of all values does not exceed.</summary>
    public static double Share(List<double> values, double share) =>
        values.Count == 0 ? double.NaN : values.Order().ElementAt((int)(share * (values.Count - 1)));
}
