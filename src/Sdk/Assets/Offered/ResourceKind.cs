using Sdk.Core;

namespace Sdk.Assets;

/// <summary>A file in the version file of one kind of resources.</summary>
public abstract record BaseVersionFileItem(string batchName, string sourcePath, string targetPath, string md5, int versionCode);

/// <summary>A set of resources, by its folder below the kind's own.</summary>
public abstract record BaseFolderInfo(string Path, bool InInitialPacket);

/// <summary>A bundle that is published outside the game's own version file.</summary>
public abstract class BaseResFakeInfo
{
    public string DownloadABPath { get; init; } = "";

    public string LocalABPath { get; init; } = "";

    /// <summary>Its key in the kind's version file.</summary>
    public string TargetPath { get; init; } = "";

    public bool InInitialPacket { get; init; }

    public int VersionCode { get; init; }

    public string Md5 { get; set; } = "";

    public string Md5Ios { get; set; } = "";

    public List<string> DependenciesBundleNames { get; init; } = [];

    /// <summary>The addresses of this kind's resources: for this build, and for beta builds.</summary>
    private protected abstract (string Own, string Beta) Servers { get; }

    public string GetDownLoadUrl() => At(Servers.Own);

    public string GetDownLoadUrlForInitial() => At(Servers.Beta);

    public string GetPlatformMd5() => Md5;

    private string At(string server) => $"{server}{FilePathTools.targetName}/{DownloadABPath.ToLowerInvariant()}";
}

/// <summary>Resources that are kept in a folder of their own on a server: its address and its bundles.</summary>
public abstract class ResourceKind<T, TInfo>(string versionFile, string folder) : SettingsFile<T>
    where T : ResourceKind<T, TInfo>, new()
    where TInfo : BaseResFakeInfo
{
    public string VersionFileName { get; init; } = versionFile;

    /// <summary>By default, the kind's folder on the game's resource server.</summary>
    public string Res_Server_URL_Release
    {
        get => field ?? ResourceServer.Instance.Url + folder;
        init;
    }

    public string Res_Server_URL_Beta
    {
        get => field ?? ResourceServer.Instance.Url + folder;
        init;
    }

    public int ResVersionCode { get; init; }

    public TInfo[]? FakeVersionInfos { get; set; }

    public string ResServerURL => ConfigurationController.Instance.version == 0 ? Res_Server_URL_Release : Res_Server_URL_Beta;

    public static string AssetBundleDownloadPath => Instance.ResServerURL + FilePathTools.targetName;

    public TInfo? GetRoomResInfoByABPath(string path) => FakeVersionInfos?.FirstOrDefault(info => Same(info.LocalABPath, path));

    /// <summary>Takes the checksums from the kind's version file.</summary>
    public void RefreshMd5<TItem>(IReadOnlyDictionary<string, TItem> items, bool isIos)
        where TItem : BaseVersionFileItem
    {
        foreach (var info in FakeVersionInfos ?? [])
        {
            var found = items.Values.FirstOrDefault(item =>
                item.versionCode == info.VersionCode && Same(item.targetPath, info.TargetPath)
            );
            if (found is null)
                continue;
            if (isIos)
                info.Md5Ios = found.md5;
            else
                info.Md5 = found.md5;
        }
    }

    private static bool Same(string a, string b) => a.Equals(b, StringComparison.OrdinalIgnoreCase);
}
