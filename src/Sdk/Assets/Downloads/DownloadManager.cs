using System.Collections;
using Engine;
using Sdk.Core;
using Sdk.Network;

namespace Sdk.Assets;

/// <summary>
/// The only queue of downloads from the resource server. A file is tried four times, each time going on where the last attempt
/// stopped. The caller is called back exactly once, unless all downloads are aborted before this one begins. Main thread only.
/// </summary>
public sealed partial class DownloadManager : Manager<DownloadManager>
{
    private readonly List<DownloadInfo> pendingDownloads = [];
    private readonly List<BreakPointDownloader> downloadingTasks = [];

    public int maxDownloads { get; private set; } = 4;

    public int downloadThreads => downloadingTasks.Count;

    public void SetMaxDownloadsCount(int count) => maxDownloads = count;

    /// <summary>Downloads a bundle of the server's version file. "InSeconds" in the name means nothing.</summary>
    public DownloadInfo DownloadInSeconds(string filename, string md5, Action<DownloadInfo>? onComplete) =>
        Queue(new(filename, md5, VersionManager.Instance.GetRemoteAssetBundleUrl(filename.Replace('\\', '/')), onComplete));

    /// <summary>Downloads a file from a folder of the server.</summary>
    public DownloadInfo DownloadInSeconds(
        string directoryName,
        string filename,
        string md5,
        Action<DownloadInfo>? onComplete,
        Action<int, int>? onProgressChange = null
    )
    {
        var address = $"{FilePathTools.AssetBundleDownloadPath}/{directoryName}/{filename.Replace('\\', '/')}";
        return Queue(new(filename, md5, address, onComplete) { onProgressChange = onProgressChange });
    }

    /// <summary>"events_fair_7_MD5.ab" is kept as "events/fair.ab".</summary>
    public DownloadInfo DownloadInSeconds(
        string directoryName,
        string fileNameWithMd5,
        ActivityResType resType,
        Action<DownloadInfo>? onComplete
    )
    {
        var parts = fileNameWithMd5[..Math.Max(fileNameWithMd5.Length - AssetBundle.Ending.Length, 0)].Split('_');
        var name = string.Join('/', parts.SkipLast(2)) + AssetBundle.Ending;
        var md5 = parts[^1];
        var shelf = resType switch
        {
            ActivityResType.Bundle => "bundles",
            ActivityResType.Activity => "activities",
            _ => null,
        };
        var address = shelf is null ? null : $"{FilePathTools.AssetBundleDownloadPath}/{shelf}/{directoryName}/{fileNameWithMd5}";
        return Queue(new(name, md5, address, onComplete));
    }

    /// <summary>The files that are missing or have another checksum. It reads all of them.</summary>
    public static Dictionary<string, string> FiterUpdateFiles(Dictionary<string, string> srcDict) =>
        srcDict
            .Where(static file => AssetUtils.BuildFileMd5(FilePathTools.GetBundleLoadPath(file.Key)) != file.Value.Trim())
            .ToDictionary();

    /// <summary>Aborts all downloads. Those that have not begun to fetch their file are dropped without calling back.</summary>
    public void AbortAllDownloadTask()
    {
        pendingDownloads.ForEach(static info => End(info, DownloadResult.ForceAbort));
        pendingDownloads.Clear();
        foreach (var task in downloadingTasks)
        {
            Abort(task);
            if (!task.IsFetching)
                End(task.Info, DownloadResult.ForceAbort);
        }
    }

    protected override void Update(float dt)
    {
        for (var i = 0; i < downloadingTasks.Count; i++)
            ShowProgress(downloadingTasks[i]);
        // A second request for a running file waits for the first, and then finds the file there. The loop has an end even when a
        // refused download is asked for again at once.
        for (var left = pendingDownloads.Count; left > 0 && downloadThreads < maxDownloads; left--)
        {
            if (pendingDownloads.Find(IsIdle) is not { } next)
                return;
            pendingDownloads.Remove(next);
            StartTask(next);
        }
    }

    private bool IsIdle(DownloadInfo info) => !downloadingTasks.Exists(task => task.Info.fileName == info.fileName);

    private DownloadInfo Queue(DownloadInfo info)
    {
        pendingDownloads.Add(info);
        return info;
    }

    // The statistics also hear how the request ends, as of any other.
    private static void Abort(BreakPointDownloader task)
    {
        if (task.IsCancelled)
            return;
        var told = task.IsFetching ? CommonGameEventType.DownloadFileAbort : CommonGameEventType.HeadFileAbort;
        Report(told, task.Info, 0, $"{task.Info.retry}");
        task.Info.retry = 0;
        task.CancelDownload();
    }

