using System.Collections;
using Sdk.Assets;

namespace Game.Rooms;

/// <summary>Downloads as routines. The listener starts and stops them.</summary>
public static class DownloadUtils
{
    public static IEnumerator DownloadRes(DownloadingListener listener, IReadOnlyList<LevelResVisiter.FileInfo>? fileInfos) =>
        DownloadRes(listener, () => fileInfos);

    public static IEnumerator DownloadRes(DownloadingListener listener, int mapId) =>
        DownloadRes(
            listener,
            () => LevelResVisiter.Instance.GetMapNeedDownloadRes(mapId),
            () => MapDownloadMgr.Instance.RemoveTask($"{mapId}")
        );

    /// <param name="list">Asked once the version files are loaded.</param>
    /// <param name="whenThere">Called before the listener is told that all has arrived.</param>
    public static IEnumerator DownloadRes(
        DownloadingListener listener,
        Func<IReadOnlyList<LevelResVisiter.FileInfo>?> list,
        Action? whenThere = null
    )
    {
        bool? versionFileLoaded = null;
        VersionManager.Instance.LoadVersionFile(success => versionFileLoaded = success);
        while (versionFileLoaded is null)
            yield return null;
        if (versionFileLoaded == false)
        {
            listener.OnDownloadVersionFileFailed();
            yield break;
        }
        var update = Start(list());
        while (!update.IsOver)
        {
            Tell(listener, update.Progress);
            yield return null;
        }
        if (update.Failure is null)
        {
            whenThere?.Invoke();
            listener.OnDownloadFinished();
        }
        else
            listener.OnDownloadResFailed();
    }

    // Listeners hear 0 before each share, and may begin their count there.
    private static void Tell(DownloadingListener listener, float rate)
    {
        listener.OnDownloading(0);
        listener.OnDownloading(rate);
    }

    /// <summary>Each file that arrives is used, even if another one fails.</summary>
    public static BundleUpdate Start(IEnumerable<LevelResVisiter.FileInfo>? files) =>
        new((files ?? []).Select(static file => KeyValuePair.Create(file.key, file.md5)), asOne: false);

    /// <summary>
    /// Rooms have their own way, because their <see cref="IRoomSource"/> need not be the server. A room that is complete, that does
    /// not exist, or that has no pictures yet, has nothing to download.
    /// </summary>
    public static IEnumerator DownloadRoomRes(DownloadingListener listener, int roomId)
    {
        var source = LevelResVisiter.Instance.Source;
        bool? isListed = null;
        source.LoadList(success => isListed = success);
        while (isListed is null)
            yield return null;
        if (isListed == false)
        {
            listener.OnDownloadVersionFileFailed();
            yield break;
        }
        var rooms = LevelResVisiter.Instance;
        if (rooms.GetRoomNeedDownloadRes(roomId) is null || rooms.IsRoomResReady(roomId))
        {
            listener.OnDownloadFinished();
            yield break;
        }
        foreach (var rate in source.Fetch(roomId))
        {
            Tell(listener, rate);
            yield return null;
        }
        if (source.Has(roomId))
            listener.OnDownloadFinished();
        else
            listener.OnDownloadResFailed();
    }
}
