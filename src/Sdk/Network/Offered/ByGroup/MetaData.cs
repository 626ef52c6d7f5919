namespace Sdk.Network;

/// <summary>Version and group of one module's configuration.</summary>
public sealed record MetaData(int VersionIOS, int VersionAndroid, int GroupId)
{
    /// <summary>The version for this platform.</summary>
    internal int Version => ConfigHubUtil.GetCurrentVersion(VersionIOS, VersionAndroid);

    public override string ToString() => $"(ios<{VersionIOS}> android<{VersionAndroid}> group<{GroupId}>)";
}
