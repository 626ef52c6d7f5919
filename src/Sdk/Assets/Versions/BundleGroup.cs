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
public sealed partial record BundleGroup(
    string GroupName,
    string Version,
    int GroupIndex,
    List<BundleState> Paths,
    bool UpdateWholeAB
);
