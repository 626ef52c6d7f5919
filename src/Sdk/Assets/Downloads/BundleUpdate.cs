using System.Collections;

namespace Sdk.Assets;

/// <summary>
/// Downloads some bundles, records them in the local version file and mounts them. It goes on without its window.
/// </summary>
public sealed class BundleUpdate
{
    private readonly List<DownloadInfo> allTask;

    /// <param name="files">Keys and checksums.</param>
    /// <param name="asOne">None is recorded before all are there, so that a break leaves the whole last version and no mix of
    /// two.</param>
    public BundleUpdate(IEnumerable<KeyValuePair<string, string>> files, bool asOne)
    {
        allTask =
        [
            .. files
                .DistinctBy(static file => file.Key)
                .Select(file => DownloadManager.Instance.DownloadInSeconds(file.Key, file.Value, WhenOver)),
        ];
        DownloadManager.Instance.StartRoutine(Watch(asOne));

        void WhenOver(DownloadInfo info)
        {
            if (info.result != DownloadResult.Success)
                Failure ??= info;
            else if (!asOne)
                VersionManager.Instance.RefreshRemoteToLocal([info.fileName]);
        }
    }

    /// <summary>Whether all bundles are in use or one file has failed.</summary>
    public bool IsOver
    {
        get => field || Failure is not null;
        private set;
    }

    /// <summary>The first file that could not be downloaded.</summary>
    public DownloadInfo? Failure { get; private set; }

    /// <summary>The mean share of the files, 0 to 1.</summary>
    public float Progress => allTask.Count == 0 ? 1 : allTask.Average(static task => task.currProgress);

    private bool IsQueueDone => allTask.TrueForAll(static task => task.isFinished);

    /// <summary>
    /// Set when the server does not answer any file: after as many attempts in all as a single file has. Otherwise the player
    /// would be told only after that many time-outs for each file.
    /// </summary>
    private DownloadInfo? Silence
    {
        get
        {
            var silent = allTask.FindAll(static task => task.result == DownloadResult.ServerUnreachable);
            return silent.Sum(static task => DownloadInfo.Retries - task.retry) > DownloadInfo.Retries ? silent[0] : null;
        }
    }

    private IEnumerator Watch(bool asOne)
    {
        while (Failure is null && !IsQueueDone)
        {
            yield return null;
            Failure ??= Silence;
        }
        // Files that were dropped together with all others are not reported.
        Failure ??= allTask.Find(static task => task.result != DownloadResult.Success);
        if (asOne && Failure is not null)
            yield break;
        // The other files still arrive and are recorded, so no later update would fetch them: they are mounted all the same.
        while (!IsQueueDone)
            yield return null;
        if (asOne && allTask.Count > 0)
            VersionManager.Instance.RefreshRemoteToLocal([.. allTask.Select(static task => task.fileName)]);
        if (allTask.Count > 0)
            yield return MountedBundles.Instance.Mount();
        IsOver = true;
    }
}
