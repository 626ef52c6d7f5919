using SkiaSharp;

namespace Engine.Drawing;

/// <summary>How a text looks: font, size, a fill that runs from top to bottom, an outline.</summary>
/// <param name="Weight">"Black", "Bold" or "Medium".</param>
/// <param name="Size">Height of the font in canvas units.</param>
/// <param name="Top">Colour at the top of the letters.</param>
/// <param name="Bottom">Colour at their foot.</param>
/// <param name="Line">Colour of the outline.</param>
/// <param name="Outline">Width of the outline; 0 is none. It grows and shrinks with the letters.</param>
public sealed record TextStyle(string Weight, float Size, Color Top, Color Bottom, Color Line = default, float Outline = 0)
{
    private static readonly Dictionary<string, TextStyle> Known = new(StringComparer.OrdinalIgnoreCase)
    {
        ["title"] = Style("Black", 34, "#FFFFFF", "#FFEFE2", "#8A2232", 2.6f),
        ["button"] = Style("Black", 30, "#FFFFFF", "#F4FFD6", "#1B5C2A", 2.6f),
        ["button-green"] = Style("Black", 30, "#FFFFFF", "#F4FFD6", "#1B5C2A", 2.6f),
        ["button-orange"] = Style("Black", 30, "#FFFFFF", "#FFF1D2", "#8C3C10", 2.6f),
        ["button-blue"] = Style("Black", 30, "#FFFFFF", "#E3F6FF", "#114479", 2.6f),
        ["button-orchid"] = Style("Black", 30, "#FFFFFF", "#F8ECFF", "#44227C", 2.6f),
        ["button-red"] = Style("Black", 30, "#FFFFFF", "#FFE9DF", "#8A2232", 2.6f),
        ["button-grey"] = Style("Black", 30, "#FFFFFF", "#EEF3F7", "#485B6E", 2.6f),
        ["too-dear"] = Style("Black", 30, "#FFFFFF", "#FFD9D2", "#B8122E", 4),
        ["number"] = Style("Black", 25, "#FFFFFF", "#E3F4FF", "#0F3358", 2.2f),
        ["bar"] = Style("Black", 24, "#FFFFFF", "#FFFFFF", "#0B2645", 2.8f),
        ["count"] = Style("Black", 48, "#FFFFFF", "#FFF3D2", "#1A1838", 2.4f),
        ["prize"] = Style("Black", 84, "#FFFFFF", "#FFE154", "#44227C", 6),
        ["heading"] = Style("Black", 25, "#1F5C94", "#17406E"),
        ["tab"] = Style("Black", 25, "#1F5C94", "#17406E"),
        ["body"] = Style("Bold", 22, "#5A3A20", "#5A3A20"),
        ["hint"] = Style("Medium", 22, "#5A3A20", "#5A3A20"),
        ["tip"] = Style("Bold", 22, "#FFFFFF", "#E3F4FF"),
        ["rank-red"] = Style("Black", 42, "#F0475A", "#C41F3C"),
        ["rank-black"] = Style("Black", 42, "#3B679B", "#152F55"),
        ["rank-any"] = Style("Black", 42, "#A3A3AD", "#5E5E6A"),
    };

    private readonly Dictionary<float, SKShader> fills = [];

    /// <summary>The style of that name; "body" and one log line when there is none.</summary>
    public static TextStyle Get(string name)
    {
        if (Known.TryGetValue(name, out var style))
            return style;
        Log.Warning($"There is no text style '{name}'");
        // The next time it is found, and nothing is logged again.
        style = Known["body"];
        Known[name] = style;
        return style;
    }

    /// <summary>The fill for letters of a size, measured from their foot.</summary>
    internal SKShader? FillFor(float size)
    {
        if (Top == Bottom)
            return null;
        if (fills.TryGetValue(size, out var fill))
            return fill;
        // Texts that grow steadily make many sizes; old ones are made again when needed.
        if (fills.Count > 64)
            fills.Clear();
        fill = SKShader.CreateLinearGradient(
            new SKPoint(0, -Fonts.CapHeight * size),
            new SKPoint(0, 0),
            [Skia(Top), Skia(Bottom)],
            SKShaderTileMode.Clamp
        );
        fills[size] = fill;
        return fill;
    }

    internal static SKColor Skia(Color color) => new(color.R, color.G, color.B, color.A);

    private static TextStyle Style(
        string weight,
        float size,
        string top,
        string bottom,
        string line = "#0000",
        float outline = 0
    ) => new(weight, size, Color.Parse(top), Color.Parse(bottom), outline > 0 ? Color.Parse(line) : default, outline);
}
