using Engine;
using Sdk.Core;

namespace Sdk.Assets;

public sealed partial class VersionManager
{
    // In protect mode the server counts as asked at this second of the run, and is left alone for a day after it.
    private const double ProtectTime = 900;

    /// <summary>When the server's version file was last checked in the background, in seconds since 1970.</summary>
    public long requestTime { get; set; }

    public static bool IsAppInReview() => false;

    public static int GetIOSVersionCodeOnline() => -1;

    /// <summary>Waits for the server's answer.</summary>
    public void CheckAppVersionSync(Action<AppUpdateResult> callback) => Check((result, _) => callback(result));

    /// <summary>The server's version; until that is known, the one in use.</summary>
    public string GetResRootVersion() => (remoteVersionFile ?? localVersionFile).Version!;

    public VersionInfo GetLocalVersion() => localVersionFile;

    public VersionInfo? GetRemoteVersion() => remoteVersionFile;

    public void SetRemoteVersion(VersionInfo versionInfo) => remoteVersionFile = versionInfo;

    public AssetBundleInfo GetAssetBundleInfo(string assetBundleName) => localVersionFile.Find(assetBundleName);

    public double GetLastDownloadRemoteVersionTime() => lastDownloadRemoteVersionTime;

    public static void SaveInitialVersionFileToDownloadPath() =>
        CreateFile(FilePathTools.persistentDataPath_Platform, versionFileName, BuiltIn().ToJson());

    public static bool IsFirstInstall() => !File.Exists(LocalFile);

    public static bool IsNeedCopyFilesToDownloadPath() =>
        !Resources.Has<string>(BuiltInPath) || LoadVersionFileInDownloadPath()?.Version != BuiltIn().Version;

    public List<string> GetUpdateFiles(string groupName, string? assetbundleName = null) =>
        [.. GetUpdateFilesDict(groupName, assetbundleName).Keys];

    /// <summary>
    /// Records one bundle as equal to the server's. A group that is updated as a whole is replaced by the server's, without the
    /// bundles that the server has dropped.
    /// </summary>
    public void RefreshRemoteToLocal(string groupName, string? assetbundleName)
    {
        if (GetGroupVersion(groupName) is not { } local || remoteVersionFile?.GetVersionItemInfo(groupName) is not { } remote)
            return;
        if (local.UpdateWholeGroup)
            local.Refresh(remote.AssetBundles);
        else if (remote.AssetBundles.TryGetValue(assetbundleName ?? "", out var info))
            local.Refresh(assetbundleName!, info);
        else
        {
            Log.Info("The server has no " + assetbundleName);
            return;
        }
        SaveVersionFile();
    }

    public void StartProtect() => StartProtectAndMergeDownloadedVersions(new VersionInfo());

    /// <summary>Uses the built-in version file, and adds the bundles of the given one that it lacks.</summary>
    public void StartProtectAndMergeDownloadedVersions(VersionInfo downloadedVersionFile)
    {
        lastCheckAppVersionTime = ProtectTime;
        lastDownloadRemoteVersionTime = ProtectTime;
        localVersionFile = BuiltIn();
        remoteVersionFile = BuiltIn();
        foreach (var file in new[] { localVersionFile, remoteVersionFile })
        foreach (var (name, group) in downloadedVersionFile.ResGroups)
        {
            if (file.ResGroups.TryAdd(name, group))
                continue;
            foreach (var (key, info) in group.AssetBundles)
                file.ResGroups[name].AssetBundles.TryAdd(key, info);
        }
        SaveVersionFile();
        ProtectMode = true;
    }
}
