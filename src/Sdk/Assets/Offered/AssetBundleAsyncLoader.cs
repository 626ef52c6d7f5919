using Engine;

namespace Sdk.Assets;

public enum LoadState
{
    State_None = 0,
    State_Loading = 1,
    State_Error = 2,
    State_Complete = 3,
}

/// <summary>Opens one bundle in the background, after the bundles that it depends on.</summary>
public sealed class AssetBundleAsyncLoader(string name, ResourcesManager manager)
{
    private int currentLoadingDepCount;
    private bool isAskingDependencies;

    internal event Action<AssetBundleAsyncLoader>? onComplete;

    public string Name => name;

    public AssetBundleInfo assetBundleInfo => VersionManager.Instance.GetAssetBundleInfo(name);

    public LoadState state { get; private set; }

    /// <summary>Null when the file is missing or damaged.</summary>
    public AssetBundle? AssetBundle { get; private set; }

    public bool IsComplete => state is LoadState.State_Error or LoadState.State_Complete;

    /// <summary>A file that was missing is looked for again.</summary>
    internal void Start()
    {
        if (state == LoadState.State_Complete)
            FireEvent();
        else if (state != LoadState.State_Loading)
            LoadDepends();
    }

    internal void Complete(AssetBundle? bundle)
    {
        AssetBundle = bundle;
        state = bundle is null ? LoadState.State_Error : LoadState.State_Complete;
        FireEvent();
    }

    internal void OnBundleUnload()
    {
        if (IsComplete)
            state = LoadState.State_None;
    }

    private void LoadDepends()
    {
        state = LoadState.State_Loading;
        // One more than there are, so that the count cannot reach 0 before all have been asked for.
        currentLoadingDepCount = 1;
        isAskingDependencies = true;
        var open = manager.AssetBundleCache;
        var all = assetBundleInfo.DependenciesBundleNames ?? [];
        var missing = open.GetNoOnMemoryNames(all);
        // Bundles that are open already only get one more reference.
        foreach (var held in all.Except(missing))
            open.GetAssetBundle(held);
        foreach (var needed in missing)
        {
            var loader = manager.CreateLoader(needed);
            // Two bundles that depend on each other would wait for ever.
            if (loader is null || loader.isAskingDependencies)
                continue;
            currentLoadingDepCount++;
            loader.onComplete += OnDepComplete;
            loader.Start();
        }
        isAskingDependencies = false;
        OnDepComplete(this);
    }

    private void OnDepComplete(AssetBundleAsyncLoader _)
    {
        currentLoadingDepCount--;
        if (currentLoadingDepCount == 0)
            manager.Enqueue(this);
    }

    // Whoever waits is told once: the next loading has its own listeners.
    private void FireEvent() => Interlocked.Exchange(ref onComplete, null).Run(this);
}
