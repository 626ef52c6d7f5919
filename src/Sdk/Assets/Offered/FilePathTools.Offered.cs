using System.Text.RegularExpressions;
using Engine;

namespace Sdk.Assets;

// File addresses for partners who read bundles with their own client, and searches for tools and the developer menu.
public static partial class FilePathTools
{
    /// <summary>
    /// All files below a folder, those of its subfolders first, without the editor's ".meta"; none and one log line when it
    /// cannot be read.
    /// </summary>
    public static string[] GetFiles(string path) =>
        [
            .. GetDirectories(path, "", SearchOption.TopDirectoryOnly).SelectMany(GetFiles),
            .. GetFiles(path, "", SearchOption.TopDirectoryOnly).Where(static file => GetFileExtension(file) != ".meta"),
        ];

    /// <summary>The files whose name fits a pattern, in any letter case.</summary>
    public static string[] GetFiles(string path, string regexPattern, SearchOption searchOption) =>
        SelectEntries("files", path, () => Directory.EnumerateFiles(path, "*", searchOption), GetFileName, regexPattern);

    /// <summary>The folders whose name fits a pattern, in any letter case.</summary>
    public static string[] GetDirectories(string path, string regexPattern, SearchOption searchOption) =>
        SelectEntries(
            "directories",
            path,
            () => Directory.EnumerateDirectories(path, "*", searchOption),
            GetFileName,
            regexPattern
        );

    /// <summary>The path of a resource's source file on the developer's disk.</summary>
    public static string GetAssetEditorPath(string path) => NormalizeDirectory(Resources.Folder) + path;

    /// <summary>The resource path of a source file; a file that is no resource keeps its path.</summary>
    public static string GetRelativePath(string fullPath) => ReplaceFirst(NormalizePath(fullPath), GetAssetEditorPath(""), "");

    /// <summary>The folders whose whole path fits a pattern, in any letter case.</summary>
    public static string[] GetDirectoriesEx(string path, string regexPatternPath, SearchOption searchOption) =>
        SelectEntries(
            "directories",
            path,
            () => Directory.EnumerateDirectories(path, "*", searchOption),
            static whole => whole,
            regexPatternPath
        );

    /// <summary>The download folder.</summary>
    public static string persistentDataPath_Platform_ForWWWLoad => "file:///" + persistentDataPath_Platform.TrimStart('/');

    /// <summary>The bundles that came with the program; a plain path, as some systems keep them inside the program's file.</summary>
    public static string streamingAssetsPath_Platform_ForWWWLoad => streamingAssetsPath_Platform;

    /// <summary>Everything up to the last "/", with it.</summary>
    public static string GetDirectoryPath(string path) => path[..(path.LastIndexOf('/') + 1)];

    public static void CreateFolder(string path) => Directory.CreateDirectory(path);

    /// <inheritdoc cref="CreateFolderByFilePath"/>
    public static void CreateDirectory(string filePath) => CreateFolderByFilePath(filePath);

    public static string ReplaceFirst(string str, string oldValue, string newValue)
    {
        var at = str.IndexOf(oldValue, StringComparison.Ordinal);
        return at < 0 ? str : str[..at] + newValue + str[(at + oldValue.Length)..];
    }

    private static string[] SelectEntries(
        string kind,
        string path,
        Func<IEnumerable<string>> list,
        Func<string, string> compared,
        string pattern
    )
    {
        try
        {
            return
            [
                .. list()
                    .Select(NormalizePath)
                    .Where(entry => Regex.IsMatch(compared(entry), pattern, RegexOptions.IgnoreCase))
                    .Order(StringComparer.Ordinal),
            ];
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or ArgumentException)
        {
            Log.Warning($"Get {kind} failed from : {path}\n{error.Message}");
            return [];
        }
    }

    /// <summary>From the last "." on, as ".json".</summary>
    public static string GetFileExtension(string name)
    {
        var dot = name.LastIndexOf('.');
        return dot < 0 ? "" : name[dot..];
    }

    /// <summary>Where newer files are looked for first: the download folder's address if there is a resource server.</summary>
    public static string AssetBundleLoadPath =>
        AssetConfigController.Instance.UseAssetBundle ? persistentDataPath_Platform_ForWWWLoad : Resources.Folder;
}
