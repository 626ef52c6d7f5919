using System.Globalization;

namespace Game.Common;

/// <summary>Reads numbers, places and colours as tables write them; what cannot be read gives a harmless value.</summary>
public static partial class StringUtils
{
    public static int StringToInt(string? x) => int.TryParse(x, CultureInfo.InvariantCulture, out var number) ? number : 0;

    public static List<int> StringToIntList(string? str) => str is null ? [] : [.. str.Split(',').Select(StringToInt)];

    /// <summary>Reads "x,y,z".</summary>
    public static Vector3 StringToVector3(string? str) =>
        str?.Split(',') is [var x, var y, var z, ..] && (Float(x), Float(y), Float(z)) is ({ } a, { } b, { } c)
            ? new Vector3(a, b, c)
            : Vector3.Zero;

    public static string UPPER_UNDERLINE_2_UpperCamelCase(string upper_underline_string) =>
        string.Concat(
            upper_underline_string
                .Split('_', StringSplitOptions.RemoveEmptyEntries)
                .Select(static word => char.ToUpperInvariant(word[0]) + word[1..].ToLowerInvariant())
        );

    private static float? Float(string text) =>
        float.TryParse(text, CultureInfo.InvariantCulture, out var number) ? number : null;
}
