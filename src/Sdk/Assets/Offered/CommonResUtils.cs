namespace Sdk.Assets;

/// <summary>Helpers for preparing resources to be packed.</summary>
public static class CommonResUtils
{
    /// <summary>A folder without files would get no bundle.</summary>
    public static void AddPlaceholderFile(string path)
    {
        FilePathTools.CreateFolder(path);
        var file = Path.Combine(path, "placeholder.txt");
        if (!File.Exists(file))
            File.WriteAllText(file, "this is a placeholder_file for buildAssetBundles\n");
    }

    /// <summary>Maps are published under the same numbers as in the game.</summary>
    public static int GetRemoteResMapId(int localId) => localId;

    /// <inheritdoc cref="GetRemoteResMapId"/>
    public static int GetLocalResMapId(int remoteId) => remoteId;
}
