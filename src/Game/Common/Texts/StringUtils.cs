using System.Globalization;

namespace Game.Common;

/// <summary>Reads numbers and names as tables write them; a number that cannot be read gives a harmless value.</summary>
public static partial class StringUtils
{
    public static int StringToInt(string? x) => int.TryParse(x, CultureInfo.InvariantCulture, out var number) ? number : 0;

    public static List<int> StringToIntList(string? str) => str is null ? [] : [.. str.Split(',').Select(StringToInt)];

    /// <summary>"GAME_EVENT" as "GameEvent"; null stays null.</summary>
    [return: NotNullIfNotNull(nameof(upper_underline_string))]
    public static string? UPPER_UNDERLINE_2_UpperCamelCase(string? upper_underline_string) =>
        upper_underline_string is null
            ? null
            : string.Concat(
                upper_underline_string
                    .Split('_', StringSplitOptions.RemoveEmptyEntries)
                    .Select(static word => char.ToUpperInvariant(word[0]) + word[1..].ToLowerInvariant())
            );
}
