namespace Sdk.Assets;

/// <summary>The shared libraries that a build takes bundles from, for each platform.</summary>
public sealed class ResPublicLibraryController : SettingsFile<ResPublicLibraryController>
{
    public List<ResPublicLibraryCommit> Commit_Android { get; init; } = [];

    public List<ResPublicLibraryCommit> Commit_iOS { get; init; } = [];

    public List<ResPublicLibraryCommit> Commit_Mac { get; init; } = [];

    public List<ResPublicLibraryCommit> Commit_Win { get; init; } = [];
}
