using System.Collections;
using System.Text.Json;
using Engine;
using Engine.Data;
using Engine.Drawing;
using Sdk.Core;

namespace Sdk.Assets;

/// <summary>
/// Decorations that are downloaded one by one from the server's folder "DynRes", where a text file beside each holds its
/// checksum. They stay loaded while a handle holds them; so do the last three that were let go.
/// </summary>
public sealed class NewDecoAssetManager : Manager<NewDecoAssetManager>
{
    private const float cleanInterval = 3;
    private const int savedAssetOnClean = 3;

    private static readonly string[] allDynResPath = ["ui/remotedyn", "scene/remotedyn"];

    private readonly Dictionary<string, AssetData> allRes = [];

    public IReadOnlyCollection<string> Kept => allRes.Keys;

    /// <summary>
    /// Loads the asset of a key. The callback is called once, with null when there is no such key or its file cannot be read; not
    /// at all when the file does not arrive or the handle is disposed first.
    /// </summary>
    public ResObject? Load<T>(string key, Action<object?> callback)
        where T : class => Load(key, callback, FromBundle<T>);

    /// <summary>Loads a picture file in the same way.</summary>
    public ResObject? LoadJpeg(string key, Action<object?> callback) =>
        Load(key, callback, static path =>
            path.EndsWith(AssetBundle.Ending, StringComparison.Ordinal)
                ? FromBundle<Sprite>(path)
                : Sprite.From(File.ReadAllBytes(FilePathTools.GetBundleLoadPath(path)))
        );

    public AssetBundle? LoadDummyMaterialAssetBundle() =>
        PathOf(PathManager.DummyMaterialBundleName) is { } path ? ResourcesManager.Instance.LoadBundle(path, []) : null;

    /// <summary>Downloads the key's file without loading it.</summary>
    public void Download(string key, Action<bool> callback)
    {
        if (PathOf(key) is not { } path)
            callback(false);
        else if (FilePathTools.IsFileExists(path))
            callback(true);
        else
            DownResources(path, callback);
    }

    /// <summary>Brings the table of keys and files up to date, and reads it.</summary>
    public void DownPathFile(Action<bool> callback)
    {
        DownResources(PathManager.dynPathFile, Read);

        void Read(bool hasArrived)
        {
            var isRead = hasArrived && LocalLoadPathFile();
            callback(isRead);
        }
    }

    public void CleanUnusedAsset(int saveCount)
    {
        var unusedAssets = new SortedSet<AssetData>(AssetData.ByLastUsingTime);
        foreach (var each in allRes.Values.Where(static each => each.refCount < 1))
            unusedAssets.Add(each);
        foreach (var unused in unusedAssets.SkipLast(saveCount))
        {
            allRes.Remove(unused.resKey);
            (unused.asset as Sprite)?.Release();
        }
    }

    public void ClearDownloadDir()
    {
        foreach (var folder in allDynResPath)
            FilePathTools.DeleteDirectory(FilePathTools.GetBundleLoadPath(folder));
        allRes.Clear();
    }

    protected override void InitImmediately()
    {
        // A file that is here is not compared with the server's, so those of earlier runs may be out of date.
        ClearDownloadDir();
        StartRoutine(CleanNowAndThen());
        DownloadManager.Instance.SetMaxDownloadsCount(4);
    }

    private ResObject? Load(string key, Action<object?> callback, Func<string, object?> read)
    {
        var handle = new ResObject(callback);
        if (allRes.TryGetValue(key, out var kept))
        {
            handle.Load(kept);
            return handle;
        }
        var path = PathOf(key);
        if (path is null)
        {
            callback(null);
            return null;
        }
        Download(key, arrived =>
        {
            if (!arrived || handle.Disposed)
                return;
            // Another request for the same key may have loaded it meanwhile.
            if (!allRes.ContainsKey(key))
                allRes[key] = new AssetData(key, read(path));
            handle.Load(allRes[key]);
        });
        return handle;
    }

    private static string? PathOf(string key)
    {
        var path = PathFile.g_pathFile.DicPathFile.GetValueOrDefault(key.ToLowerInvariant())?.path;
        if (FilePathTools.StaysInside(path))
            return path;
        Log.Warning("There is no file for " + key);
        return null;
    }

    // A file that is here with the right checksum is not downloaded again.
    private static void DownResources(string path, Action<bool> callback) =>
        CustomDownloadSubsystem.Instance.Download(
            $"{FilePathTools.AssetBundleDownloadPath}/{PathManager.dynSubPath}/{Path.ChangeExtension(path, ".txt")}",
            (_, md5) =>
            {
                if (md5 is null)
                    callback(false);
                else
                    DownloadManager.Instance.DownloadInSeconds(PathManager.dynSubPath, path, md5.Text, info =>
                        callback(info.result == DownloadResult.Success)
                    );
            }
        );

    private static T? FromBundle<T>(string path)
        where T : class
    {
        var loader = ResourcesManager.Instance;
        var held = new List<string>();
        try
        {
            return loader.LoadBundle(path, held)?.LoadAsset<T>(Path.GetFileNameWithoutExtension(path));
        }
        finally
        {
            held.ForEach(name => loader.AssetBundleCache.Unload(name));
        }
    }

    private static bool LocalLoadPathFile()
    {
        try
        {
            PathFile.g_pathFile.Merge(File.ReadAllText(FilePathTools.GetBundleLoadPath(PathManager.dynPathFile)));
            return true;
        }
        catch (Exception error) when (error is JsonException || DiskErrors.IsOfDisk(error))
        {
            Log.Warning($"{PathManager.dynPathFile} cannot be read: {error.Message}");
            return false;
        }
    }

    private IEnumerator CleanNowAndThen()
    {
        while (true)
        {
            yield return Wait.Seconds(cleanInterval);
            CleanUnusedAsset(savedAssetOnClean);
        }
    }
}
