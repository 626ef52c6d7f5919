using Engine;
using Engine.Drawing;
using Sdk.Core;

namespace Sdk.Assets;

/// <summary>
/// Loads what features ask for by path: texts, trees (<see cref="GameObject"/>), <see cref="Sprite"/>s, <see cref="SpriteAtlas"/>es. They
/// lie in the resources folder, or in the bundles that cover it (<see cref="MountedBundles"/>). Main thread only.
/// </summary>
public sealed partial class ResourcesManager : Manager<ResourcesManager>
{
    private readonly Dictionary<string, CacheObject> dicCacheObject = [];
    private readonly Dictionary<string, SpriteAtlas> loadedAtlasDict = [];

    /// <summary>Seconds for which something loaded is kept at least; it goes when something else is loaded later.</summary>
    public int objectCacheDuration { get; private set; } = 120;

    /// <summary>Keeps everything that was ever loaded.</summary>
    public bool alwaysCache { get; private set; }

    /// <summary>The resource at a path; letter case and the kind of slashes do not matter. Null and one log line when there is none.</summary>
    /// <param name="forceBundle">Straight from its bundle, mounted or not: see <see cref="SubLoadResource"/>.</param>
    public T? LoadResource<T>(string name, bool addToCache = true, bool forceBundle = false, string? assetDeepPath = null) where T : class
    {
        var path = KeyOf(name);
        if (dicCacheObject.GetValueOrDefault(path)?.Obj is T kept) return kept;
        if (!alwaysCache) TryClearCache();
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
        if (addToCache && loaded is not null) AddCache(path, loaded);
        return loaded;
    }

    /// <summary>The same for the next frame; what is at hand comes at once.</summary>
    public void LoadResourceAsync<T>(string name, Action<T?> onFinished, bool isAddCache = true) where T : class
    {
        if (dicCacheObject.GetValueOrDefault(KeyOf(name))?.Obj is T kept) onFinished(kept);
        else MainThread.Post(() => onFinished(LoadResource<T>(name, isAddCache)));
    }

    /// <summary>Forgets a resource. With <paramref name="free"/> it is also read anew by whoever loads it next.</summary>
    public void ReleaseRes(string path, bool free = false)
    {
        if (!dicCacheObject.Remove(KeyOf(path), out var kept) || !free) return;
        (kept.Obj as Sprite)?.Release();
        Resources.Release(path);
    }

    /// <summary>Forgets a resource that was loaded ahead.</summary>
    public void RemoveCacheByPath(string name) => dicCacheObject.Remove(KeyOf(name));

    /// <summary>Hands back the memory of what nobody uses any more. What was loaded lately stays.</summary>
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

    public void SetObjectCacheDuration(int seconds) => objectCacheDuration = seconds;

    public void SetAlwaysCache(bool always) => alwaysCache = always;

    /// <summary>An atlas, which is a folder of sprites, by its name or a path that ends in it: "CommonUI", "CommonUI/CommonUI".</summary>
    public SpriteAtlas? LoadSpriteAtlas(string name)
    {
        var atlas = SpriteAtlas.NameOf(name);
        if (loadedAtlasDict.TryGetValue(atlas, out var loaded)) return loaded;
        loaded = LoadResource<SpriteAtlas>(atlas);
        if (loaded is not null) loadedAtlasDict.Add(atlas, loaded);
        return loaded;
    }

    /// <summary>The same, when it is there.</summary>
    public void LoadSpriteAtlasAsync(string name, Action<SpriteAtlas?> onFinished) => MainThread.Post(() => onFinished(LoadSpriteAtlas(name)));

    /// <summary>A sprite of an atlas; null and one log line when there is none.</summary>
    public Sprite? GetSprite(string atlasPath, string spriteName) => GetSpriteVariant(atlasPath, spriteName);

    /// <summary>The same. The engine takes the size that the window needs, so an atlas has no variants to choose from.</summary>
    public Sprite? GetSpriteVariant(string atlasName, string spriteName, bool ignoreErrorLog = false)
    {
        var sprite = LoadSpriteAtlas(atlasName)?.GetSprite(spriteName);
        if (sprite is null && !ignoreErrorLog) Log.Warning($"sprite load error, atlas : {atlasName}, sprite name : {spriteName}");
        return sprite;
    }

    /// <summary>The bundle that an atlas is packed into; null for a name that no atlas has.</summary>
    public static string? GetNormalSpriteAtlasPath(string atlasName) => GetExistingSpriteAtlasPath(atlasName) is { } folder ? AssetBundle.KeyOf("sprites/" + folder) : null;

    public static string? GetExistingSpriteAtlasPath(string atlasName) => AtlasConfigController.Instance.GetAtlasPath(atlasName)?.HdPath;

    /// <summary>Forgets an atlas; its sprites stay as they are.</summary>
    public void UnloadSpriteAtlas(string name) => loadedAtlasDict.Remove(SpriteAtlas.NameOf(name));

    /// <summary>Forgets an atlas and frees the pixels of its sprites; one that is drawn again comes back by itself.</summary>
    public void UnloadSpriteAtlasImmediate(string name)
    {
        var atlas = SpriteAtlas.NameOf(name);
        if (!loadedAtlasDict.Remove(atlas, out var loaded)) return;
        loaded.Release();
        ReleaseRes(atlas, free: true);
    }

    /// <summary>Names of the loaded atlases.</summary>
    public IReadOnlyCollection<string> GetAllCachedAtlasName() => loadedAtlasDict.Keys;

    private void AddCache(string path, object obj) => dicCacheObject[path] = new CacheObject(obj, Time.RealNow);

    private void TryClearCache()
    {
        foreach (var (path, kept) in dicCacheObject)
            if (Time.RealNow - kept.Time > objectCacheDuration) dicCacheObject.Remove(path);
    }

    private static string KeyOf(string name) => FilePathTools.NormalizePath(name).ToLowerInvariant();

    private sealed record CacheObject(object Obj, double Time);
}
