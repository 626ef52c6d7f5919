using System.Globalization;

namespace Game.Common;

/// <summary>Reads numbers, places and colours as tables write them; what cannot be read gives a harmless value.</summary>
public static partial class StringUtils
{
    public static int StringToInt(string? x) => int.TryParse(x, CultureInfo.InvariantCulture, out var number) ? number : 0;

    public static List<int> StringToIntList(string? str) => str is null ? [] : [.. str.Split(',').Select(StringToInt)];

    /// <summary>Reads "x,y,z".</summary>
    public static Vector3 StringToVector3(string? str)
    {
        var numbers = (str ?? "").Split(',').Take(3).Select(Float).OfType<float>().ToArray();
        return numbers is [var x, var y, var z] ? new Vector3(x, y, z) : Vector3.Zero;
    }

    public static string UPPER_UNDERLINE_2_UpperCamelCase(string upper_underline_string) =>
        string.Concat(
            upper_underline_string
                .Split('_', StringSplitOptions.RemoveEmptyEntries)
                .Select(static word => char.ToUpperInvariant(word[0]) + word[1..].ToLowerInvariant())
        );

    private static float? Float(string text) =>
        float.TryParse(text, CultureInfo.InvariantCulture, out var number) ? number : null;
}
