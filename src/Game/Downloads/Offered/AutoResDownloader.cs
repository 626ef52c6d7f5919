using System.Collections;
using Engine;
using Game.Frame;
using Game.Rooms;

namespace Game.Downloads;

/// <summary>Downloads the missing files of the player's room in the background. Only the developer menu starts it.</summary>
public sealed class AutoResDownloader : GlobalSystem<AutoResDownloader>
{
    private const float updateWaitingQueueInterval = 5;

    private readonly HashSet<int> askedRooms = [];
    private Routine? coUpdateQueueWorker;

    /// <summary>What a download belongs to; the game has only rooms.</summary>
    public enum ResouceScope
    {
        RoomLevel,
        TinyGameLevel,
    }

    public SingleResDownloader Downloader { get; } = new();

    /// <summary>While true, the downloader can be neither started nor ended.</summary>
    public bool StopAutoDownload { get; set; }

    public void StartWork()
    {
        if (StopAutoDownload)
            return;
        Downloader.StartWork();
        coUpdateQueueWorker ??= CoroutineManager.Instance.StartCoroutine(UpdateQueue());
    }

    public void EndWork()
    {
        if (StopAutoDownload)
            return;
        Downloader.EndWork();
        coUpdateQueueWorker?.Stop();
        coUpdateQueueWorker = null;
        askedRooms.Clear();
    }

    /// <summary>The place for a downloader that goes on while the game is closed: a desktop has none.</summary>
    public static class BackgroundTaskMgr
    {
        public static void AddDownloadTask(string key, string md5) { }
    }

    private IEnumerator UpdateQueue()
    {
        while (true)
        {
            if (
                NetworkSubSystem.Instance.UseNetwork
                && RoomManager.Instance.CurrentInOrStrorageRoom is { Id: var roomId }
                && askedRooms.Add(roomId)
            )
                LevelResVisiter.Instance.GetRoomNeedDownloadRes(roomId)?.ForEach(Downloader.AddDownloadRes);
            yield return Wait.Seconds(updateWaitingQueueInterval);
        }
    }
}
