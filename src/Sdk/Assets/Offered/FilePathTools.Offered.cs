// File addresses for partners who read bundles with their own client.
namespace Sdk.Assets;

public static partial class FilePathTools
{
    /// <summary>The download folder.</summary>
    public static string persistentDataPath_Platform_ForWWWLoad => "file:///" + persistentDataPath_Platform.TrimStart('/');

    /// <summary>The bundles that came with the program; a plain path, as some systems keep them inside the program's file.</summary>
    public static string streamingAssetsPath_Platform_ForWWWLoad => streamingAssetsPath_Platform;
}
