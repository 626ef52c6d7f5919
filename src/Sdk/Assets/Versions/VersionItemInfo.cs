using Engine;

namespace Sdk.Assets;

/// <summary>One group of bundles in a version file.</summary>
public sealed class VersionItemInfo
{
    public Dictionary<string, AssetBundleInfo> AssetBundles { get; set; } = [];

    public string? Version { get; set; }

    /// <summary>Whether all changed bundles are downloaded at once, and not each when it is needed.</summary>
    public bool UpdateWholeGroup { get; set; }

    public void Add(string key, AssetBundleInfo info)
    {
        if (!AssetBundles.TryAdd(key, info))
            Log.Info("Two bundles are named " + key);
    }

    public void Refresh(string key, AssetBundleInfo info) => AssetBundles[key] = info;

    public void Refresh(Dictionary<string, AssetBundleInfo> remoteDict) => AssetBundles = new(remoteDict);
}
