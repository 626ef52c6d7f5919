using System.Globalization;
using Engine;

namespace Game.Common;

/// <summary>
/// Reads values from texts of tables and servers; what is no such value gives 0. The types differ in what they accept: all whole
/// numbers but bytes may be written "1,000" or "12.0".
/// </summary>
public static class StringExtension
{
    /// <summary>True for no text and for "none".</summary>
    public static bool IsEmptyString([NotNullWhen(false)] this string? text) => text is null or "" or "none";

    public static bool ToBool(this string? text) => bool.TryParse(text, out var value) && value;

    public static byte ToByte(this string? text) => To<byte>(text, NumberStyles.Integer);

    public static sbyte ToSbyte(this string? text) => To<sbyte>(text, NumberStyles.Number);

    public static short ToShort(this string? text) => To<short>(text, NumberStyles.Number);

    public static ushort ToUShort(this string? text) => To<ushort>(text, NumberStyles.Number);

    public static int ToInt(this string? text) => To<int>(text, NumberStyles.Number);

    public static uint ToUInt(this string? text) => To<uint>(text, NumberStyles.Number);

    public static long ToLong(this string? text) => To<long>(text, NumberStyles.Number);

    public static ulong ToULong(this string? text) => To<ulong>(text, NumberStyles.Number);

    public static float ToFloat(this string? text) => To<float>(text, NumberStyles.Float);

    public static double ToDouble(this string? text) => To<double>(text, NumberStyles.Any);

    public static decimal ToDecimal(this string? text) => To<decimal>(text, NumberStyles.Any);

    /// <summary>A colour from "RRGGBB" or "RRGGBBAA".</summary>
    public static Color HexToColor(this string hex) => Color.Parse(hex[..(hex.Length > 7 ? 8 : 6)]);

    private static T To<T>(string? text, NumberStyles style)
        where T : INumberBase<T> =>
        T.TryParse(text, style, CultureInfo.InvariantCulture, out var value) && T.IsFinite(value) ? value : T.Zero;
}
