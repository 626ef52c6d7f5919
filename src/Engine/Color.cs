using System.Globalization;

namespace Engine;

/// <summary>A colour with alpha; "#RRGGBB" or "#RRGGBBAA" in XML.</summary>
public readonly record struct Color(byte R, byte G, byte B, byte A = 255)
{
    /// <summary>White, which leaves a picture as it is.</summary>
    public static readonly Color White = new(255, 255, 255);

    public static readonly Color Black = new(0, 0, 0);

    /// <summary>Nothing.</summary>
    public static readonly Color Clear = new(255, 255, 255, 0);

    /// <summary>Alpha as a share.</summary>
    public float Alpha => A / 255f;

    /// <summary>The same colour with another alpha (0 to 1).</summary>
    public Color WithAlpha(float alpha) => this with { A = (byte)MathF.Round(Math.Clamp(alpha, 0, 1) * 255) };

    /// <summary>A colour between two.</summary>
    public static Color Lerp(Color a, Color b, float t) =>
        new(Mix(a.R, b.R, t), Mix(a.G, b.G, t), Mix(a.B, b.B, t), Mix(a.A, b.A, t));

    /// <summary>Reads "#RGB", "#RRGGBB" or "#RRGGBBAA"; false when it is none of them.</summary>
    public static bool TryParse(ReadOnlySpan<char> text, out Color color)
    {
        color = White;
        text = text.Trim().TrimStart('#');
        if (!uint.TryParse(text, NumberStyles.HexNumber, CultureInfo.InvariantCulture, out var value))
            return false;
        switch (text.Length)
        {
            case 3:
                // "#F80" is short for "#FF8800": 17 times a digit is that digit twice.
                color = new Color((byte)((value >> 8) * 17), (byte)((value >> 4 & 15) * 17), (byte)((value & 15) * 17));
                return true;
            case 6:
                color = new Color((byte)(value >> 16), (byte)(value >> 8), (byte)value);
                return true;
            case 8:
                color = new Color((byte)(value >> 24), (byte)(value >> 16), (byte)(value >> 8), (byte)value);
                return true;
            default:
                return false;
        }
    }

    /// <summary>Reads a colour known to be right.</summary>
    public static Color Parse(string text) =>
        TryParse(text, out var color) ? color : throw new FormatException($"'{text}' is no colour");

    private static byte Mix(byte a, byte b, float t) => (byte)Math.Clamp(MathF.Round(a + (b - a) * t), 0, 255);
}
