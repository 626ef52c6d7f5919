using SkiaSharp;

namespace Engine.Drawing;

/// <summary>The system's fonts, for letters that ours lack.</summary>
internal static class SystemFonts
{
    // Our build of Skia needs nothing of a Linux system, and so doesn't know its fonts either.
    private static readonly string[] Folders =
    [
        "/usr/share/fonts",
        "/usr/local/share/fonts",
        Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData), "fonts"),
    ];

    private static readonly List<SKTypeface> Opened = [];
    private static Queue<string>? files;

    public static SKTypeface? With(int letter)
    {
        if (!OperatingSystem.IsLinux())
            return SKFontManager.Default.MatchCharacter(null, SKFontStyle.Bold, null, letter);
        foreach (var face in Opened)
            if (Fonts.Set(face, 10).ContainsGlyph(letter))
                return face;
        // A desktop can have a thousand: each is opened once, and only when those before it lack a letter.
        files ??= new(Folders.SelectMany(Find).OrderBy(Strangeness).ThenBy(file => file, StringComparer.Ordinal));
        while (files.TryDequeue(out var file))
        {
            if (SKTypeface.FromFile(file) is not { } face)
                continue;
            Opened.Add(face);
            if (Fonts.Set(face, 10).ContainsGlyph(letter))
                return face;
        }
        return null;
    }

    private static IEnumerable<string> Find(string folder) =>
        !Directory.Exists(folder)
            ? []
            : Directory
                .EnumerateFiles(folder, "*", new EnumerationOptions { RecurseSubdirectories = true, IgnoreInaccessible = true })
                .Where(file => Path.GetExtension(file).ToLowerInvariant() is ".ttf" or ".otf" or ".ttc");

    /// <summary>How little a font's file name promises letters like ours, which are upright, bold and plain.</summary>
    private static int Strangeness(string file)
    {
        var name = Path.GetFileName(file);
        bool Has(string word) => name.Contains(word, StringComparison.OrdinalIgnoreCase);
        var leans = Has("Italic") || Has("Oblique");
        var hasOtherShapes = Has("Serif") || Has("Mono");
        return (leans ? 4 : 0) + (hasOtherShapes ? 2 : 0) + (Has("Bold") ? 0 : 1);
    }
}
