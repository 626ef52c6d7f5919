using Engine;

namespace Sdk.Assets;

public sealed partial class VersionInfo
{
    public string GetAssetBundleByKeyAndName(string key, string? name) => In(key, name).AssetBundleName ?? "";

    public bool GetAssetBundleFromOutside(string name) => Find(name).FromOutside;

    public string GetAssetBundleHash(string key, string? name) =>
        In(key, name).HashString ?? Lacking(nameof(GetAssetBundleHash), key, name);

    public string GetAssetBundleMd5(string key, string? name) =>
        In(key, name).Md5 ?? Lacking(nameof(GetAssetBundleMd5), key, name);

    public string GetAssetBundleNameOutside(string name)
    {
        if (!ResGroups.Values.Any(group => group.AssetBundles.ContainsKey(name)))
            Log.Info($"can not find : {name} in GetAssetBundleNameOutside");
        return Find(name).AssetBundleNameOutside ?? "";
    }

    private AssetBundleInfo In(string key, string? name) =>
        GetVersionItemInfo(key)?.AssetBundles.GetValueOrDefault(name ?? "") ?? default;

    private string Lacking(string asked, string key, string? name)
    {
        // The "2" says that the group is known and the bundle is not.
        Log.Info($"{asked} error{(ResGroups.ContainsKey(key) && !string.IsNullOrEmpty(name) ? "2" : "")}:{key}->{name}");
        return "";
    }
}
