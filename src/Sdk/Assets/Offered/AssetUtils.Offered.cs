/*
 * Empties folders on disk and hashes bytes in memory, keeping no state.
 */
using System.Security.Cryptography;

namespace Sdk.Assets;

public static partial class AssetUtils
{
    /// <summary>Deletes everything in a folder, which itself stays.</summary>
    public static void Empty(string directory)
    {
        foreach (var file in Directory.GetFiles(directory))
            File.Delete(file);
        // Subfolders go with all their contents, because a plain delete throws on a folder that
        // isn't empty.
        foreach (var folder in Directory.GetDirectories(directory))
            Directory.Delete(folder, recursive: true);
    }

    public static byte[] CreateMD5(ReadOnlySpan<byte> data) => MD5.HashData(data);
}
