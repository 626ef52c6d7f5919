namespace Sdk.Assets;

public sealed partial record AssetConfigController
{
    /// <summary>Bundles are copied from the program's own folder in place of being downloaded.</summary>
    public bool CopyBundleToDownloadPath { get; init; } = true;

    /// <summary>Folders of events' resources, which <see cref="AssetConfigPrototype"/> puts into no group.</summary>
    public string[] ActivityResPaths { get; init; } = [];

    public bool LocalMode => CopyBundleToDownloadPath;

    public bool BundleMode => UseAssetBundle || !CopyBundleToDownloadPath;

    public bool IsPathsNoRepetition() =>
        Groups.SelectMany(static group => group.Paths).CountBy(static state => state.Path).All(static path => path.Value == 1);
}
