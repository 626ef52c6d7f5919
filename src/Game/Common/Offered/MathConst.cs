namespace Game.Common;

/// <summary>The limits of the kinds of numbers, and the constants of mathematics.</summary>
public static class MathConst
{
    public const int MaxInt = int.MaxValue;
    public const int MinInt = int.MinValue;
    public const long MaxLong = long.MaxValue;
    public const long MinLong = long.MinValue;
    public const short MaxShort = short.MaxValue;
    public const short MinShort = short.MinValue;
    public const char MaxChar = char.MaxValue;
    public const char MinChar = char.MinValue;
    public const byte MaxByte = byte.MaxValue;
    public const byte MinByte = byte.MinValue;
    public const float MaxFloat = float.MaxValue;
    public const float MinFloat = float.MinValue;
    public const double MaxDouble = double.MaxValue;
    public const double MinDouble = double.MinValue;
    public const decimal MaxDecimal = decimal.MaxValue;
    public const decimal MinDecimal = decimal.MinValue;
    public const uint MaxUInt = uint.MaxValue;
    public const uint MinUInt = uint.MinValue;
    public const ulong MaxULong = ulong.MaxValue;
    public const ulong MinULong = ulong.MinValue;
    public const ushort MaxUShort = ushort.MaxValue;
    public const ushort MinUShort = ushort.MinValue;

    public const double E = 2.718281828459045;
    public const double PI = 3.141592653589793;

    /// <summary>Pi, as exactly as a float can hold it.</summary>
    public const double PI1 = 3.1415927410125732;

    /// <summary>Pi again, not twice as much.</summary>
    public const double PI2 = 3.141592653589793;

    public const int maxRoundingDigits = 15;

    /// <summary>From here on a double has no places behind the point that could be rounded.</summary>
    public const double doubleRoundLimit = 1e16;
}
