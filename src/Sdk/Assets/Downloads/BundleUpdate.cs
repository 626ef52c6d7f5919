using System.Collections;

namespace Sdk.Assets;

/// <summary>
/// Downloads some bundles, records them in the local version file and mounts them. It goes on without its window.
/// </summary>
public sealed class BundleUpdate
{
    private readonly List<DownloadInfo> allTask;
    private bool isInUse;

    /// <param name="files">Keys and checksums.</param>
    /// <param name="asOne">None is recorded before all are there, so that a break leaves the whole last version and no mix of
    /// two.</param>
    public BundleUpdate(IEnumerable<KeyValuePair<string, string>> files, bool asOne)
    {
        allTask =
        [
            .. files
                .DistinctBy(static file => file.Key)
                .Select(file => DownloadManager.Instance.DownloadInSeconds(file.Key, file.Value, asOne ? null : RecordOne)),
        ];
        if (allTask.Count == 0)
            isInUse = true;
        else
            DownloadManager.Instance.StartRoutine(Watch(asOne));
    }

    /// <summary>Whether all bundles are in use or one file has failed.</summary>
    public bool IsOver => isInUse || Failure is not null;

    /// <summary>The first file that could not be downloaded.</summary>
    public DownloadInfo? Failure { get; private set; }

    /// <summary>The mean share of the files, 0 to 1.</summary>
    public float Progress => allTask.Count == 0 ? 1 : allTask.Average(static task => task.currProgress);

    /// <summary>How much has come of the files that are on their way now, by their sizes; null while none is.</summary>
    public float? ProgressOnTheWay
    {
        get
        {
            var coming = allTask.FindAll(static task => task.downloadedSize < task.downloadSize);
            return coming.Count == 0
                ? null
                : (float)coming.Sum(static task => (long)task.downloadedSize)
                    / coming.Sum(static task => (long)task.downloadSize);
        }
    }

    private bool IsQueueDone => allTask.TrueForAll(static task => task.isFinished);

    private static void RecordOne(DownloadInfo file)
    {
        if (file.result == DownloadResult.Success)
            VersionManager.Instance.RefreshRemoteToLocal([file.fileName]);
    }

    private IEnumerator Watch(bool asOne)
    {
        while (Failure is null && !IsQueueDone)
        {
            yield return null;
            Failure = FindFailure(asOne);
        }
        if (asOne && Failure is not null)
            yield break;
        // After a failure the other files still arrive and are recorded. No later update would fetch them, so they are mounted too.
        while (!IsQueueDone)
            yield return null;
        if (asOne)
            VersionManager.Instance.RefreshRemoteToLocal([.. allTask.Select(static task => task.fileName)]);
        yield return MountedBundles.Instance.Mount();
        isInUse = true;
    }

    private DownloadInfo? FindFailure(bool asOne)
    {
        if (allTask.Find(static task => task.isFinished && task.result != DownloadResult.Success) is { } failed)
            return failed;
        if (!asOne)
            return null;
        // A server that answers no file is given up after as many attempts in all as a single file has. Otherwise the player would
        // be told only after that many time-outs for each file.
        var silent = allTask.FindAll(static task => task is { result: DownloadResult.ServerUnreachable, downloadedSize: 0 });
        var attempts = silent.Sum(static task => DownloadInfo.Retries - task.retry);
        return attempts > DownloadInfo.Retries ? silent[0] : null;
    }
}
