using System.Text;
using System.Text.RegularExpressions;

namespace Bake;

/// <summary>
/// Lets a sprite show others: a <c>use</c> whose <c>href</c> is an SVG file below the sprites stands for that drawing, in its own
/// coordinates; <c>transform</c>, <c>opacity</c> and the like hold for all of it.
/// </summary>
internal static partial class Includes
{
    // An included file may include others; the limit ends a circle.
    private const int Deepest = 3;

    public static byte[] Read(string sprites, string file, int depth = 0)
    {
        var content = File.ReadAllBytes(file);
        if (content.AsSpan().IndexOf(".svg\""u8) < 0)
            return content;
        var count = 0;
        return Encoding.UTF8.GetBytes(
            Use()
                .Replace(Encoding.UTF8.GetString(content), use =>
                {
                    var name = use.Groups["file"].Value;
                    var attributes = use.Groups["before"].Value + use.Groups["after"].Value;
                    var other = Path.Combine(sprites, name);
                    // A reference to nothing is what the check of every sprite reports.
                    if (!File.Exists(other) || depth == Deepest)
                        return $"""<use href="#{name}"/>""";
                    var drawing = Inside().Match(Encoding.UTF8.GetString(Read(sprites, other, depth + 1))).Groups[1].Value;
                    // The same file may stand there twice, and each id only once.
                    var ownIds = Ids().Replace(drawing, $"${{0}}s{count}-");
                    count++;
                    return $"<g{attributes}>{ownIds}</g>";
                })
        );
    }

    // A group knows no x and y: such a reference stays, and the check names it.
    [GeneratedRegex("""<use(?![^>]*\s[xy]=)(?<before>[^>]*?)\shref="(?<file>[^"#]+\.svg)"(?<after>[^>]*?)\s*/>""")]
    private static partial Regex Use();

    [GeneratedRegex("<svg[^>]*>(.*)</svg>", RegexOptions.Singleline)]
    private static partial Regex Inside();

    [GeneratedRegex("""\sid="|url\(#|href="#""")]
    private static partial Regex Ids();
}
