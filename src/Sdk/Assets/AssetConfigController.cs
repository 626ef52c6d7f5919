using Sdk.Core;

namespace Sdk.Assets;

/// <summary>
/// Where resources come from, as <c>resources/Settings/AssetConfigController.json</c> says; without that file the defaults hold.
/// </summary>
public sealed partial record AssetConfigController
{
    public const string GroupsFile = "versionfile/Groups";

    private const string File = "Settings/AssetConfigController";

    private static AssetConfigController? instance;

    public static AssetConfigController Instance => instance ??= Read();

    /// <summary>The version of this program's resources. It names the list of files on the resource server.</summary>
    public string VersionCode { get; init; } = "1";

    /// <summary>
    /// Whether downloaded bundles are looked at before the shipped files. <see cref="ResourceServer.Connect"/> sets it; whether
    /// there is a server to ask is <see cref="ResourceServer.IsSet"/>.
    /// </summary>
    public bool UseAssetBundle { get; set; }

    /// <summary>Whether resource libraries that several games share are looked at for updates.</summary>
    public bool ResPubLibraryUseAssetBundle { get; init; } = true;

    /// <summary>The groups of the settings; without any, those that <c>Pack --ship</c> wrote.</summary>
    public BundleGroup[] Groups
    {
        get => field ??= Utils.ReadResource<BundleGroup[]>(GroupsFile) ?? [];
        set;
    }

    /// <summary>The password of <see cref="BundleCipher"/>; empty for plain archives.</summary>
    public string EnhancedEncryptionSecret { get; init; } = "";

    /// <summary>Runs before <c>Pack</c> reads the folders.</summary>
    public PretreatmentStreamDelegate? ProjectPretreatmentDelegate { get; set; }

    /// <summary>The bundles that came with the program, without ".ab".</summary>
    public IEnumerable<string> InitialPacket() =>
        Groups
            .SelectMany(static each => each.Paths)
            .Where(static folder => folder.InInitialPacket)
            .Select(static folder => folder.Path.ToLowerInvariant());

    private static AssetConfigController Read()
    {
        Singletons.OnReset(static () => instance = null);
        return Utils.ReadResource<AssetConfigController>(File) ?? new();
    }
}
