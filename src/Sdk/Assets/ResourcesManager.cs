using Engine;
using Engine.Drawing;
using Sdk.Core;

namespace Sdk.Assets;

/// <summary>
/// Opens bundles, and finds sprites by their atlas. To load something by its path, take <see cref="Resources.Load{T}"/>: it finds
/// the same files, those of downloaded bundles too (<see cref="MountedBundles"/>). Main thread only.
/// </summary>
public sealed partial class ResourcesManager : Manager<ResourcesManager>
{
    private readonly Dictionary<string, CacheObject> dicCacheObject = [];

    /// <summary>
    /// Seconds for which a loaded resource is kept at least. After that it is dropped when another one is loaded.
    /// </summary>
    public int objectCacheDuration { get; private set; } = 120;

    /// <summary>Keeps everything that was ever loaded.</summary>
    public bool alwaysCache { get; private set; }

    /// <summary>
    /// What <see cref="Resources.Load{T}"/> gives; null and one log line also when it cannot be read.
    /// </summary>
    /// <param name="forceBundle">Straight from its bundle, mounted or not: see <see cref="SubLoadResource"/>.</param>
    public T? LoadResource<T>(string name, bool forceBundle = false, bool addToCache = true, string? assetDeepPath = null)
        where T : class
    {
        var path = KeyOf(name);
        if (dicCacheObject.GetValueOrDefault(path)?.Obj is T kept)
            return kept;
        if (!alwaysCache)
            TryClearCache();
        T? loaded;
        try
        {
            loaded = forceBundle ? SubLoadResource<T>(path, assetDeepPath) : Resources.Load<T>(path);
        }
        catch (Exception error)
        {
            Log.Error($"'{name}' cannot be loaded", error);
            return null;
        }
        if (addToCache && loaded is not null)
            AddCache(path, loaded);
        return loaded;
    }

    /// <summary>
    /// Forgets a resource and gives back its bundle. With <paramref name="free"/> its file is also read again at the next load.
    /// </summary>
    public void ReleaseRes(string path, bool free = false)
    {
        var key = KeyOf(path);
        if (!dicCacheObject.Remove(key, out var kept))
            return;
        if (free)
        {
            (kept.Obj as Sprite)?.Release();
            Resources.Release(path);
        }
        AssetBundleCache.Unload(AssetBundle.KeyOf(FilePathTools.GetDirectoryName(key)));
    }

    /// <summary>Frees the memory of unused resources. Those loaded lately stay.</summary>
    public void UnLoadAllCache() => GC.Collect(GC.MaxGeneration, GCCollectionMode.Optimized, blocking: false);

    /// <summary>Forgets everything, and closes all bundles.</summary>
    public void Clear()
    {
        ForgetObjects();
        AssetBundleCache.Clear();
    }

    internal void ForgetObjects()
    {
        dicCacheObject.Clear();
        loadedAtlasDict.Clear();
    }

    public void SetAlwaysCache(bool always) => alwaysCache = always;

    private void AddCache(string path, object obj) => dicCacheObject[path] = new CacheObject(obj, Time.RealNow);

    private void TryClearCache()
    {
        // A dictionary lets its entries be removed while it is walked through.
        foreach (var (path, kept) in dicCacheObject)
            if (Time.RealNow - kept.Time > objectCacheDuration)
                dicCacheObject.Remove(path);
    }

    // Some callers join paths with two slashes.
    private static string KeyOf(string name)
    {
        var key = FilePathTools.NormalizePath(name).ToLowerInvariant();
        while (key.Contains("//", StringComparison.Ordinal))
            key = key.Replace("//", "/", StringComparison.Ordinal);
        return key;
    }

    private sealed record CacheObject(object Obj, double Time);
}
