/*
 * Turns the bytes of an SVG into a recorded picture and the measures that belong to it. The
 * constructor does all the work: it parses the XML, checks it, takes the numbers from the root and
 * then lets the renderer load the same bytes, whose drawing Layers records. A fault found on the
 * way ends in a BrokenSpriteException that points at the element, attribute or line. References to
 * other SVG files must have been put in by Includes.Read before, since the check refuses those
 * that are left.
 */
using System.Globalization;
using System.Text.RegularExpressions;
using System.Xml;
using System.Xml.Linq;
using SkiaSharp;
using Svg.Skia;

namespace Bake;

/// <summary>An SVG file that has been read and checked, ready to be drawn.</summary>
internal sealed partial class SpriteSource : IDisposable
{
    /// <summary>
    /// Owned by this object: after Dispose, Draw must not be called.
    /// </summary>
    private readonly SKPicture picture;

    public float Width { get; }
    public float Height { get; }
    public float X { get; }
    public float Y { get; }
    public float[] Slice { get; }

    /// <exception cref="BrokenSpriteException">The file would not look as its author meant it.</exception>
    public SpriteSource(byte[] file)
    {
        var root = Read(file);
        Check(root);
        Width = Numbers(root, "width", 1)[0];
        Height = Numbers(root, "height", 1)[0];
        var box = Numbers(root, "viewBox", 4);
        X = box[0];
        Y = box[1];
        // The slice may be missing and is then four zeros, which pass the test against the size
        // below. Width, height and viewBox must be there.
        Slice = root.Attribute("data-slice") == null ? new float[4] : Numbers(root, "data-slice", 4);
        if (Width <= 0 || Height <= 0)
            throw new BrokenSpriteException(root, "has no size");
        // The first and third number are taken across, the second and fourth down. In a picture 64
        // wide, 40 and 30 make 70 and fail, while 40 and 24 just fit.
        if (Slice[0] + Slice[2] > Width || Slice[1] + Slice[3] > Height)
            throw new BrokenSpriteException(root, "data-slice is larger than the picture");

        using var stream = new MemoryStream(file);
        using var svg = new SKSvg();
        if (svg.Load(stream) == null || svg.Model == null)
            throw new BrokenSpriteException(root, "cannot be drawn");
        // Made last, so a file refused above leaves no picture to dispose. The recording stands by
        // itself and outlives the renderer, which is disposed here.
        picture = Layers.Record(svg.SkiaModel, svg.Model);
    }

    /// <summary>Draws the whole picture with its upper left corner at the canvas's origin.</summary>
    public void Draw(SKCanvas canvas) => canvas.DrawPicture(picture);

    public void Dispose() => picture.Dispose();

    /// <summary>The name by which the game asks for a sprite, as icons/coin.</summary>
    public static string NameOf(string folder, string file) =>
        Path.ChangeExtension(Path.GetRelativePath(folder, file), null).Replace('\\', '/');

    private static XElement Read(byte[] file)
    {
        try
        {
            // Without SetLineInfo the elements and attributes given to later exceptions would not
            // know their lines.
            return XDocument.Load(new MemoryStream(file), LoadOptions.SetLineInfo).Root!;
        }
        catch (XmlException e)
        {
            throw new BrokenSpriteException(e.LineNumber, e.Message);
        }
    }

    /// <summary>Finds what the renderer would leave out without a word: missing references and damaged paths.</summary>
    private static void Check(XElement root)
    {
        // A filter's picture could not be told from the shape it acts on, see Layers.
        if (root.Descendants().FirstOrDefault(e => e.Name.LocalName == "feImage") is { } image)
            throw new BrokenSpriteException(image, "feImage cannot be baked");
        // Gathered before the walk, so that a reference may stand above the element it names.
        var ids = root.DescendantsAndSelf().Attributes("id").Select(a => a.Value).ToHashSet();
        foreach (var attribute in root.DescendantsAndSelf().Attributes())
        {
            var isHref = attribute.Name.LocalName == "href";
            // An href counts as a whole, with or without a namespace. Elsewhere fill="url(#a)"
            // gives "#a", and a value such as "red" gives an empty text, which passes both tests
            // below.
            var reference = isHref ? attribute.Value : Reference().Match(attribute.Value).Groups[1].Value;
            // Includes writes a file that is missing, or nested too deeply, as href="#name.svg",
            // so that is reported here too.
            if (reference.StartsWith('#') && !ids.Contains(reference[1..]))
                throw new BrokenSpriteException(attribute, $"nothing has the id {reference[1..]}");
            if (isHref && !reference.StartsWith('#') && !reference.StartsWith("data:", StringComparison.Ordinal))
                throw new BrokenSpriteException(
                    attribute,
                    $"{reference} is not shown: another sprite is <use href=\"icons/coin.svg\"/>, placed by transform and not by x and y"
                );
            if (attribute.Name.LocalName == "d")
            {
                // Parsed just to learn whether it can be; the path itself is thrown away.
                using var path = SKPath.ParseSvgPathData(attribute.Value);
                if (path == null)
                    throw new BrokenSpriteException(attribute, "the path cannot be read");
            }
        }
    }

    private static float[] Numbers(XElement element, string name, int count)
    {
        var attribute = element.Attribute(name) ?? throw new BrokenSpriteException(element, $"{name} is missing");
        var words = attribute.Value.Split([' ', ','], StringSplitOptions.RemoveEmptyEntries);
        var numbers = new float[count];
        // The count is tested inside the loop, so a wrong one throws in the first pass, before an
        // index can run past the words. "0 0 64 64" and "0,0,64,64" both give four numbers; "64px"
        // is refused.
        for (var i = 0; i < count; i++)
            if (words.Length != count || !float.TryParse(words[i], CultureInfo.InvariantCulture, out numbers[i]))
                throw new BrokenSpriteException(attribute, $"{name} must be {count} plain number{(count > 1 ? "s" : "")}");
        return numbers;
    }

    /// <summary>
    /// The group keeps the "#", by which Check knows a reference and which it cuts off to look up
    /// the id.
    /// </summary>
    [GeneratedRegex(@"^url\((#.+)\)$")]
    private static partial Regex Reference();
}
