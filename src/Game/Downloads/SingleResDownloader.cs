/*
 * Downloads queued bundles in the background through one coroutine. AddDownloadRes fills the
 * queue, StartWork starts the worker, and Work takes the head file, waits for its download and
 * either requeues it or reports it. Record runs apart from the queue: on success it updates the
 * local version and mounts the bundles. EndWork drops the queue, the callback and the progress
 * count.
 */
using System.Collections;
using Engine;
using Game.Frame;
using Game.Rooms;
using Sdk.Assets;
using Sdk.Network;

namespace Game.Downloads;

/// <summary>Fetches bundles in the background, one at a time. One that fails goes to the back, three times.</summary>
public sealed class SingleResDownloader
{
    /// <summary>
    /// Counts the retries after the first attempt: the entry goes 3, 2, 1, 0, so a file that keeps
    /// failing is tried four times.
    /// </summary>
    private const int defaulttryTimes = 3;
    private const float timeOutAFile = 60;

    private readonly Queue<(LevelResVisiter.FileInfo File, int TriesLeft)> _waitingQueue = new();
    private Routine? _coDownloadWorker;
    private DownloadInfo? _downloadInfo;
    private Action<DownloadInfo>? _onComplete;
    private int _finishedCount;

    /// <param name="onComplete">Hears of each file that has arrived or was given up.</param>
    public void StartWork(Action<DownloadInfo>? onComplete = null)
    {
        (_onComplete, _finishedCount) = (onComplete, 0);
        // While a worker runs, a second call replaces the callback and resets the count, but
        // starts no second worker.
        _coDownloadWorker ??= CoroutineManager.Instance.StartCoroutine(Work());
    }

    public void EndWork()
    {
        _coDownloadWorker?.Stop();
        (_coDownloadWorker, _downloadInfo, _onComplete, _finishedCount) = (null, null, null, 0);
        _waitingQueue.Clear();
    }

    public void AddDownloadRes(LevelResVisiter.FileInfo? fileInfo)
    {
        // The file being downloaded is still at the head of the queue, so it is refused as a
        // duplicate too.
        if (fileInfo is not null && _waitingQueue.All(each => each.File != fileInfo))
            _waitingQueue.Enqueue((fileInfo, defaulttryTimes));
    }

    /// <summary>From 0 to 1.</summary>
    public float GetProcess()
    {
        var running = _downloadInfo is { isFinished: false, downloadSize: > 0 } ? _downloadInfo : null;
        var total = _finishedCount + _waitingQueue.Count + (running is null ? 0 : 1);
        return total < 1 ? 1 : (_finishedCount + (running?.currProgress ?? 0)) / total;
    }

    private IEnumerator Work()
    {
        while (true)
        {
            // Without a network no try is spent.
            while (_waitingQueue.Count == 0 || !APIManager.Instance.HasNetwork)
                yield return null;
            var (file, triesLeft) = _waitingQueue.Peek();
            DownloadRecorder.Instance.Start(file.key);
            var info = _downloadInfo = DownloadManager.Instance.DownloadInSeconds(file.key, file.md5, Record);
            info.timeout = timeOutAFile;
            while (!info.isFinished)
                yield return null;
            // Still the file peeked at above, because additions go to the back.
            _waitingQueue.Dequeue();
            if (info.result != DownloadResult.Success && triesLeft > 0)
                _waitingQueue.Enqueue((file, triesLeft - 1));
            else
            {
                _finishedCount++;
                _onComplete.Run(info);
            }
            yield return null;
        }
    }

    private static void Record(DownloadInfo info)
    {
        if (info.result != DownloadResult.Success)
            return;
        VersionManager.Instance.RefreshRemoteToLocal([info.fileName]);
        CoroutineManager.Instance.StartCoroutine(MountedBundles.Instance.Mount());
    }
}
