/*
 * Runs one long routine behind a log window. CheckStart clears what is loaded, opens the window
 * and starts Check, which fetches the server's version file, rebuilds the download folder from the
 * built-in bundles, downloads the listed ones, and after each of these two stages loads the
 * bundles and reads their files. The stages are nested routines, each awaited before the next
 * begins. Fail only writes a line and sets a flag, so the run goes on and Result draws the verdict
 * at the end. A caller can poll IsOver, then read fail and Lines.
 */
using System.Collections;
using System.Text;
using Engine;
using Engine.Prefabs;
using Engine.UI;
using Game.UI;
using Sdk.Assets;
using Sdk.Core;

namespace Game.Downloads;

/// <summary>
/// For testers: empties the download folder, fills it anew from the program and the server, and opens all that is in it.
/// </summary>
[WindowPath(Path)]
public sealed class AssetCheck : UIWindow
{
    public const string Path = "Debug/AssetCheck";

    private readonly StringBuilder logValue = new();
    private ScrollView scrollControl = null!;
    private Label text = null!;
    /// <summary>
    /// Where the latest line begins in logValue; cutting the length back to it removes just that
    /// line.
    /// </summary>
    private int lastIndex;
    private bool lastRefreshEndLine;

    public bool fail { get; private set; }

    public bool IsOver { get; private set; }

    public string Lines => logValue.ToString();

    public static AssetCheck? CheckStart()
    {
        EventManager.Instance.Trigger<AssetCheckClearEvent>().Trigger();
        ResourcesManager.Instance.Clear();
        var window = UIManager.Instance.OpenWindow<AssetCheck>(UIWindowType.PopupTip);
        // If no window opens, no check runs and the caller gets null.
        window?.StartRoutine(window.Check());
        return window;
    }

    /// <param name="refreshEndLine">Takes the place of the last line, if that was such a one too.</param>
    public void Log(string line, bool refreshEndLine = false)
    {
        // Both lines must be of the refreshing kind. After "a" and its line break the length is 2,
        // so a progress line begins at 2, and the next progress line cuts back to 2 and replaces
        // it. An ordinary line in between resets the flag and thus stays.
        if (refreshEndLine && lastRefreshEndLine)
            logValue.Length = lastIndex;
        lastIndex = logValue.Length;
        lastRefreshEndLine = refreshEndLine;
        text.Text = logValue.Append(line).Append('\n').ToString();
        StartRoutine(ScrollDown());
    }

    public void Fail(string line)
    {
        Log($"<color=#880000FF>{line}</color>");
        // Nothing sets this back, so a single failure decides the verdict.
        fail = true;
    }

    public void Warning(string line) => Log($"<color=#CCCC00FF>{line}</color>");

    public void Result()
    {
        Log(fail ? "<color=#880000FF>fail!!!</color>" : "<color=#00FF00FF>success!!!</color>");
        IsOver = true;
    }

    protected override void PrivateAwake()
    {
        scrollControl = GetItem<ScrollView>("Root/Scroll");
        text = GetItem<Label>("Root/Scroll/Content/Text");
        BindClick("Root/CloseButton", () => CloseWindowWithinUIMgr());
    }

    private IEnumerator ScrollDown()
    {
        yield return Wait.EndOfFrame;
        scrollControl.Normalised = Vector2.Zero;
    }

    private IEnumerator Check()
    {
        VersionInfo? remoteVersion = null;
        // Holds the reason for the furthest step reached: no address, then no file, then whatever
        // the fetch itself reports. It is shown only if remoteVersion is still null.
        var fault = "no address: start with --resources URL";
        if (ResourceServer.Instance.IsSet)
        {
            fault = "no version file: " + VersionManager.RemoteVersionUrl;
            yield return VersionManager.Fetch(file => remoteVersion = file, line => fault = line);
        }
        if (remoteVersion is null)
            Fail(fault);
        else
        {
            Log("init version done");
            VersionManager.Instance.remoteVersionFile = remoteVersion;
            yield return CheckInitPackage();
            var all = new Dictionary<string, string>();
            // A bundle listed without an MD5 gets an empty one, and a key listed twice keeps its
            // last entry.
            foreach (var (key, listed) in remoteVersion.Bundles())
                all[key] = listed.Md5 ?? "";
            yield return DownLoadAllAsset(all);
            yield return CheckAsset([.. all.Keys]);
            Log("check all asset done");
        }
        // Reached on both branches, so IsOver also becomes true when no version file came.
        Result();
    }

