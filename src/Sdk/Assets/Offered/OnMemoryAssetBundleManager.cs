namespace Sdk.Assets;

/// <summary>The open bundles, and how many users each has. Loaded resources stay usable after their bundle is closed.</summary>
public sealed class OnMemoryAssetBundleManager
{
    private readonly Dictionary<string, OnMemoryAssetBundle> onMemoryAssetbundleDictionary = [];

    /// <summary>Raised with the name of each bundle that is closed.</summary>
    public event Action<string>? Closed;

    /// <summary>A bundle that is open already is kept.</summary>
    public void AddAssetBundle(AssetBundle? assetBundle)
    {
        if (assetBundle is not null)
            onMemoryAssetbundleDictionary.TryAdd(assetBundle.Name, new(assetBundle));
    }

    /// <summary>Takes a reference, which <see cref="Unload"/> gives back.</summary>
    public AssetBundle? GetAssetBundle(string assetBundleName)
    {
        if (!onMemoryAssetbundleDictionary.TryGetValue(assetBundleName, out var open))
            return null;
        open.RefCount++;
        return open.AssetBundle;
    }

    public bool CheckAssetBundleExists(string assetBundleName) => onMemoryAssetbundleDictionary.ContainsKey(assetBundleName);

    public List<string> GetNoOnMemoryNames(IEnumerable<string> assetBundleNames) =>
        [.. assetBundleNames.Where(name => !CheckAssetBundleExists(name))];

    public void Unload(string assetBundleName, bool force = false)
    {
        if (!onMemoryAssetbundleDictionary.TryGetValue(assetBundleName, out var open))
            return;
        open.RefCount--;
        if (open.RefCount > 0 && !force)
            return;
        onMemoryAssetbundleDictionary.Remove(assetBundleName);
        Closed?.Invoke(assetBundleName);
    }

    public void Clear()
    {
        foreach (var name in onMemoryAssetbundleDictionary.Keys.ToArray())
            Unload(name, force: true);
    }

    private sealed class OnMemoryAssetBundle(AssetBundle bundle)
    {
        public AssetBundle AssetBundle => bundle;

        public int RefCount { get; set; }
    }
}
