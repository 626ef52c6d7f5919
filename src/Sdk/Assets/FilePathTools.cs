using Engine;
using Sdk.Core;

namespace Sdk.Assets;

/// <summary>Where downloaded files lie, and how paths are written: with "/".</summary>
public static partial class FilePathTools
{
    /// <summary>Name of this platform's folder on the resource server and in the download folder.</summary>
    public const string targetName = "android";

    /// <summary>The folder of everything that was downloaded for this player.</summary>
    public static string downLoadPath =>
        NormalizeDirectory(Path.Combine(PlayerFolder.Location ?? Path.GetTempPath(), "DownLoad"));

    /// <summary>The download folder: the part of it that has the bundles and their version file.</summary>
    public static string persistentDataPath_Platform => downLoadPath + targetName;

    /// <summary>This platform's folder on the resource server.</summary>
    public static string AssetBundleDownloadPath => ResourceServer.Instance.Url + targetName;

    /// <summary>The bundles that came with the program: their folder lies beside that of its version file.</summary>
    public static string streamingAssetsPath_Platform
    {
        get
        {
            var versionFile = Resources.FindFile(VersionManager.BuiltInPath, ".txt");
            var top = Path.GetDirectoryName(Path.GetDirectoryName(versionFile)) ?? Resources.Folder;
            return NormalizePath(top) + "/assetpack";
        }
    }

    /// <summary>Whether a path from outside stays below the folder that it is joined to, on every system.</summary>
    public static bool StaysInside(string? path) => path is not null && path.Split('/').All(IsPlainName);

    /// <summary>
    /// The file at a path in the download folder. Check a path from outside with <see cref="StaysInside"/> first.
    /// </summary>
    /// <exception cref="ArgumentException">The path leads out of the folder.</exception>
    public static string GetBundleLoadPath(string relativePath)
    {
        var folder = Path.GetFullPath(persistentDataPath_Platform) + Path.DirectorySeparatorChar;
        if (!Path.GetFullPath(folder + relativePath).StartsWith(folder, StringComparison.Ordinal))
            throw new ArgumentException($"'{relativePath}' leads out of the download folder", nameof(relativePath));
        return $"{persistentDataPath_Platform}/{NormalizePath(relativePath)}";
    }

    /// <summary>Whether the download folder has the file.</summary>
    public static bool IsFileExists(string path) => File.Exists(GetBundleLoadPath(path));

    public static string NormalizePath(string path) => path.Replace('\\', '/');

    /// <summary>The path with a "/" behind it, unless it is empty.</summary>
    public static string NormalizeDirectory(string path)
    {
        path = NormalizePath(path);
        return path.Length == 0 || path[^1] == '/' ? path : path + "/";
    }

    /// <summary>The part before the last "/"; empty when there is none.</summary>
    public static string GetDirectoryName(string path) => path[..Math.Max(path.LastIndexOf('/'), 0)];

    /// <summary>The part after the last "/".</summary>
    public static string GetFileName(string path) => path[(path.LastIndexOf('/') + 1)..];

    /// <summary>Makes the folder in which a file is to be written.</summary>
    public static void CreateFolderByFilePath(string path)
    {
        if (Path.GetDirectoryName(path) is { Length: > 0 } folder)
            Directory.CreateDirectory(folder);
    }

    /// <summary>Copies a file over another, whose folder is made when missing.</summary>
    public static void CopyFile(string fromFilePath, string toFilePath)
    {
        CreateFolderByFilePath(toFilePath);
        File.Copy(fromFilePath, toFilePath, overwrite: true);
    }

    /// <summary>Copies all files and folders of a folder and below.</summary>
    public static void CopyDirectory(string sourceDirectory, string targetDirectory)
    {
        foreach (var folder in Directory.EnumerateDirectories(sourceDirectory, "*", SearchOption.AllDirectories))
            Directory.CreateDirectory(Path.Combine(targetDirectory, Path.GetRelativePath(sourceDirectory, folder)));
        foreach (var file in Directory.EnumerateFiles(sourceDirectory, "*", SearchOption.AllDirectories))
            CopyFile(file, Path.Combine(targetDirectory, Path.GetRelativePath(sourceDirectory, file)));
    }

    /// <summary>Deletes a file if it is there; false when that fails.</summary>
    public static bool DeleteFile(string path) => Delete("file", path, File.Exists, File.Delete);

    /// <summary>The free bytes on the disk of a file; the largest number where the system does not say.</summary>
    public static long FreeBytes(string file)
    {
        try
        {
            // The system's own function, because a full path has "\" on Windows.
            return new DriveInfo(Path.GetDirectoryName(Path.GetFullPath(file))!).AvailableFreeSpace;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or ArgumentException)
        {
            return long.MaxValue;
        }
    }

    /// <summary>Deletes a folder if it is there; false when that fails.</summary>
    public static bool DeleteDirectory(string path, bool recursive = true) =>
        Delete("directory", path, Directory.Exists, folder => Directory.Delete(folder, recursive));

    // Windows drops dots and spaces at the end of a name, and gives the other signs a meaning.
    private static bool IsPlainName(string name) =>
        name is [.., not ('.' or ' ')] && !name.Any(static sign => sign is < ' ' or '\\' or ':' or '?' or '#' or '*');

    private static bool Delete(string kind, string path, Func<string, bool> exists, Action<string> delete)
    {
        try
        {
            if (exists(path))
                delete(path);
            return true;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"Delete {kind} failed : {path}\n{error.Message}");
            return false;
        }
    }
}