    // Unpacked files stay, because the running game uses them.
    private IEnumerator CheckInitPackage()
    {
        var builtIn = VersionManager.BuiltIn();
        var from = FilePathTools.streamingAssetsPath_Platform;
        var to = FilePathTools.persistentDataPath_Platform;
        // With the folder emptied first, a file found there later was put there by this run.
        FilePathTools.DeleteDirectory(to);
        Log("clean initpackage done");
        var names = AssetConfigController.Instance.InitialPacket().ToList();
        yield return Each("copy", names, Copy);
        Log("copy initpackage done");
        yield return CheckAsset(names.ConvertAll(AssetBundle.KeyOf));
        Log("check initpackage done");

        IEnumerator Copy(string name)
        {
            var key = AssetBundle.KeyOf(name);
            var isOver = false;
            DownloadManager.Instance.CopyBundleToDownloadFolder(from, to, [name], () => isOver = true, null);
            // The copy reports through its callback, so the MD5 must not be taken before isOver is
            // set.
            while (!isOver)
                yield return null;
            // No MD5 counts as a failed copy; a different one means that the file does not match
            // the built-in record.
            if (AssetUtils.BuildFileMd5($"{to}/{key}") is not { } md5)
                Fail($"can not copy file : {from}/{key}");
            else if (md5 != builtIn.Find(key).Md5)
                Fail($"{from}/{key} md5 not equal version record");
        }
    }

    private IEnumerator DownLoadAllAsset(Dictionary<string, string> all)
    {
        // A file that is here already would not be asked for.
        foreach (var key in all.Keys)
            FilePathTools.DeleteFile(FilePathTools.GetBundleLoadPath(key));
        // ToList matters: the query is read again below, and a lazy one would ask for each
        // download a second time. It also requests all files before the first is awaited.
        var tasks = all.Select(static file => DownloadManager.Instance.DownloadInSeconds(file.Key, file.Value, null)).ToList();
        yield return Each("download", tasks, Await);
        VersionManager.Instance.RefreshRemoteToLocal([
            .. from task in tasks where task.result == DownloadResult.Success select task.fileName,
        ]);
        Log("download all asset done");

        IEnumerator Await(DownloadInfo task)
        {
            while (!task.isFinished)
                yield return null;
            if (task.result != DownloadResult.Success)
                Fail("can not download : " + task.url);
        }
    }

    /// <summary>
    /// Takes bundle keys, not packet names. A bundle that fails to load is reported and left out of
    /// the two later passes.
    /// </summary>
    private IEnumerator CheckAsset(List<string> names)
    {
        var loader = ResourcesManager.Instance;
        var bundles = new List<AssetBundle>();
        yield return Each("load bundle", names, name =>
        {
            if (AssetBundle.LoadFromFile(name, null) is { } bundle)
                bundles.Add(bundle);
            else
                Fail("can not load bundle file : " + name);
            // The work is already done here; null merely lets Each wait a frame, so the window can
            // draw between items.
            return null;
        });
        yield return Each("Object", bundles, bundle =>
        {
            foreach (var (path, file) in bundle.Files)
                CheckObject(bundle, path, file);
            return null;
        });
        yield return Each("unload bundle", bundles, bundle =>
        {
            loader.AssetBundleCache.Unload(bundle.Name, force: true);
            return null;
        });
    }

    // The engine logs what it could not read in a tree.
    private void CheckObject(AssetBundle bundle, string path, string file)
    {
        if (file.EndsWith(".webp", StringComparison.Ordinal))
        {
            using var codec = SkiaSharp.SKCodec.Create(file);
            if (codec is null)
                Fail("null in bundle load : " + bundle.Name);
        }
        if (!file.EndsWith(".xml", StringComparison.Ordinal))
            return;
        // Must be open before the tree is read, since it collects the warnings logged meanwhile.
        // Each warning gives two failures, one for "prefab" and one for "instance", though the
        // tree is read once.
        using var watch = new LogWatch(LogLevel.Warning);
        var name = Prefab.Read(File.ReadAllText(file), path).Name;
        var missing = watch.Take();
        // A copy lacks the same components.
        foreach (var kind in (string[])["prefab", "instance"])
            missing.ForEach(_ => Fail($"{name} {kind} exist null component in bundle ：{bundle.Name}"));
    }

    private IEnumerator Each<T>(string step, List<T> items, Func<T, IEnumerator?> work)
    {
        // Not a refreshing line, so it stays: three items leave 0.0% and below it one line that
        // goes from 33.3% over 66.7% to 100.0%. A failure in between makes the progress continue
        // on a new line.
        Log($"{step} progress：0.0%");
        foreach (var (done, item) in items.Index())
        {
            yield return work(item);
            Log($"{step} progress：{(done + 1) * 100f / items.Count:F1}%", refreshEndLine: true);
        }
        // Repeats the last value, except for an empty list, where the loop never runs and this
        // alone reports the end.
        Log($"{step} progress：100.0%", refreshEndLine: true);
    }
}
