using System.Collections;
using Engine;
using Game.Frame;
using Game.Rooms;
using Sdk.Assets;
using Sdk.Network;

namespace Game.Downloads;

// Nothing in the game itself uses this: it is for tables, scripts, partners and the developer menu.
/// <summary>Fetches bundles in the background, one at a time. One that fails goes to the back, three times.</summary>
public sealed class SingleResDownloader : GlobalSystem<SingleResDownloader>
{
    private const int defaultTries = 3;
    private const float timeOutAFile = 60;

    private readonly Queue<(LevelResVisiter.FileInfo File, int TriesLeft)> waitingQueue = new();
    private Routine? coDownloadWorker;
    private DownloadInfo? downloadInfo;
    private Action<DownloadInfo>? _onComplete;
    private int finishedCount;

    /// <param name="onComplete">Called for each file that has arrived or was given up.</param>
    public void StartWork(Action<DownloadInfo>? onComplete = null)
    {
        _onComplete = onComplete;
        finishedCount = 0;
        coDownloadWorker ??= CoroutineManager.Instance.StartCoroutine(Work());
    }

    public void EndWork()
    {
        coDownloadWorker?.Stop();
        coDownloadWorker = null;
        downloadInfo = null;
        _onComplete = null;
        finishedCount = 0;
        waitingQueue.Clear();
    }

    public void AddDownloadRes(LevelResVisiter.FileInfo? fileInfo)
    {
        if (fileInfo is not null && waitingQueue.All(each => each.File != fileInfo))
            waitingQueue.Enqueue((fileInfo, defaultTries));
    }

    private IEnumerator Work()
    {
        while (true)
        {
            // Without a network a try does not count.
            while (downloadInfo is { isFinished: false } || waitingQueue.Count == 0 || !APIManager.Instance.HasNetwork)
                yield return null;
            var file = waitingQueue.Peek().File;
            DownloadRecorder.Instance.Start(file.key);
            downloadInfo = DownloadManager.Instance.DownloadInSeconds(file.key, file.md5, Complete);
            downloadInfo.timeout = timeOutAFile;
            yield return null;
        }
    }

    private void Complete(DownloadInfo info)
    {
        _OnDownloadComplete(info);
        if (info.result != DownloadResult.Success)
            return;
        VersionManager.Instance.RefreshRemoteToLocal([info.fileName]);
        CoroutineManager.Instance.StartCoroutine(MountedBundles.Instance.Mount());
    }

    // Also hears of a download that was under way when the work ended.
    private void _OnDownloadComplete(DownloadInfo info)
    {
        if (waitingQueue.TryPeek(out var first) && first.File.md5.Trim() == info.fileMd5)
        {
            waitingQueue.Dequeue();
            if (info.result != DownloadResult.Success && first.TriesLeft > 0)
            {
                waitingQueue.Enqueue((first.File, first.TriesLeft - 1));
                return;
            }
            finishedCount++;
        }
        _onComplete.Run(info);
    }

    /// <summary>From 0 to 1.</summary>
    public float GetProcess()
    {
        var running = downloadInfo is { isFinished: false, downloadSize: > 0 } ? downloadInfo : null;
        var total = finishedCount + waitingQueue.Count + (running is null ? 0 : 1);
        return total < 1 ? 1 : (finishedCount + (running?.currProgress ?? 0)) / total;
    }
}
