using Engine;

namespace Sdk.Assets;

// Lists the bundles to download and their addresses, and records those that have arrived.
public sealed partial class VersionManager
{
    /// <summary>
    /// Keys and checksums of the missing or changed bundles: of the whole group when it is updated as a whole, else only the
    /// named one.
    /// </summary>
    public Dictionary<string, string> GetUpdateFilesDict(string groupName, string? assetbundleName = null)
    {
        var local = localVersionFile.GetVersionItemInfo(groupName);
        var remote = remoteVersionFile?.GetVersionItemInfo(groupName);
        if (remote is null)
            return [];
        var isWhole = (local ?? remote).UpdateWholeGroup;
        return remote
            .AssetBundles.Where(each => (isWhole || each.Key == assetbundleName) && IsDue(each.Key, each.Value))
            .ToDictionary(static each => each.Key, static each => each.Value.Md5 ?? "");

        bool IsDue(string key, AssetBundleInfo offered) =>
            local is null
            || !local.AssetBundles.TryGetValue(key, out var held)
            || held.HashString?.Trim() != offered.HashString?.Trim()
            || !FilePathTools.IsFileExists(key);
    }

    public List<string> GetFilesInGroup(string groupName) => localVersionFile.GetAssetBundlesByKey(groupName);

    public VersionItemInfo? GetGroupVersion(string groupName) => localVersionFile.GetVersionItemInfo(groupName);

    /// <summary>Records that these files now equal the server's.</summary>
    public void RefreshRemoteToLocal(IReadOnlyCollection<string> files)
    {
        if (remoteVersionFile is null)
            return;
        foreach (var (name, group) in remoteVersionFile.ResGroups)
        {
            var arrived = group.AssetBundles.Where(each => files.Contains(each.Key)).ToDictionary();
            if (arrived.Count == 0)
                continue;
            var news = new VersionItemInfo
            {
                AssetBundles = arrived,
                Version = group.Version,
                UpdateWholeGroup = group.UpdateWholeGroup,
            };
            localVersionFile.Refresh(name, news);
        }
        SaveVersionFile();
    }

    /// <summary>The address of a bundle; null when the server does not list the bundle or its library.</summary>
    public string? GetRemoteAssetBundleUrl(string abName)
    {
        if (remoteVersionFile?.Find(abName) is not { AssetBundleName: not null } info)
            return null;
        if (!info.FromOutside)
            return $"{FilePathTools.AssetBundleDownloadPath}/{remoteVersionFile.Version}/{abName}";
        var library = remoteVersionFile.ResPublicLibraryCommits.Find(each => each.CustomName == info.AssetBundleNameOutside);
        return library is null ? null : $"{library.GetResServerURL(forceBeta: false)}/{info.AssetBundlePathOutside}";
    }
}
