/*
 * Renames the bounds of built-in numeric types as compile-time constants, so they also fit case
 * labels and default arguments.
 */
namespace Game.Common;

/// <summary>The limits of the kinds of numbers.</summary>
public static class MathConst
{
    /// <summary>
    /// MinInt has no positive counterpart: negating it overflows, since MaxInt is one short.
    /// </summary>
    public const int MaxInt = int.MaxValue, MinInt = int.MinValue;
    public const long MaxLong = long.MaxValue, MinLong = long.MinValue;
    public const short MaxShort = short.MaxValue, MinShort = short.MinValue;
    public const char MaxChar = char.MaxValue, MinChar = char.MinValue;
    public const byte MaxByte = byte.MaxValue, MinByte = byte.MinValue;
    /// <summary>
    /// MinFloat is the most negative finite value, not the smallest positive one; infinities lie
    /// outside both.
    /// </summary>
    public const float MaxFloat = float.MaxValue, MinFloat = float.MinValue;
    public const double MaxDouble = double.MaxValue, MinDouble = double.MinValue;
    public const decimal MaxDecimal = decimal.MaxValue, MinDecimal = decimal.MinValue;
    public const uint MaxUInt = uint.MaxValue, MinUInt = uint.MinValue;
    public const ulong MaxULong = ulong.MaxValue, MinULong = ulong.MinValue;
    public const ushort MaxUShort = ushort.MaxValue, MinUShort = ushort.MinValue;
}
