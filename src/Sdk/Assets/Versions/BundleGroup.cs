namespace Sdk.Assets;

/// <summary>A resource folder that is packed, and whether its bundle comes with the program or from a shared library.</summary>
public sealed record BundleState(
    string Path,
    bool InInitialPacket = false,
    bool FromOutside = false,
    string NameOutside = "",
    string GroupOutside = "",
    string PathOutside = ""
);

/// <summary>A group of bundles in the settings of a build.</summary>
public sealed record BundleGroup(string GroupName, string Version, int GroupIndex, List<BundleState> Paths, bool UpdateWholeAB)
{
    public List<string> GetBundlePaths(bool inside) =>
        [.. from state in Paths where state.FromOutside != inside select state.Path];

    public List<string> GetInInitialPacketPaths(bool inside) =>
        [.. from state in Paths where state.InInitialPacket && state.FromOutside != inside select state.Path.ToLowerInvariant()];

    public bool IsInInitialPacket(string path) =>
        Paths.Find(state => AssetBundle.KeyOf(state.Path) == path)?.InInitialPacket ?? false;

    public List<BundleState> GetOutsideBundles() => Paths.FindAll(static state => state.FromOutside);

    public List<BundleState> GetInInitialPacketOutsideBundles() =>
        Paths.FindAll(static state => state.FromOutside && state.InInitialPacket);

    public BundleState? GetBundleByPathOutside(string path) => Paths.Find(state => AssetBundle.KeyOf(state.PathOutside) == path);
}
