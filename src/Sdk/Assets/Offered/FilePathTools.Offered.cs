// File addresses for partners who read bundles with their own client, and a search for tools.
namespace Sdk.Assets;

public static partial class FilePathTools
{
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
}
