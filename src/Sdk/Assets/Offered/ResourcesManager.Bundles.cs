using System.Collections;
using Engine;
using Engine.Drawing;
using Sdk.Core;

namespace Sdk.Assets;

// Opens single bundles for partners, at once or through a queue in the background. The game lays all its bundles over the
// resources, with MountedBundles.
public sealed partial class ResourcesManager
{
    public const int MAX_DEPENDENCY_DEEP = 6;
    public const int MAX_REQUEST = 50;

    private readonly Dictionary<string, AssetBundleAsyncLoader> loaderCache = [];
    private readonly List<AssetBundleAsyncLoader> nonCompleteLoaderSet = [];
    private readonly Queue<AssetBundleAsyncLoader> requestQueue = new();

    // The endings for each type, because a tree and its picture may have the same name.
    private readonly Dictionary<Type, string[]> typeSuffixArray = new()
    {
        [typeof(Sprite)] = [".webp", ".png", ".jpg"],
        [typeof(GameObject)] = [".xml"],
        [typeof(string)] = [".txt", ".json", ".xml", ".bytes"],
        [typeof(byte[])] = [".bytes"],
    };

    public OnMemoryAssetBundleManager AssetBundleCache { get; } = new();

    /// <summary>
    /// Seconds after which a load at once gives back the bundles that it opened. Those that were found open by more than one later
    /// load stay open, until <see cref="ReleaseRes"/> or a new download closes them.
    /// </summary>
    public int bundleCacheDuration { get; private set; } = 20;

    /// <summary>How many more files may be opened at this moment.</summary>
    public int RequestRemain { get; private set; } = MAX_REQUEST;

    public void SetBundleCacheDuration(int seconds) => bundleCacheDuration = seconds;

    /// <summary>Sets the endings that a type's files have in bundles, unless some are set already.</summary>
    public void RegisterTypeSuffix(Type t, params string[] suffix) => typeSuffixArray.TryAdd(t, suffix);

    /// <summary>Adds the names that the file of such an asset can have.</summary>
    public void AddSuffix(Type type, string name, List<string> names) =>
        names.AddRange(typeSuffixArray.GetValueOrDefault(type, []).Select(suffix => name + suffix));

    /// <summary>
    /// Opens a bundle and those that it depends on. The list gets the names that this call has opened, which the caller must give
    /// back; bundles that were open already get one more reference instead.
    /// </summary>
    public AssetBundle? LoadBundle(string path, List<string> bundles, int stackSizeForCheck = 0)
    {
        if (stackSizeForCheck > MAX_DEPENDENCY_DEEP)
        {
            Log.Warning(
                $"{nameof(ResourcesManager)}.LoadBundle, path = {path}, dependency stack reach max count({MAX_DEPENDENCY_DEEP}, "
                    + "check if its a bad bundle strategy or a dead code cycle!)"
            );
            return null;
        }
        var info = VersionManager.Instance.GetAssetBundleInfo(path);
        var bundle = AssetBundleCache.GetAssetBundle(path);
        if (bundle is null)
        {
            // Without the version file's checksum, because a new download may be here before that file names it.
            bundle = AssetBundle.LoadFromFile(path, null);
            if (bundle is null)
                return null;
            AssetBundleCache.AddAssetBundle(bundle);
            bundles.Add(path);
        }
        foreach (var needed in info.DependenciesBundleNames ?? [])
            if (!bundles.Contains(needed))
                LoadBundle(needed, bundles, stackSizeForCheck + 1);
        return bundle;
    }

    /// <summary>Loads from the bundle of the path's folder, or of the part before the deep path.</summary>
    public T? SubLoadResource<T>(string path, string? assetDeepPath = null)
        where T : class
    {
        var folder = assetDeepPath is null
            ? FilePathTools.GetDirectoryName(path)
            : path[..(path.IndexOf(assetDeepPath, StringComparison.OrdinalIgnoreCase) - 1)];
        var held = new List<string>();
        var bundle = LoadBundle(AssetBundle.KeyOf(folder), held);
        if (bundle is null)
            Log.Warning("Asset not found at path:" + path);
        else if (!alwaysCache)
            StartRoutine(UnloadAssetbundle(held));
        return bundle?.LoadAsset<T>(FilePathTools.GetFileName(path));
    }

    /// <summary>The handler gets null, at once, for a bundle that the local version file does not list.</summary>
    public AssetBundleAsyncLoader? LoadAssetBundleAsync(string path, Action<AssetBundleAsyncLoader?> handler)
    {
        if (CreateLoader(KeyOf(path)) is not { } loader)
        {
            handler(null);
            return null;
        }
        loader.onComplete += handler;
        if (!nonCompleteLoaderSet.Contains(loader))
            nonCompleteLoaderSet.Add(loader);
        return loader;
    }

    internal AssetBundleAsyncLoader? CreateLoader(string abFileName)
    {
        if (VersionManager.Instance.GetAssetBundleInfo(abFileName).AssetBundleName is null)
        {
            Log.Warning($"### abInfo Error: ###{abFileName} (no version file lists this bundle)");
            return null;
        }
        if (!loaderCache.TryGetValue(abFileName, out var loader))
        {
            loader = new(abFileName, this);
            loaderCache[abFileName] = loader;
        }
        return loader;
    }

    internal void Enqueue(AssetBundleAsyncLoader loader) => requestQueue.Enqueue(loader);

    protected override void Awake()
    {
        AssetBundleCache.Closed += name => loaderCache.GetValueOrDefault(name)?.OnBundleUnload();
        EventManager.Instance.Subscribe<DownloadFileEvent>(OnNotify);
        MountedBundles.Instance.Changed += dicCacheObject.Clear;
    }

    protected override void Update(float dt)
    {
        if (nonCompleteLoaderSet.Count > 0)
            CheckNewLoaders();
        while (RequestRemain > 0 && requestQueue.TryDequeue(out var loader))
            StartRoutine(LoadFromCachedFile(loader));
    }

    private void OnNotify(DownloadFileEvent file)
    {
        if (file is { stage: "finish", name: { } name })
            AssetBundleCache.Unload(name, force: true);
    }

    private void CheckNewLoaders()
    {
        var asked = nonCompleteLoaderSet.ToList();
        nonCompleteLoaderSet.Clear();
        asked.ForEach(static loader => loader.Start());
    }

    private IEnumerator LoadFromCachedFile(AssetBundleAsyncLoader loader)
    {
        RequestRemain--;
        var opening = ResourceServer.Instance.Aside(() => AssetBundle.LoadFromFileAsync(loader.Name, null));
        yield return opening;
        RequestRemain++;
        var bundle = opening.IsCompletedSuccessfully ? opening.Result : null;
        AssetBundleCache.AddAssetBundle(bundle);
        loader.Complete(bundle);
    }

    private IEnumerator UnloadAssetbundle(List<string> held)
    {
        yield return Wait.Seconds(bundleCacheDuration);
        held.ForEach(name => AssetBundleCache.Unload(name));
    }
}
