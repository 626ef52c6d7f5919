using System.Text.Json;
using Engine;

namespace Sdk.Assets;

/// <summary>A version file: the bundles of one build of the resources, in groups.</summary>
public sealed partial class VersionInfo
{
    /// <summary>The version of the engine's bundle format. Downloads with another first number are deleted.</summary>
    public const string EngineVersion = "1.0.0f1";

    /// <summary>The version of the resources, which is also the folder of their bundles on the server.</summary>
    public string? Version { get; set; }

    public Dictionary<string, VersionItemInfo> ResGroups { get; set; } = [];

    public string? UniqueID { get; set; }

    public string? ZephraVersion { get; set; }

    public List<ResPublicLibraryCommit> ResPublicLibraryCommits { get; set; } = [];

    /// <summary>
    /// Null for a text that is no version file, or that names a bundle outside the download folder. Missing fields are empty.
    /// </summary>
    public static VersionInfo? Parse(string? json)
    {
        try
        {
            var file = JsonSerializer.Deserialize<VersionInfo>(json ?? "");
            if (file?.ResGroups is null || file.ResGroups.Values.Any(static group => group?.AssetBundles is null))
                throw new JsonException("It lacks a group.");
            var unsound = file.Bundles().FirstOrDefault(static each => !IsSound(each.Key, each.Value)).Key;
            if (unsound is not null)
                throw new JsonException($"The bundle '{unsound}' is refused.");
            file.ResPublicLibraryCommits = [.. file.ResPublicLibraryCommits?.OfType<ResPublicLibraryCommit>() ?? []];
            return file;
        }
        catch (JsonException error)
        {
            Log.Warning($"A version file cannot be used: {error.Message}");
            return null;
        }
    }

    public string ToJson() => JsonSerializer.Serialize(this);

    /// <summary>The bundles of all groups.</summary>
    public IEnumerable<KeyValuePair<string, AssetBundleInfo>> Bundles() =>
        ResGroups.Values.SelectMany(static group => group.AssetBundles);

    /// <summary>The record in the first group that has the bundle; else an empty one.</summary>
    public AssetBundleInfo Find(string name) =>
        ResGroups.Values.FirstOrDefault(group => group.AssetBundles.ContainsKey(name))?.AssetBundles[name] ?? default;

    /// <summary>The copy shares its groups with this one.</summary>
    public VersionInfo Clone() =>
        new()
        {
            Version = Version,
            UniqueID = UniqueID,
            ZephraVersion = ZephraVersion,
            ResGroups = new(ResGroups),
            ResPublicLibraryCommits = [.. ResPublicLibraryCommits],
        };

    public void Add(string key, VersionItemInfo value)
    {
        if (!ResGroups.TryAdd(key, value))
            Log.Info("Two groups are named " + key);
    }

    /// <summary>Adds and replaces bundles of a group, and removes none.</summary>
    public void Refresh(string key, VersionItemInfo value)
    {
        if (ResGroups.TryAdd(key, value))
            return;
        foreach (var (name, info) in value.AssetBundles)
            ResGroups[key].Refresh(name, info);
    }

    public VersionItemInfo? GetVersionItemInfo(string key) => ResGroups.GetValueOrDefault(key);

    public List<string> GetAssetBundlesByKey(string key) => [.. GetVersionItemInfo(key)?.AssetBundles.Keys.AsEnumerable() ?? []];

    // Keys and checksums are both used in paths, so they must not lead out of the folder.
    private static bool IsSound(string key, AssetBundleInfo info) =>
        IsKey(key)
        && (info.AssetBundleName is null || info.AssetBundleName == key)
        && (info.Md5 is null || AssetUtils.IsMd5(info.Md5))
        && (info.DependenciesBundleNames ?? []).All(IsKey);

    private static bool IsKey(string key) =>
        FilePathTools.StaysInside(key)
        && key.EndsWith(AssetBundle.Ending, StringComparison.Ordinal)
        && AssetBundle.MayHold(key[..^AssetBundle.Ending.Length] + "/x");
}
