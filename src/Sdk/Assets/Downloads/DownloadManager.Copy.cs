using System.Collections;
using Engine;
using Engine.Data;

namespace Sdk.Assets;

// Copies the bundles that came with the program into the download folder.
public sealed partial class DownloadManager
{
    private const int CopiesAtOnce = 4;

    /// <summary>
    /// Calls back at the end even when copies fail (each failure is reported first), and at once when there is nothing to copy.
    /// </summary>
    /// <param name="fileNames">Without ".ab".</param>
    public void CopyBundleToDownloadFolder(
        string sourceFolderName,
        string desFolderName,
        IReadOnlyList<string> fileNames,
        Action onComplete,
        Action<Exception>? onError,
        bool clearDir = false
    )
    {
        if (clearDir)
            FilePathTools.DeleteDirectory(desFolderName);
        StartRoutine(CopyAll());

        IEnumerator CopyAll()
        {
            foreach (var some in fileNames.Chunk(CopiesAtOnce))
            {
                var copies = Task.WhenAll(some.Select(Copy));
                yield return copies;
                foreach (var error in copies.Result.OfType<Exception>())
                    onError?.Invoke(error);
                yield return null;
            }
            onComplete();
        }

        Task<Exception?> Copy(string name) =>
            ResourceServer.Instance.Aside(() => SubCopy(name + AssetBundle.Ending, sourceFolderName, desFolderName));
    }

    // Copies to another name first and renames, so that a program that ends meanwhile leaves no half bundle.
    private static Exception? SubCopy(string key, string from, string to)
    {
        var part = SafeFile.Fresh($"{to}/{key}");
        try
        {
            if (!FilePathTools.StaysInside(key))
                return new IOException($"'{key}' leads out of the download folder");
            using (var source = File.OpenRead($"{from}/{key}"))
            {
                FilePathTools.CreateFolderByFilePath(part);
                using var copy = File.Create(part);
                source.CopyTo(copy);
            }
            File.Move(part, $"{to}/{key}", overwrite: true);
            return null;
        }
        catch (Exception error) when (DiskErrors.IsOfDisk(error))
        {
            Log.Warning($"{from}/{key} copy error:{error.Message}");
            FilePathTools.DeleteFile(part);
            return error;
        }
    }
}
