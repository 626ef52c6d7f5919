using System.Globalization;

namespace Bake;

/// <summary>One line of the index: what the game must know of a sprite without opening its picture.</summary>
/// <param name="Slice">Nine-slice insets, left top right bottom; all 0 when the sprite keeps its size.</param>
/// <param name="Mark">Tells whether the SVG has changed since it was baked; "broken" when a stand-in was baked.</param>
internal record Sprite(string Name, float Width, float Height, float X, float Y, float[] Slice, string Mark)
{
    public const string Broken = "broken";

    public string ToLine() =>
        string.Create(
            CultureInfo.InvariantCulture,
            $"{Name}\t{Width}\t{Height}\t{X}\t{Y}\t{Slice[0]}\t{Slice[1]}\t{Slice[2]}\t{Slice[3]}\t{Mark}"
        );

    /// <summary>Null for a line that a newer or older version of this tool has written.</summary>
    public static Sprite? FromLine(string line)
    {
        var parts = line.Split('\t');
        if (parts.Length != 10)
            return null;
        var n = new float[8];
        for (var i = 0; i < 8; i++)
            if (!float.TryParse(parts[i + 1], CultureInfo.InvariantCulture, out n[i]))
                return null;
        return new Sprite(parts[0], n[0], n[1], n[2], n[3], n[4..], parts[9]);
    }
}
