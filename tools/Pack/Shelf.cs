/*
 * Turns resource folders into bundles: zip archives that are sealed and given a checksum. Read
 * merges the roots, groups the files by folder and makes one shelf for each, with all bytes held
 * in memory. A shelf's hash comes from its paths and contents, so Packer can tell whether anything
 * changed before it writes a bundle. Write and SpriteBundles then work from the same bytes without
 * going back to the sources.
 */
using System.IO.Compression;
using System.Security.Cryptography;
using System.Text;
using System.Text.RegularExpressions;
using Sdk.Assets;

namespace Pack;

/// <summary>The files that lie directly in one resource folder.</summary>
internal sealed partial class Shelf(string key, SortedDictionary<string, byte[]> files)
{
    private const string SpriteIndex = "sprites.txt";

    // A fixed date, so that the same files always make the same archive.
    private static readonly DateTimeOffset Date = new(2000, 1, 1, 0, 0, 0, TimeSpan.Zero);

    public string Key => key;

    /// <summary>
    /// Computed once, when the shelf is made, so the files must be complete by then. Their ordinal
    /// order keeps the hash the same however the disk lists them.
    /// </summary>
    public string HashString { get; } =
        Hash(files.Select(static file => file.Key + Convert.ToHexString(SHA256.HashData(file.Value))));

    /// <exception cref="InvalidDataException">A table or a tree is broken.</exception>
    public static List<Shelf> Read(string[] roots)
    {
        // DistinctBy keeps the first of equal paths, which gives earlier roots precedence. Case is
        // ignored, so 'A.png' in the second root yields to 'a.png' in the first. Roots that do not
        // exist are passed over.
        var all = roots
            .Where(Directory.Exists)
            .SelectMany(static root =>
                FilePathTools
                    .GetFiles(root)
                    .Select(file => (Path: FilePathTools.NormalizePath(Path.GetRelativePath(root, file)), File: file))
            )
            .DistinctBy(static each => each.Path, StringComparer.OrdinalIgnoreCase)
            .ToDictionary();
        // Each folder of sprites gets its own part of the index in place of the whole.
        all.Remove("sprites/" + SpriteIndex, out var index);
        var lines = index is null ? [] : File.ReadAllLines(index);
        // The text before the first tab is a path below 'sprites'. A line that starts with
        // 'hotel/map-1/tree' goes to the folder 'sprites/hotel/map-1'.
        var sprites = lines.ToLookup(
            static line => FilePathTools.GetDirectoryName("sprites/" + line.Split('\t')[0]),
            StringComparer.OrdinalIgnoreCase
        );
        var shelves = new List<Shelf>();
        // Groups by the folder that holds a file directly, so a subfolder becomes a shelf of its
        // own.
        var folders = all.Where(static file => IsLoaded(file.Key))
            .GroupBy(static file => FilePathTools.GetDirectoryName(file.Key), StringComparer.OrdinalIgnoreCase);
        foreach (var folder in folders)
        {
            var files = new SortedDictionary<string, byte[]>(
                folder.ToDictionary(static file => file.Key, static file => Proofread(file.Key, File.ReadAllBytes(file.Value))),
                StringComparer.Ordinal
            );
            // Must come before the shelf is made, or a change in the index would not change its
            // hash.
            if (sprites.Contains(folder.Key))
                files[$"{folder.Key}/{SpriteIndex}"] = Encoding.UTF8.GetBytes(string.Join('\n', sprites[folder.Key]));
            shelves.Add(new Shelf(AssetBundle.KeyOf(folder.Key), files));
        }
        // Packer hashes the shelves in this order to get the version's id, so the order must not
        // depend on the disk.
        return [.. shelves.OrderBy(static shelf => shelf.Key, StringComparer.Ordinal)];
    }

    /// <summary>
    /// Keeps the first 16 bytes of the SHA-256, which makes 32 hex digits. The order of the parts
    /// counts.
    /// </summary>
    public static string Hash(IEnumerable<string> parts) =>
        Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(string.Join('\n', parts)))[..16]);

    /// <summary>Writes the bundle and answers its checksum.</summary>
    public string Write(string file)
    {
        FilePathTools.CreateFolderByFilePath(file);
        // The archive must be closed before the sealing below, because a zip gets its directory of
        // entries only on disposal.
        using (var archive = new ZipArchive(File.Create(file), ZipArchiveMode.Create))
            foreach (var (path, bytes) in files)
            {
                // Pictures in WebP and sound in Ogg are compressed already; deflating them again
                // would cost time for next to nothing.
                var entry = archive.CreateEntry(
                    path,
                    Path.GetExtension(path) is ".webp" or ".ogg" ? CompressionLevel.NoCompression : CompressionLevel.Optimal
                );
                // Has to be set before the entry is opened; afterwards the archive refuses the
                // change.
                entry.LastWriteTime = Date;
                using var stream = entry.Open();
                stream.Write(bytes);
            }
        BundleCipher.Seal(file);
        // Taken last, so that it fits the file as the sealing leaves it.
        return AssetUtils.BuildFileMd5(file)!;
    }

    /// <summary>The bundles of the sprites that its trees show.</summary>
    public IEnumerable<string> SpriteBundles() =>
        (
            from file in files
            where file.Key.EndsWith(".xml", StringComparison.Ordinal)
            from shown in SpriteFolder().Matches(Encoding.UTF8.GetString(file.Value))
            select AssetBundle.KeyOf("sprites/" + shown.Groups[1].Value)
        ).Distinct();

    // The game reads the baked pictures, and no notes.
    private static bool IsLoaded(string path) =>
        AssetBundle.MayHold(path) && Path.GetExtension(path) != ".svg" && Path.GetFileName(path) != "README.md";

    /// <summary>
    /// Hands the same bytes back, so that the check can sit inside the expression that fills the
    /// shelf. A broken file ends Read before any bundle is written.
    /// </summary>
    private static byte[] Proofread(string path, byte[] bytes)
    {
        Proofreader.Check(path, new MemoryStream(bytes));
        return bytes;
    }

    /// <summary>
    /// Takes all up to the last slash within the quotes: sprite="hotel/map-1/tree" gives
    /// 'hotel/map-1'. A name without a slash does not match.
    /// </summary>
    [GeneratedRegex("""sprite="([^"]+)/""")]
    private static partial Regex SpriteFolder();
}
