using System.Collections;
using System.Globalization;
using Engine;
using Engine.Data;
using Sdk.Core;

namespace Sdk.Assets;

// Prepares the download folder for a new program version, and copies the bundles that came with it there.
public sealed partial class VersionManager
{
    private const string ExportedKey = "InInitialPacketExported";
    private const string Patch = nameof(PatchVersionAfterOverLayInstall);

    // An engine that is numbered by the year reads no older bundles from this version on. Our own number is
    // VersionInfo.EngineVersion, where only the first part counts.
    private static readonly Version FormatChange = new(2020, 3, 34);

    /// <summary>Whether the local version file is missing, broken, or from another build.</summary>
    public static bool IsNeedPatchVersionAfterOverLayInstall() => LoadVersionFileInDownloadPath()?.UniqueID != BuiltIn().UniqueID;

    /// <summary>The first three numbers of a version like "2020.3.34f1".</summary>
    public static Version GetZephraVersion(string? version)
    {
        var parts = (version ?? "").Split('.', 'f');
        return new(Part(0), Part(1), Part(2));

        int Part(int place) =>
            int.TryParse(parts.ElementAtOrDefault(place), NumberStyles.None, CultureInfo.InvariantCulture, out var number)
                ? number
                : 0;
    }

    /// <summary>
    /// Called when a new program was installed over an older one: keeps the downloads that are still right, and copies the bundles
    /// that came with the program.
    /// </summary>
    public IEnumerator PatchVersionAfterOverLayInstall()
    {
        var builtIn = BuiltIn();
        var folder = FilePathTools.persistentDataPath_Platform;
        // Deleted before the version file changes, so that a start that is interrupted later still copies the bundles.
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
    /// Always ends. The copying counts as done only when every file is there, so the next start copies the missing ones.
    /// </summary>
    public IEnumerator CheckInInitialPacketExport(bool forceExport)
    {
        var builtIn = BuiltIn();
        if (!forceExport && Preferences.GetString(ExportedKey) == builtIn.UniqueID)
            yield break;
        var complete = false;
        var hasFailed = false;
        var diskFullError = false;
        // Files downloaded since a copy failed are newer than the program's own.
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
                if (diskFullError || !DiskErrors.IsFull(error))
                    return;
                diskFullError = true;
                EventManager
                    .Instance.Trigger<ConfirmWindowEvent>()
                    .Data(new() { DescString = "UI_storagefull_notice_text" })
                    .Trigger();
            }
        );
        while (!complete)
            yield return null;
        if (!hasFailed)
            Preferences.SetString(ExportedKey, builtIn.UniqueID ?? "");
    }

    // Keeps the downloads that equal the new program's bundles, and records them in its version file.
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
        var passesFormatChange = was < FormatChange && now >= FormatChange;
        if (string.IsNullOrEmpty(held.UniqueID) || was.Major != now.Major || passesFormatChange)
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
            var hash = held.GetVersionItemInfo(name)?.AssetBundles.GetValueOrDefault(key).HashString;
            var isSame = string.IsNullOrEmpty(hash) ? AssetUtils.BuildFileMd5(file) == info.Md5 : hash == info.HashString;
            if (isSame)
                group.Refresh(key, info with { State = AssetState.ExistInDownLoad });
            else if (FilePathTools.DeleteFile(file))
                Log.Info($"{Patch} delete : {key} group : {name} ,because with different md5");
        }
    }
}
