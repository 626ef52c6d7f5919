namespace Sdk.Network;

/// <summary>Version and group of one module's configuration.</summary>
public sealed record MetaData(int VersionIOS, int VersionAndroid, int GroupId)
{
    /// <summary>The one of the two versions that counts here.</summary>
    internal int Version => ConfigHubUtil.GetCurrentVersion(VersionIOS, VersionAndroid);

    public override string ToString() => $"(ios<{VersionIOS}> android<{VersionAndroid}> group<{GroupId}>)";
}
