using System.Globalization;
using System.Runtime.CompilerServices;
using SkiaSharp;

namespace Engine.Drawing;

/// <summary>All baked sprites by name. For a missing one there is one log line and a picture that is easily noticed.</summary>
public static class Sprites
{
    private const string Index = "sprites/sprites.txt";
    private static readonly object Lock = new();
    private static Dictionary<string, Sprite>? known;

    // The sprites of the index before, until the next one is read: those that are unchanged are taken over.
    private static Dictionary<string, Sprite>? before;

    /// <summary>Shown in place of what is missing.</summary>
    public static Sprite StandIn { get; } = new() { Name = "(missing)", Size = new Vector2(96) };

    internal static SKImage StandInPicture { get; } = DrawStandIn();

#pragma warning disable CA2255 // Resources can be asked for a sprite before anything else of the engine runs.
    [ModuleInitializer]
    internal static void Announce() => Resources.Register(Find, static name => Find(name) is not null);
#pragma warning restore CA2255

    /// <summary>The sprite "icons/coin"; the stand-in and one log line when there is none.</summary>
    public static Sprite Get(string name) => Resources.Load<Sprite>(name) ?? StandIn;

    /// <summary>
    /// The sprites of a folder ("effects/") or whose names begin alike ("effects/coin-"), in order of their names.
    /// </summary>
    public static List<Sprite> Like(string start)
    {
        var found = new List<Sprite>();
        foreach (var (name, sprite) in All)
            if (name.StartsWith(start, StringComparison.OrdinalIgnoreCase))
                found.Add(sprite);
        found.Sort(static (a, b) => string.CompareOrdinal(a.Name, b.Name));
        return found;
    }

    /// <summary>Has the index read anew, after a change of the resource folders.</summary>
    internal static void Refresh()
    {
        lock (Lock)
        {
            if (known is not null)
                before = known;
            known = null;
        }
    }

    private static Dictionary<string, Sprite> All
    {
        get
        {
            lock (Lock)
            {
                known ??= ReadIndex();
                return known;
            }
        }
    }

    private static Sprite? Find(string name)
    {
        if (name.StartsWith("sprites/", StringComparison.OrdinalIgnoreCase))
            name = name["sprites/".Length..];
        return All.GetValueOrDefault(name);
    }

    private static Dictionary<string, Sprite> ReadIndex()
    {
        var sprites = new Dictionary<string, Sprite>(512, StringComparer.OrdinalIgnoreCase);
        if (Resources.FindFile(Index) is not { } file)
        {
            Log.Error($"'{Index}' is missing: no pictures. Build the solution to bake them.");
            return sprites;
        }
        Read(file, sprites, static name => name);
        // Files that replace shipped ones bring an index of their own, and their pictures lie beside it.
        foreach (var (path, lines) in Resources.Covering)
            if (path.EndsWith("/sprites.txt", StringComparison.Ordinal))
                Read(lines, sprites, static name => Path.GetFileName(name));
        before = null;
        return sprites;
    }

    /// <summary>
    /// Reads an index. A line has name, width, height, origin x y, four insets and a mark of the content, parted by tabs.
    /// </summary>
    private static void Read(string file, Dictionary<string, Sprite> sprites, Func<string, string> fileOf)
    {
        var folder = Path.GetDirectoryName(file)!;
        Span<float> numbers = stackalloc float[8];
        foreach (var line in File.ReadLines(file))
        {
            var parts = line.Split('\t');
            if (parts.Length < 9)
                continue;
            for (var i = 0; i < 8; i++)
                _ = float.TryParse(parts[i + 1], CultureInfo.InvariantCulture, out numbers[i]);
            var read = new Sprite
            {
                Name = parts[0],
                // Windows opens a path of more than 260 letters only when all its separators are its own.
                File = Path.Combine(folder, fileOf(parts[0]).Replace('/', Path.DirectorySeparatorChar)),
                Size = new Vector2(numbers[0], numbers[1]),
                Origin = new Vector2(numbers[2], numbers[3]),
                Slice = new Vector4(numbers[4], numbers[5], numbers[6], numbers[7]),
            };
            var last = before?.GetValueOrDefault(read.Name);
            var isUnchanged =
                last is not null
                && (last.File, last.Size, last.Origin, last.Slice) == (read.File, read.Size, read.Origin, read.Slice);
            // Unchanged sprites keep their pixels. A new picture lies in another folder, named by its content, so the path tells.
            sprites[read.Name] = isUnchanged ? last! : read;
        }
    }

    private static SKImage DrawStandIn()
    {
        using var surface = SKSurface.Create(new SKImageInfo(96, 96, SKColorType.Rgba8888, SKAlphaType.Premul));
        using var paint = new SKPaint { IsAntialias = true, Color = new SKColor(0xFF9A58DF) };
        surface.Canvas.DrawRoundRect(2, 2, 92, 92, 14, 14, paint);
        paint.Color = new SKColor(0xFFFFE154);
        for (var i = 0; i < 9; i += 2)
            surface.Canvas.DrawRect(12 + i % 3 * 24, 12 + i / 3 * 24, 24, 24, paint);
        return surface.Snapshot();
    }
}
