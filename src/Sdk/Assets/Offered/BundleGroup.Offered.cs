/*
 * Filters the group's Paths by origin and by whether a bundle ships with the program, building
 * each list anew.
 */
namespace Sdk.Assets;

public sealed partial record BundleGroup
{
    /// <summary>
    /// The comparison flips the flag: true selects states whose FromOutside is false.
    /// </summary>
    public List<string> GetBundlePaths(bool inside) =>
        [.. from state in Paths where state.FromOutside != inside select state.Path];

    /// <summary>Folders whose bundle comes with the program: those packed here, or those of shared libraries.</summary>
    public List<string> GetInInitialPacketPaths(bool inside) =>
        [.. from state in Paths where state.InInitialPacket && state.FromOutside != inside select state.Path.ToLowerInvariant()];

    /// <summary>
    /// Only the state's path goes through KeyOf, so the argument must already be a key; an unknown
    /// one gives false.
    /// </summary>
    public bool IsInInitialPacket(string path) =>
        Paths.Find(state => AssetBundle.KeyOf(state.Path) == path)?.InInitialPacket ?? false;

    public List<BundleState> GetOutsideBundles() => Paths.FindAll(static state => state.FromOutside);

    public List<BundleState> GetInInitialPacketOutsideBundles() =>
        Paths.FindAll(static state => state.FromOutside && state.InInitialPacket);

    public BundleState? GetBundleByPathOutside(string path) => Paths.Find(state => AssetBundle.KeyOf(state.PathOutside) == path);
}
