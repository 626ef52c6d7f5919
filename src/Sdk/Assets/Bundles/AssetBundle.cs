using System.IO.Compression;
using Engine;
using Engine.Data;

namespace Sdk.Assets;

/// <summary>
/// A zip archive of one resource folder, its entries named from the top of the resources. It is unpacked once, into a folder
/// named by its checksum: the engine reads plain files, and the last good version stays whole while a newer archive takes its
/// place.
/// </summary>
public sealed partial class AssetBundle
{
    public const string Ending = ".ab";

    /// <summary>
    /// Far more than any folder has. A small archive must not unpack to so much that the disk has no room for the saved game.
    /// </summary>
    internal const int MostBytes = 256 << 20;
    private const int MostFiles = 10_000;

    // The file that lists what was unpacked, at the top of the folder, where no entry may lie.
    private const string TallyFile = "tally";

    // The server may not replace the settings, the texts of the loading screen, and what came with the program.
    private static readonly string[] OwnFolders = ["Settings/", "Export/", "versionfile/", "assetpack/"];

    // Unpacking more at a time would slow the frames down.
    private static readonly SemaphoreSlim Unpackers = new(2);

    private AssetBundle(string name, string md5, string folder)
    {
        Name = name;
        Md5 = md5;
        Files = Directory
            .EnumerateFiles(folder, "*", SearchOption.AllDirectories)
            .Select(file => (Path: file[(folder.Length + 1)..].Replace('\\', '/'), File: file))
            .Where(static each => each.Path != TallyFile)
            .ToDictionary();
    }

    /// <summary>Lies beside the download folder, so that no bundle's key can lead into it.</summary>
    public static string UnpackedPath => FilePathTools.downLoadPath + "Unpacked";

    public string Name { get; }

    public string Md5 { get; }

    /// <summary>Each resource's path, and the file that holds it.</summary>
    public IReadOnlyDictionary<string, string> Files { get; }

    public static string KeyOf(string folder) => folder.ToLowerInvariant() + Ending;

    /// <summary>
    /// Whether a bundle may hold a resource with this path. Files directly in "sprites" are refused: the list of all pictures is
    /// there.
    /// </summary>
    public static bool MayHold(string path) =>
        FilePathTools.StaysInside(path)
        && FilePathTools.GetDirectoryName(path).ToLowerInvariant() is not ("" or "sprites")
        && !OwnFolders.Any(own => path.StartsWith(own, StringComparison.OrdinalIgnoreCase));

    /// <summary>
    /// The bundle with this checksum, or, without a checksum, the file that is there. Null when it is missing or damaged.
    /// </summary>
    public static AssetBundle? LoadFromFile(string key, string? md5)
    {
        if (!FilePathTools.StaysInside(key))
            return null;
        var file = FilePathTools.GetBundleLoadPath(key);
        var wanted = md5?.Trim() ?? AssetUtils.BuildFileMd5(file);
        if (wanted is null)
            return null;
        var folder = $"{UnpackedPath}/{wanted}";
        try
        {
            if (!IsWhole(folder))
            {
                if (!File.Exists(file))
                    return null;
                if (md5 is not null && AssetUtils.BuildFileMd5(file) != wanted)
                    throw new InvalidDataException("It has another checksum.");
                Unpack(file, folder);
            }
            return new AssetBundle(key, wanted, folder);
        }
        catch (Exception error) when (error is InvalidDataException || DiskErrors.IsOfDisk(error))
        {
            Log.Warning($"The bundle {key} cannot be opened: {error.Message}");
            // A damaged file is deleted, so that it is downloaded again.
            if (error is InvalidDataException)
                FilePathTools.DeleteFile(file);
            return null;
        }
    }

    public static async Task<AssetBundle?> LoadFromFileAsync(string key, string? md5)
    {
        await Unpackers.WaitAsync();
        try
        {
            return LoadFromFile(key, md5);
        }
        finally
        {
            Unpackers.Release();
        }
    }

    /// <summary>The folder is unpacked elsewhere and renamed, so that it is never half there.</summary>
    /// <exception cref="InvalidDataException">The file is no archive or too large, or an entry is broken or leads
    /// elsewhere.</exception>
    internal static void Unpack(string file, string folder)
    {
        if (Directory.Exists(folder))
        {
            if (IsWhole(folder))
                return;
            FilePathTools.DeleteDirectory(folder);
        }
        var part = $"{folder}.{Guid.NewGuid():N}";
        try
        {
            using (var bytes = BundleCipher.Open(file, MostBytes))
            using (var archive = new ZipArchive(bytes))
            {
                if (archive.Entries.FirstOrDefault(static entry => !MayHold(entry)) is { } stray)
                    throw new InvalidDataException($"Its entry '{stray.FullName}' is refused.");
                // An archive can claim any length, even a negative one, and a sum of whole numbers would overflow.
                var size = archive.Entries.Sum(static entry => (double)(ulong)entry.Length);
                if (archive.Entries.Count > MostFiles || size > MostBytes)
                    throw new InvalidDataException("It is too large.");
                Directory.CreateDirectory(part);
                foreach (var entry in archive.Entries.Where(static entry => entry.Name.Length > 0))
                    Extract(entry, $"{part}/{entry.FullName}");
            }
            File.WriteAllText($"{part}/{TallyFile}", Tally(part));
            Directory.Move(part, folder);
        }
        catch (IOException) when (IsWhole(folder))
        {
            // Another loader has unpacked the same bundle first.
        }
        finally
        {
            FilePathTools.DeleteDirectory(part);
        }
    }

    // A folder is judged like a file in it.
    private static bool MayHold(ZipArchiveEntry entry) =>
        MayHold(entry.Name.Length > 0 ? entry.FullName : entry.FullName.TrimEnd('/') + "/x");

    // A power cut can leave a renamed folder with empty files.
    private static bool IsWhole(string folder) =>
        File.Exists($"{folder}/{TallyFile}") && File.ReadAllText($"{folder}/{TallyFile}") == Tally(folder);

    private static string Tally(string folder)
    {
        var sizes = new DirectoryInfo(folder)
            .GetDirectories()
            .SelectMany(static each => each.EnumerateFiles("*", SearchOption.AllDirectories))
            .Select(static file => file.Length)
            .ToList();
        return $"{sizes.Count} files, {sizes.Sum()} bytes";
    }

    // Writes only the bytes, without the archive's file rights, which could make a file executable or unreadable.
    private static void Extract(ZipArchiveEntry entry, string file)
    {
        FilePathTools.CreateFolderByFilePath(file);
        using var source = entry.Open();
        using var copy = File.Create(file);
        source.CopyTo(copy);
        copy.Position = 0;
        Proofreader.Check(entry.FullName, copy);
    }
}
