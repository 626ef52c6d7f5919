using System.Globalization;
using Engine;

namespace Game.Common;

/// <summary>Reads numbers, places and colours as tables write them; what cannot be read gives a harmless value.</summary>
public static class StringUtils
{
    public static int StringToInt(string? x) => int.TryParse(x, CultureInfo.InvariantCulture, out var number) ? number : 0;

    public static uint StringToUInt(string? x) => uint.TryParse(x, CultureInfo.InvariantCulture, out var number) ? number : 0;

    public static List<int> StringToIntList(string? str) => str is null ? [] : [.. str.Split(',').Select(StringToInt)];

    /// <summary>Reads "x,y,z".</summary>
    public static Vector3 StringToVector3(string? str) =>
        str?.Split(',') is [var x, var y, var z, ..] && (Float(x), Float(y), Float(z)) is ({ } a, { } b, { } c)
            ? new Vector3(a, b, c)
            : Vector3.Zero;

    /// <summary>Reads "place;angles in degrees;field of view".</summary>
    public static bool ParsePosAndRot(string? str, out Vector3 position, out Quaternion rotation, out float fov)
    {
        (position, rotation, fov) = (Vector3.One, Quaternion.Identity, 55);
        if (str?.Split(';') is not [var place, var angles, var field] || Float(field) is not { } view)
            return false;
        var turn = Vector3.DegreesToRadians(StringToVector3(angles));
        (position, rotation, fov) = (StringToVector3(place), Quaternion.CreateFromYawPitchRoll(turn.Y, turn.X, turn.Z), view);
        return true;
    }

    /// <summary>Reads "RRGGBB"; white for anything that is no number.</summary>
    public static Color StringToColor(string? xBase16) =>
        int.TryParse(xBase16, NumberStyles.HexNumber, CultureInfo.InvariantCulture, out var value)
            ? new Color(byte.CreateSaturating(value >> 16), (byte)(value >> 8), (byte)value)
            : Color.White;

    public static string UPPER_UNDERLINE_2_UpperCamelCase(string upper_underline_string) =>
        string.Concat(
            upper_underline_string
                .Split('_', StringSplitOptions.RemoveEmptyEntries)
                .Select(static word => char.ToUpperInvariant(word[0]) + word[1..].ToLowerInvariant())
        );

    public static string GetDummyString(int length) => new(' ', length);

    private static float? Float(string text) =>
        float.TryParse(text, CultureInfo.InvariantCulture, out var number) ? number : null;
}
