using Engine;
using Engine.Drawing;

namespace Sdk.Assets;

// Loads by path, for partners: with a cache of its own, and also from a bundle that is not mounted. The game takes Resources.Load,
// which finds all other files.
public sealed partial class ResourcesManager
{
    private readonly Dictionary<string, CacheObject> dicCacheObject = [];

    /// <summary>
    /// Seconds for which a loaded resource is kept at least. After that it is dropped when another one is loaded.
    /// </summary>
    public int objectCacheDuration { get; private set; } = 120;

    /// <summary>Keeps everything that was ever loaded.</summary>
    public bool alwaysCache { get; private set; }

    /// <summary>
    /// What <see cref="Resources.Load{T}"/> gives, or else a downloaded bundle; null and one log line also when it cannot be read.
    /// </summary>
    /// <param name="forceBundle">Straight from its bundle, mounted or not: see <see cref="SubLoadResource"/>.</param>
    public T? LoadResource<T>(string? name, bool forceBundle = false, bool addToCache = true, string? assetDeepPath = null)
        where T : class
    {
        var path = KeyOf(name);
        if (Kept<T>(path) is { } kept)
            return kept;
        if (!alwaysCache)
            TryClearCache();
        T? loaded;
        try
        {
            // A bundle that has just been downloaded is not mounted yet.
            var isInBundle = forceBundle || (AssetConfigController.Instance.UseAssetBundle && !Resources.Has<T>(path));
            loaded = isInBundle ? SubLoadResource<T>(path, assetDeepPath) : Resources.Load<T>(path);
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

    /// <summary>Loads a resource in the next frame. One that is loaded already is handed over at once.</summary>
    public void LoadResourceAsync<T>(string? name, Action<T?> onFinished, bool isAddCache = true)
        where T : class
    {
        if (Kept<T>(KeyOf(name)) is { } kept)
            onFinished(kept);
        else
            MainThread.Post(() => onFinished(LoadResource<T>(name, addToCache: isAddCache)));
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

    /// <summary>Forgets a resource that was loaded ahead.</summary>
    public void RemoveCacheByPath(string name) => dicCacheObject.Remove(KeyOf(name));

    /// <summary>Forgets everything, and closes all bundles.</summary>
    public void Clear()
    {
        dicCacheObject.Clear();
        loadedAtlasDict.Clear();
        AssetBundleCache.Clear();
    }

    public void SetObjectCacheDuration(int seconds) => objectCacheDuration = seconds;

    public void SetAlwaysCache(bool always) => alwaysCache = always;

    // What a caller has destroyed since is read again: a tree, or a picture of a bundle that has lost its pixels.
    private T? Kept<T>(string path)
        where T : class
    {
        var kept = dicCacheObject.GetValueOrDefault(path)?.Obj as T;
        var isGone =
            kept is GameObject { IsDestroyed: true } || kept is Sprite { HasPixels: false } && !Resources.Has<Sprite>(path);
        if (!isGone)
            return kept;
        Resources.Release(path);
        return null;
    }

    private void AddCache(string path, object obj) => dicCacheObject[path] = new CacheObject(obj, Time.RealNow);

    private void TryClearCache()
    {
        // A dictionary lets its entries be removed while it is walked through.
        foreach (var (path, kept) in dicCacheObject)
            if (Time.RealNow - kept.Time > objectCacheDuration)
                dicCacheObject.Remove(path);
    }

    private sealed record CacheObject(object Obj, double Time);
}
