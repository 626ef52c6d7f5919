using System.Text.Json;
using Engine;

namespace Sdk.Assets;

/// <summary>Where resources come from, as <c>resources/Settings/AssetConfigController.json</c> says. Nothing is packed into bundles unless it does.</summary>
public sealed record AssetConfigController
{
    private const string File = "Settings/AssetConfigController";

    private static AssetConfigController? instance;

    public static AssetConfigController Instance => instance ??= Read();

    /// <summary>Version of the resources that belong to this program: names the list of files on the resource server.</summary>
    public string VersionCode { get; init; } = "1";

    /// <summary>Resources are packed into bundles.</summary>
    public bool UseAssetBundle { get; set; }

    /// <summary>Bundles are copied from the program's own folder in place of being downloaded.</summary>
    public bool CopyBundleToDownloadPath { get; init; } = true;

    /// <summary>Whether resource libraries that several games share are looked at for updates.</summary>
    public bool ResPubLibraryUseAssetBundle { get; init; } = true;

    public bool LocalMode => CopyBundleToDownloadPath;

    public bool BundleMode => UseAssetBundle || !CopyBundleToDownloadPath;

    private static AssetConfigController Read() =>
        Resources.Has<string>(File) ? JsonSerializer.Deserialize<AssetConfigController>(Resources.Load<string>(File)!)! : new();
}
