using System.Globalization;

namespace Bake;

/// <summary>One line of the index: what the game must know of a sprite without opening its picture.</summary>
/// <param name="Measures">As in <see cref="Baked"/>.</param>
/// <param name="Mark">Tells whether the SVG has changed since it was baked; "broken" when a stand-in was baked.</param>
internal sealed record Sprite(string Name, float[] Measures, string Mark)
{
    public const string Broken = "broken";

    public string ToLine() =>
        string.Join('\t', [Name, .. Measures.Select(static each => each.ToString(CultureInfo.InvariantCulture)), Mark]);

    /// <summary>Null for a line that a newer or older version of this tool has written.</summary>
    public static Sprite? FromLine(string line)
    {
        if (line.Split('\t') is not [var name, .. var numbers, var mark] || numbers.Length != Baked.MeasureCount)
            return null;
        var measures = new float[Baked.MeasureCount];
        for (var i = 0; i < measures.Length; i++)
            if (!float.TryParse(numbers[i], CultureInfo.InvariantCulture, out measures[i]))
                return null;
        return new Sprite(name, measures, mark);
    }
}
