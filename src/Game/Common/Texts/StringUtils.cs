using System.Globalization;

namespace Game.Common;

/// <summary>Reads numbers as tables write them; what cannot be read gives a harmless value.</summary>
public static partial class StringUtils
{
    public static int StringToInt(string? x) => int.TryParse(x, CultureInfo.InvariantCulture, out var number) ? number : 0;

    public static List<int> StringToIntList(string? str) => str is null ? [] : [.. str.Split(',').Select(StringToInt)];
}
