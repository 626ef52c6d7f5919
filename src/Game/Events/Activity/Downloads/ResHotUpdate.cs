using System.Collections;
using Game.Rooms;
using Sdk.Assets;
using Sdk.Core;

namespace Game.Events.Activity;

/// <summary>Downloads the files of events, a few events at a time, and knows which events have all of theirs.</summary>
public abstract partial class ResHotUpdate<T> : Manager<T>
    where T : ResHotUpdate<T>, new()
{
    public const int MaxDownCount = 3;

    private readonly Dictionary<string, ActivityDownInfo> activityResDict = [];
    private readonly HashSet<string> downQueues = [];
    private readonly List<ActivityDownInfo> waitDownQueues = [];

    /// <summary>Beside each bundle lies an empty file whose name says the version.</summary>
    public static bool IsFileNeedDownload(string name) =>
        BundleOf(name) is not { } file || !File.Exists(file.Marker) || !File.Exists(file.Bundle);

    /// <summary>Marks a bundle that has arrived.</summary>
    public static void DownLoadPost(string name)
    {
        if (BundleOf(name) is { } file)
            File.WriteAllBytes(file.Marker, []);
    }

    public void AddDownloadRes(string activityId, ActivityDownInfo info)
    {
        activityResDict[activityId] = info;
        if (!IsActivityDownloadAllRes(activityId))
            TryPullActivityRes(info);
        else if (info.ActivityRes.Count > 0)
            StartRoutine(Mount(info));
    }

    public void RemoveDownloadRes(string activityId) => activityResDict.Remove(activityId);

    /// <summary>
    /// Whether the event has all its files. One that is being fetched has not, because its pictures are made available last.
    /// </summary>
    public bool IsActivityDownloadAllRes(string activityId) =>
        !downQueues.Contains(activityId)
        && activityResDict.TryGetValue(activityId, out var info)
        && !info.ActivityRes.Exists(IsFileNeedDownload)
        && info.OtherRes().Count == 0;

    public void TryPullActivityRes(string activityId)
    {
        if (activityResDict.TryGetValue(activityId, out var info))
            TryPullActivityRes(info);
    }

    /// <summary>Starts waiting downloads, as long as fewer than the allowed number run.</summary>
    public void TryPullActivityRes(ActivityDownInfo? info = null)
    {
        if (info is not null && !waitDownQueues.Contains(info))
            waitDownQueues.Add(info);
        waitDownQueues.RemoveAll(each => IsActivityDownloadAllRes(each.ActivityId));
        while (downQueues.Count < MaxDownCount && waitDownQueues.Find(each => !downQueues.Contains(each.ActivityId)) is { } next)
        {
            waitDownQueues.Remove(next);
            downQueues.Add(next.ActivityId);
            StartRoutine(StartPullActivityRes(next));
        }
    }

    /// <summary>
    /// "events_fair_7_MD5.ab" is kept as "events/fair.ab", marked by "events/fair.ab.7". Null for a name of another form.
    /// </summary>
    protected static (string Bundle, string Marker)? BundleOf(string name)
    {
        if (name.Length < 3 || !IsPlain(name))
            return null;
        var parts = name[..^3].Split('_');
        if (parts.Length < 3 || !Array.TrueForAll(parts, IsPlain))
            return null;
        var bundle = FilePathTools.GetBundleLoadPath(string.Join('/', parts[..^2]) + ".ab");
        return (bundle, $"{bundle}.{parts[^2]}");
    }

    // The names come from the server and become paths, so nothing else may be in them.
    private static bool IsPlain(string token) =>
        token is [not '.', ..] && token.All(static letter => char.IsAsciiLetterOrDigit(letter) || letter is '-' or '.' or '_');

    private static IEnumerator Mount(ActivityDownInfo info) =>
        MountedBundles.Instance.Mount(
            info.ActivityRes.Select(static name =>
                Path.GetRelativePath(FilePathTools.persistentDataPath_Platform, BundleOf(name)!.Value.Bundle).Replace('\\', '/')
            )
        );

    private IEnumerator StartPullActivityRes(ActivityDownInfo info)
    {
        yield return null;
        // What the listener hears when this ends. Each step that succeeds sets another end.
        Action tellEnd = info.listener.OnDownloadVersionFileFailed;
        try
        {
            if (!ResourceServer.Instance.IsSet)
                yield break;
            bool? isListed = null;
            VersionManager.Instance.LoadVersionFile(success => isListed = success);
            while (isListed is null)
                yield return null;
            if (isListed == false)
                yield break;
            tellEnd = info.listener.OnDownloadResFailed;
            var hasAll = false;
            yield return Fetch(info, () => hasAll = true);
            if (!hasAll)
                yield break;
            yield return Mount(info);
            tellEnd = info.listener.OnDownloadFinished;
        }
        finally
        {
            downQueues.Remove(info.ActivityId);
            if (this)
            {
                tellEnd();
                TryPullActivityRes();
            }
        }
    }

    // Ends at the first file that fails, so that another event can be fetched. The files that still arrive are kept all the same.
    private static IEnumerator Fetch(ActivityDownInfo info, Action hasAll)
    {
        if (info.ActivityRes.Exists(static name => BundleOf(name) is null))
            yield break;
        var own = info.ActivityRes.FindAll(IsFileNeedDownload).ConvertAll(name => Download(info.ActivityId, name));
        var missing = info.OtherRes();
        var others = DownloadUtils.Start(missing);
        while (!others.IsOver || !own.TrueForAll(static file => file.isFinished))
        {
            if (HasFailed())
                yield break;
            info.listener.OnDownloading(
                (own.Sum(static file => file.currProgress) + others.Progress * missing.Count) / (own.Count + missing.Count)
            );
            yield return null;
        }
        if (!HasFailed())
            hasAll();

        bool HasFailed() =>
            others.Failure is not null || own.Exists(static file => file.isFinished && file.result != DownloadResult.Success);
    }

    private static DownloadInfo Download(string activityId, string name) =>
        DownloadManager.Instance.DownloadInSeconds(activityId, name, ActivityResType.Activity, file =>
        {
            if (file.result == DownloadResult.Success)
                DownLoadPost(name);
        });
}
