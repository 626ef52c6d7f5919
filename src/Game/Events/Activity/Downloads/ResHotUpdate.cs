using System.Collections;
using Sdk.Assets;
using Sdk.Core;

namespace Game.Events.Activity;

/// <summary>Fetches the files of events, a few events at a time, and knows which have all of theirs.</summary>
public abstract class ResHotUpdate<T> : Manager<T> where T : ResHotUpdate<T>, new()
{
    public const int MaxDownCount = 3;

    private readonly Dictionary<string, ActivityDownInfo> m_ActivityResDict = [];
    private readonly Dictionary<string, bool> m_ActivityResDownloadedDict = [];
    private readonly HashSet<string> downQueues = [];
    private readonly List<ActivityDownInfo> waitDownQueues = [];

    public IEventSource Source { get; set; } = new FolderSource(FilePathTools.downLoadPath + "Offered");

    /// <summary>The empty marker beside a bundle says which version it is.</summary>
    public static bool IsFileNeedDownload(string name) => BundleOf(name) is not var (bundle, marker) || !File.Exists(marker) || !File.Exists(bundle);

    public static void DownLoadPost(string name)
    {
        if (BundleOf(name) is var (_, marker)) File.WriteAllBytes(marker, []);
    }

    public void AddDownloadRes(string activityId, ActivityDownInfo info)
    {
        m_ActivityResDict[activityId] = info;
        if (!(m_ActivityResDownloadedDict[activityId] = IsActivityDownloadAllRes(activityId))) TryPullActivityRes(info);
    }

    public void RemoveDownloadRes(string activityId) => m_ActivityResDict.Remove(activityId);

    /// <summary>Looks again whether this event, or each, has its files.</summary>
    public void CheckActivityResState(string? activityId = null)
    {
        if (activityId is null) Array.ForEach([.. m_ActivityResDownloadedDict.Keys], CheckActivityResState);
        else if (m_ActivityResDownloadedDict.ContainsKey(activityId)) m_ActivityResDownloadedDict[activityId] = IsActivityDownloadAllRes(activityId);
    }

    public bool IsActivityResourcesDownloaded(string activityId) => m_ActivityResDownloadedDict.GetValueOrDefault(activityId);

    public bool IsActivityDownloadAllRes(string activityId) =>
        m_ActivityResDict.TryGetValue(activityId, out var info) && !info.ActivityRes.Exists(IsFileNeedDownload) && info.OtherRes().Count == 0;

    public void TryPullActivityRes(string activityId)
    {
        if (m_ActivityResDict.TryGetValue(activityId, out var info)) TryPullActivityRes(info);
    }

    /// <summary>Starts those that wait, as far as there is room.</summary>
    public void TryPullActivityRes(ActivityDownInfo? info = null)
    {
        if (info is not null && !waitDownQueues.Contains(info)) waitDownQueues.Add(info);
        waitDownQueues.RemoveAll(each => IsActivityResourcesDownloaded(each.ActivityId));
        while (downQueues.Count < MaxDownCount && waitDownQueues.Find(each => !downQueues.Contains(each.ActivityId)) is { } next)
        {
            waitDownQueues.Remove(next);
            downQueues.Add(next.ActivityId);
            StartRoutine(StartPullActivityRes(next));
        }
    }

    /// <summary>"events_fair_7_x.ab" is kept as "events/fair.ab", marked by "events/fair.ab.7". Null for a name of another form.</summary>
    protected static (string Bundle, string Marker)? BundleOf(string name)
    {
        if (name.Length < 3 || name[..^3].Split('_') is not [_, .., var version, _] tokens || !Array.TrueForAll(tokens, IsPlain)) return null;
        var bundle = FilePathTools.GetBundleLoadPath(string.Join('/', tokens[..^2]) + ".ab");
        return IsPlain(name) ? (bundle, $"{bundle}.{version}") : null;
    }

    // Names come from outside, and become paths.
    private static bool IsPlain(string token) => token is [not '.', ..] && token.All(static letter => char.IsAsciiLetterOrDigit(letter) || letter is '-' or '.' or '_');

    private IEnumerator StartPullActivityRes(ActivityDownInfo info)
    {
        yield return null;
        Action end = Source.IsReachable ? info.listener.OnDownloadResFailed : info.listener.OnDownloadVersionFileFailed;
        try
        {
            if (!Source.IsReachable) yield break;
            List<(string Name, string? Path)> files =
            [
                .. info.ActivityRes.Where(IsFileNeedDownload).Select(static name => (name, BundleOf(name)?.Bundle)),
                .. info.OtherRes().Select(static file => (file.key, file.key.Split('/').All(IsPlain) ? FilePathTools.GetBundleLoadPath(file.key) : null)),
            ];
            foreach (var (done, (name, path)) in files.Index())
            {
                if (path is null) yield break;
                // An older version would pass for the new one.
                if (File.Exists(path)) File.Delete(path);
                foreach (var rate in Source.Fetch(name, path))
                {
                    info.listener.OnDownloading((done + rate) / files.Count);
                    yield return null;
                }
                if (!File.Exists(path)) yield break;
                if (info.ActivityRes.Contains(name)) DownLoadPost(name);
            }
            end = info.listener.OnDownloadFinished;
        }
        finally
        {
            downQueues.Remove(info.ActivityId);
            if (this)
            {
                CheckActivityResState();
                end();
                TryPullActivityRes();
            }
        }
    }
}
