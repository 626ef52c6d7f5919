using System.Collections;
using System.Globalization;
using Engine;
using Engine.Data;
using Sdk.Core;
using Sdk.Network;
using Sdk.Storage;

namespace Sdk.Assets;

/// <summary>
/// Keeps the version files: the built-in one lists the bundles that came with the program, the local one those in the download
/// folder, the remote one those on the server. Main thread only.
/// </summary>
public sealed partial class VersionManager : Manager<VersionManager>
{
    public const string versionFileName = "Version.txt";
    public const string BuiltInPath = "versionfile/Version";

    private const double checkAppVersionCD = TimeSpan.SecondsPerDay;
    private const double downloadRemoteVersionCD = TimeSpan.SecondsPerDay;

    private Routine? offline;
    private int saves;

    public VersionInfo localVersionFile
    {
        get => field ??= BuiltIn();
        private set;
    }

    public VersionInfo? remoteVersionFile { get; set; }

    public double lastDownloadRemoteVersionTime { get; private set; } = -1;

    /// <summary>While true, the resource server is not asked.</summary>
    public bool OfflineMode { get; private set; }

    /// <summary>While true, the built-in version file is used in place of the local and the remote one.</summary>
    public bool ProtectMode { get; private set; }

    public static string RemoteVersionFileName => $"Version.{AssetConfigController.Instance.VersionCode}.txt";

    public static string RemoteVersionUrl => $"{FilePathTools.AssetBundleDownloadPath}/{RemoteVersionFileName}";

    private static string LocalFile => FilePathTools.GetBundleLoadPath(versionFileName);

    /// <summary>A copy of the built-in file. A program that was shipped without bundles has one without groups.</summary>
    public static VersionInfo BuiltIn() =>
        (Resources.Has<string>(BuiltInPath) ? VersionInfo.Parse(Resources.Load<string>(BuiltInPath)) : null)
        ?? new()
        {
            Version = $"v{AssetConfigController.Instance.VersionCode}_0_0",
            UniqueID = $"{DeviceHelper.GetVersionCode()}-{AssetConfigController.Instance.VersionCode}",
            ZephraVersion = VersionInfo.EngineVersion,
        };

    public string GetResDesplayVersion() => remoteVersionFile?.Version?.Replace('_', '.') ?? "v0.0.0";

    /// <summary>The number of this program's resources, by which the server chooses what fits it.</summary>
    public static int GetVersionCode()
    {
        var text = AssetConfigController.Instance.VersionCode;
        if (!int.TryParse(text, CultureInfo.InvariantCulture, out var code))
            Log.Warning("version is not in proper format. err = " + text);
        return code;
    }

    public bool IsVersionInfoValid() =>
        remoteVersionFile is not null && IsFresh(lastDownloadRemoteVersionTime, downloadRemoteVersionCD);

    /// <summary>
    /// Calls back once: with false only when the server was asked and did not give its file. At once when that file is less than a
    /// day old.
    /// </summary>
    public void LoadVersionFile(Action<bool> onComplete)
    {
        if (IsVersionInfoValid())
            onComplete(true);
        else
            StartRoutine(LoadBoth());

        IEnumerator LoadBoth()
        {
            yield return LoadLocalVersionFile();
            yield return LoadRemoteVersionFile(onComplete);
        }
    }

    public IEnumerator LoadLocalVersionFile(Action? onComplete = null)
    {
        var before = saves;
        var file = LocalFile;
        var reading = ResourceServer.Instance.Aside(() => Read(file));
        yield return reading;
        // A version file that was recorded meanwhile is newer than the one read.
        if (saves == before)
            localVersionFile = reading.Result ?? BuiltIn();
        onComplete?.Invoke();
    }

    public IEnumerator LoadRemoteVersionFile(Action<bool> onComplete)
    {
        var isAsked = !OfflineMode && ResourceServer.Instance.IsSet;
        var fetched = default(VersionInfo);
        if (isAsked)
            yield return Fetch(file => fetched = file);
        remoteVersionFile = fetched ?? BuiltIn();
        lastDownloadRemoteVersionTime = fetched is null ? -1 : Time.Now;
        if (fetched is not null)
            StorageManager.Instance.TryGetStorage<StorageCommon>()?.ResVersion = fetched.Version ?? "";
        onComplete(fetched is not null || !isAsked);
    }

    /// <summary>Downloads the server's version file without keeping it.</summary>
    public static IEnumerator Fetch(Action<VersionInfo?> take, Action<string>? failed = null)
    {
        var asking = ResourceServer.Instance.Get(RemoteVersionUrl, failed);
        yield return asking;
        var reading = ResourceServer.Instance.Aside(() => asking.Result is { } reply ? VersionInfo.Parse(reply.Text) : null);
        yield return reading;
        take(reading.Result);
    }

    public bool SaveVersionFile()
    {
        saves++;
        return CreateFile(FilePathTools.persistentDataPath_Platform, versionFileName, localVersionFile.ToJson());
    }

    /// <summary>
    /// Writes to another file first and renames it, so that the version file is always whole. False when the disk refuses.
    /// </summary>
    public static bool CreateFile(string path, string filename, string info)
    {
        var file = $"{path}/{filename}";
        try
        {
            Directory.CreateDirectory(path);
            File.WriteAllText(SafeFile.Fresh(file), info + "\n");
            File.Move(SafeFile.Fresh(file), file, overwrite: true);
            Log.Info("write version:" + file);
            return true;
        }
        catch (Exception error) when (DiskErrors.IsOfDisk(error))
        {
            Log.Warning($"{file} cannot be written: {error.Message}");
            return false;
        }
    }

    public static VersionInfo? LoadVersionFileInDownloadPath() => Read(LocalFile);

    /// <summary>Lasts at least ten seconds, and until there is a network.</summary>
    public void StartOfflineMode()
    {
        OfflineMode = true;
        // Forgets the server's version file: the player went on without the update.
        lastDownloadRemoteVersionTime = -1;
        offline?.Stop();
        offline = StartRoutine(ShouldQuiteOffline());
    }

    /// <summary>Ends the protect mode, and the offline mode with it.</summary>
    public void EndProtect()
    {
        // Any time below 0 counts as never, so the server is asked again for both.
        lastCheckAppVersionTime = -checkAppVersionCD;
        lastDownloadRemoteVersionTime = -downloadRemoteVersionCD;
        OfflineMode = false;
        ProtectMode = false;
    }

    private IEnumerator ShouldQuiteOffline()
    {
        yield return Wait.Seconds(10);
        while (!APIManager.Instance.HasNetwork)
            yield return Wait.Seconds(1);
        OfflineMode = false;
    }

    private static bool IsFresh(double since, double span) => since > 0 && Time.Now - since < span;

    private static VersionInfo? Read(string file)
    {
        try
        {
            return File.Exists(file) ? VersionInfo.Parse(File.ReadAllText(file)) : null;
        }
        catch (Exception error) when (DiskErrors.IsOfDisk(error))
        {
            Log.Warning($"{file} cannot be read: {error.Message}");
            return null;
        }
    }
}
