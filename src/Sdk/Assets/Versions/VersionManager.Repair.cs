using System.Collections;
using System.Globalization;
using Engine;
using Engine.Data;
using Sdk.Core;

namespace Sdk.Assets;

// Puts the download folder in order for a new program, and fills it with the bundles that came with it.
public sealed partial class VersionManager
{
    private const string ExportedKey = "InInitialPacketExported";
    private const string Patch = nameof(PatchVersionAfterOverLayInstall);

    // Bundles of the engines before this one cannot be read by it.
    private static readonly Version FormatChange = new(2020, 3, 34);

    /// <summary>The local file is missing, broken, or that of another build.</summary>
    public static bool IsNeedPatchVersionAfterOverLayInstall() => LoadVersionFileInDownloadPath()?.UniqueID != BuiltIn().UniqueID;

    /// <summary>"2020.3.34f1" as its first three numbers.</summary>
    public static Version GetZephraVersion(string? version)
    {
        var parts = (version ?? "").Split('.', 'f');
        return new(Part(0), Part(1), Part(2));

        int Part(int place) =>
            int.TryParse(parts.ElementAtOrDefault(place), NumberStyles.None, CultureInfo.InvariantCulture, out var number)
                ? number
                : 0;
    }

    public IEnumerator PatchVersionAfterOverLayInstall()
    {
        var builtIn = BuiltIn();
        var folder = FilePathTools.persistentDataPath_Platform;
        // Before the version file changes: a start that is cut short after it must still export.
        Preferences.DeleteKey(ExportedKey);
        yield return ResourceServer.Instance.Aside(() =>
        {
            var report = new List<string>();
            if (LoadVersionFileInDownloadPath() is { } held)
                Sift(held, builtIn, report);
            CreateFile(folder, versionFileName, builtIn.ToJson());
            if (Directory.Exists(folder) && Directory.GetFiles(folder).Length == 1)
                report.Add($"{Patch} only {versionFileName} exist.");
            return CreateFile(folder, "PatchLog.txt", string.Concat(report.Select(static line => line + "\n")));
        });
        localVersionFile = builtIn;
        yield return CheckInInitialPacketExport(forceExport: true);
    }

    /// <summary>
    /// Always ends. The build counts as exported only when every copy is there, so the next start makes up for the rest.
    /// </summary>
    public IEnumerator CheckInInitialPacketExport(bool forceExport)
    {
        var builtIn = BuiltIn();
        if (!forceExport && Preferences.GetString(ExportedKey) == builtIn.UniqueID)
            yield break;
        var complete = false;
        var hasFailed = false;
        var diskFullError = false;
        // What was downloaded since an export failed is newer than the program's own.
        var names = AssetConfigController
            .Instance.InitialPacket()
            .Where(name => forceExport || !FilePathTools.IsFileExists(name + AssetBundle.Ending))
            .ToList();
        DownloadManager.Instance.CopyBundleToDownloadFolder(
            FilePathTools.streamingAssetsPath_Platform,
            FilePathTools.persistentDataPath_Platform,
            names,
            () => complete = true,
            error =>
            {
                hasFailed = true;
                diskFullError = diskFullError || DiskErrors.IsFull(error);
            }
        );
        while (!complete)
            yield return null;
        if (!hasFailed)
            Preferences.SetString(ExportedKey, builtIn.UniqueID ?? "");
        if (diskFullError)
            EventManager.Instance.Trigger(new ConfirmWindowEvent { DescString = "UI_download_disk_full" });
    }

    // Keeps the downloads that equal the new program's bundles, and marks them in its file.
    private static void Sift(VersionInfo held, VersionInfo builtIn, List<string> report)
    {
        var was = GetZephraVersion(held.ZephraVersion);
        var now = GetZephraVersion(builtIn.ZephraVersion);
        report.Add(
            $"{Patch} downloadZephraBigVersion : {was.Major}, downloadZephraMiddleVersion : {was.Minor}, downloadZephraMinVersion : {was.Build}"
        );
        report.Add(
            $"{Patch} localZephraBigVersion : {now.Major}, localZephraMiddleVersion : {now.Minor}, localZephraMinVersion : {now.Build}"
        );
        if (string.IsNullOrEmpty(held.UniqueID) || was.Major != now.Major || was < FormatChange && now >= FormatChange)
        {
            FilePathTools.DeleteDirectory(FilePathTools.persistentDataPath_Platform);
            report.Add($"{Patch} clear persistentDataPath_Platform because overlayinstall in old version.");
            return;
        }
        if (held.UniqueID == builtIn.UniqueID)
            return;
        foreach (var (name, group) in builtIn.ResGroups)
        foreach (var (key, info) in group.AssetBundles.Where(static each => FilePathTools.IsFileExists(each.Key)).ToArray())
        {
            var file = FilePathTools.GetBundleLoadPath(key);
            if (
                held.GetAssetBundleHash(name, key) is { Length: > 0 } hash
                    ? hash == info.HashString
                    : AssetUtils.BuildFileMd5(file) == info.Md5
            )
                group.Refresh(key, info with { State = AssetState.ExistInDownLoad });
            else if (FilePathTools.DeleteFile(file))
                Log.Info($"{Patch} delete : {key} group : {name} ,because with different md5");
        }
    }
}