    private void StartTask(DownloadInfo info)
    {
        if (!FilePathTools.StaysInside(info.fileName) || !AssetUtils.IsMd5(info.fileMd5) || info.url.Length == 0)
        {
            Log.Warning($"The download of '{info.fileName}' is refused: its name, checksum or address is none.");
            FinishDownloadTask(info, DownloadResult.Failed);
            return;
        }
        var task = new BreakPointDownloader(info, ResourceServer.Instance);
        downloadingTasks.Add(task);
        StartRoutine(HttpDownload(task));
    }

    private IEnumerator HttpDownload(BreakPointDownloader task)
    {
        var end = default(DownloadEnd);
        yield return AskSize(task, each => end = each);
        if (end is null)
            yield return Fetch(task, each => end = each);
        downloadingTasks.Remove(task);
        task.Dispose();
        // An abort of all downloads has finished those that were not fetching yet.
        if (!task.Info.isFinished)
            Conclude(task, end!);
    }

    /// <summary>Answers an end only when there is nothing to fetch.</summary>
    private static IEnumerator AskSize(BreakPointDownloader task, Action<DownloadEnd?> answer)
    {
        var info = task.Info;
        Report(CommonGameEventType.HeadFileStart, info, 0, $"{info.retry}");
        var head = ResourceServer.Instance.Aside(task.Head);
        yield return head;
        var (size, end) =
            task.IsCancelled ? (0, DownloadEnd.AbortedHead)
            : head.IsCompletedSuccessfully ? head.Result
            : (0, DownloadEnd.Silence);
        if (end is null)
        {
            info.downloadSize = size;
            Report(CommonGameEventType.HeadFileSuccess, info, size, $"{info.retry}");
        }
        else if (end.Result != DownloadResult.Success && end.HeadEvent is { } told)
            Report(told, info, 0, $"{info.retry}");
        answer(end);
    }

    private static IEnumerator Fetch(BreakPointDownloader task, Action<DownloadEnd> answer)
    {
        var info = task.Info;
        Report(CommonGameEventType.DownloadFileStart, info, task.Received);
        task.IsFetching = true;
        var body = ResourceServer.Instance.Aside(task.StartDownload);
        yield return body;
        ShowProgress(task);
        var end = body.IsCompletedSuccessfully ? body.Result : DownloadEnd.Silence;
        if (task.IsCancelled && end.Result != DownloadResult.Success)
            end = DownloadEnd.Aborted;
        if (end.Result is not (DownloadResult.Success or DownloadResult.Md5Error))
        {
            var bytes = end.Reason == DownloadEnd.NoAnswer ? 0 : info.downloadedSize;
            Report(CommonGameEventType.DownloadFileFailure, info, bytes, end.Reason);
        }
        answer(end);
    }

    private void Conclude(BreakPointDownloader task, DownloadEnd end)
    {
        var info = task.Info;
        info.result = end.Result;
        if (end.Result == DownloadResult.Success)
        {
            FinishDownloadTask(info, end.Result);
            // The file was here already, and whoever has it open keeps it.
            if (!task.IsFetching)
                return;
            Tell(info, "finish");
            Report(CommonGameEventType.DownloadFileSuccess, info, info.downloadedSize);
            return;
        }
        // Reported at every attempt, because the player can make room before the last one.
        if (end.Stage is { } fault)
            Tell(info, fault);
        var isAborted = end.Result == DownloadResult.ForceAbort;
        if (!isAborted && info.retry > 0)
        {
            info.retry--;
            pendingDownloads.Add(info);
            return;
        }
        if (!isAborted)
            Log.Warning($"{info.fileName} did not arrive: {end.Result}, {end.Reason}");
        FinishDownloadTask(info, end.Result);
    }

    private static void Tell(DownloadInfo info, string stage) =>
        EventManager.Instance.Trigger<DownloadFileEvent>().Data(info.fileName, stage, info.downloadedSize, "").Trigger();

    private static void FinishDownloadTask(DownloadInfo info, DownloadResult result)
    {
        End(info, result);
        info.onComplete.Run(info);
    }

    private static void End(DownloadInfo info, DownloadResult result)
    {
        info.result = result;
        info.isFinished = true;
        if (result != DownloadResult.Success)
            info.retry = 0;
    }

    private static void ShowProgress(BreakPointDownloader task)
    {
        if (task.Info.downloadSize == 0 || task.Info.downloadedSize == task.Received)
            return;
        task.Info.downloadedSize = task.Received;
        Calls.Run(task.Info.OnProgressChange);
    }

    private static void Report(CommonGameEventType type, DownloadInfo info, int bytes, params string[] more) =>
        BIManager.Instance.SendCommonGameEvent(type, [info.fileName, $"{bytes}", .. more]);
}
