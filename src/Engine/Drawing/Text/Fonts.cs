using HarfBuzzSharp;
using SkiaSharp;
using SkiaSharp.HarfBuzz;

namespace Engine.Drawing;

/// <summary>
/// The fonts that lie beside the program: our own round one for titles, buttons and large numbers (the weight "Black"), two
/// weights of Roboto for running text, and other fonts for letters that these lack.
/// </summary>
internal static class Fonts
{
    /// <summary>Height of a capital letter, as a share of the font's size.</summary>
    public const float CapHeight = 0.711f;

    /// <summary>Distance from one line to the next, as a share of the font's size.</summary>
    public const float LineHeight = 1.2f;

    private const int ShapeScale = 2048;

    private static readonly Dictionary<string, SKTypeface> Weights = [];
    private static readonly Dictionary<SKTypeface, HarfBuzzSharp.Font> Shapers = [];
    private static readonly Dictionary<SKTypeface, float> DigitWidths = [];
    private static readonly HarfBuzzSharp.Buffer Buffer = new() { ClusterLevel = ClusterLevel.MonotoneCharacters };

    // Joined letters lose the gap that an outline needs.
    private static readonly Feature[] NoLigatures = [new(new Tag('l', 'i', 'g', 'a'), 0)];

    // The faces for letters that the usual ones lack, by letter.
    private static readonly Dictionary<int, SKTypeface?> Others = [];

    // Letters keep their shape and place at every size, so that a text can be measured once and then be scaled.
    private static readonly SKFont Font = new()
    {
        Subpixel = true,
        LinearMetrics = true,
        Hinting = SKFontHinting.None,
        Edging = SKFontEdging.Antialias,
    };

    public static SKTypeface Get(string weight)
    {
        if (Weights.TryGetValue(weight, out var face))
            return face;
        var name = weight == "Black" ? "PelicanTitles" : $"Roboto-{weight}";
        var file = Path.Combine(AppContext.BaseDirectory, "fonts", $"{name}.ttf");
        face = File.Exists(file) ? SKTypeface.FromFile(file) : null;
        if (face is null)
            Log.Warning($"The font '{file}' is missing");
        face ??= SKTypeface.Default;
        Weights[weight] = face;
        return face;
    }

    /// <summary>The one font object, set to a face and size; valid until the next call.</summary>
    public static SKFont Set(SKTypeface face, float size)
    {
        if (Font.Typeface != face)
            Font.Typeface = face;
        if (Font.Size != size)
            Font.Size = size;
        return Font;
    }

    /// <summary>A face that has the letter: the given one, or another of the system.</summary>
    public static SKTypeface For(int letter, SKTypeface face)
    {
        if (letter < 0x7F || Set(face, 10).ContainsGlyph(letter))
            return face;
        if (!Others.TryGetValue(letter, out var other))
        {
            var bold = Get("Bold");
            other = Set(bold, 10).ContainsGlyph(letter) ? bold : SystemFonts.With(letter);
            Others[letter] = other;
        }
        return other ?? face;
    }

    /// <summary>Finds the glyphs of a text with their places.</summary>
    public static void Shape(ReadOnlySpan<char> text, SKTypeface face, float size, Glyphs into)
    {
        into.Clear();
        // From the space to the question mark ASCII has only digits and signs. They need no shaping, and a counter may change in
        // every frame.
        var isNumber = text.IndexOfAnyExceptInRange(' ', '?') < 0;
        if (isNumber)
            PlaceNumber(text, face, size, into);
        else
            PlaceWords(text, face, size, into);
    }

    private static void PlaceNumber(ReadOnlySpan<char> text, SKTypeface face, float size, Glyphs into)
    {
        var cell = DigitWidth(face) * size;
        var font = Set(face, size);
        into.Make(text.Length);
        font.GetGlyphs(text, into.Ids);
        // The widths, until each place is known.
        font.GetGlyphWidths(text, into.Places, default);
        // A number that counts must not tremble: its digits have cells of one width.
        var x = 0f;
        for (var i = 0; i < text.Length; i++)
        {
            into.Letters[i] = i;
            var width = into.Places[i];
            var step = char.IsAsciiDigit(text[i]) ? cell : width;
            into.Places[i] = x + (step - width) / 2;
            x += step;
        }
        into.Width = x;
    }

    private static void PlaceWords(ReadOnlySpan<char> text, SKTypeface face, float size, Glyphs into)
    {
        if (!Shapers.TryGetValue(face, out var shaper))
        {
            shaper = MakeShaper(face);
            Shapers[face] = shaper;
        }
        Buffer.ClearContents();
        Buffer.AddUtf16(text);
        Buffer.GuessSegmentProperties();
        shaper.Shape(Buffer, NoLigatures);
        var infos = Buffer.GetGlyphInfoSpan();
        var steps = Buffer.GetGlyphPositionSpan();
        into.Make(infos.Length);
        var at = 0f;
        for (var i = 0; i < infos.Length; i++)
        {
            into.Ids[i] = (ushort)infos[i].Codepoint;
            into.Letters[i] = (int)infos[i].Cluster;
            into.Places[i] = at + steps[i].XOffset * size / ShapeScale;
            at += steps[i].XAdvance * size / ShapeScale;
        }
        into.Width = at;
    }

    /// <summary>The widest digit, as a share of the font's size.</summary>
    private static float DigitWidth(SKTypeface face)
    {
        if (DigitWidths.TryGetValue(face, out var width))
            return width;
        using var font = new SKFont(face, ShapeScale) { LinearMetrics = true, Hinting = SKFontHinting.None };
        width = "0123456789".Max(digit => font.MeasureText(digit.ToString())) / ShapeScale;
        DigitWidths[face] = width;
        return width;
    }

    private static HarfBuzzSharp.Font MakeShaper(SKTypeface face)
    {
        using var stream = face.OpenStream(out var index);
        using var blob = stream.ToHarfBuzzBlob();
        using var shapes = new Face(blob, index);
        var font = new HarfBuzzSharp.Font(shapes);
        font.SetScale(ShapeScale, ShapeScale);
        font.SetFunctionsOpenType();
        return font;
    }
}
