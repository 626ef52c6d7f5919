namespace Sdk.Assets;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public sealed partial class VersionInfo
{
    public string GetAssetBundleByKeyAndName(string key, string? name) => In(key, name).AssetBundleName ?? "";

    public bool GetAssetBundleFromOutside(string name) => Find(name).FromOutside;
}
