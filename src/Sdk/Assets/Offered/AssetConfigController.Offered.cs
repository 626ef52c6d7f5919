namespace Sdk.Assets;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public sealed partial record AssetConfigController
{
    public bool LocalMode => CopyBundleToDownloadPath;

    public bool BundleMode => UseAssetBundle || !CopyBundleToDownloadPath;

    public bool IsPathsNoRepetition() =>
        Groups.SelectMany(static group => group.Paths).CountBy(static state => state.Path).All(static path => path.Value == 1);
}
