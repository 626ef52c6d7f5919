using Engine;
using Game.Config.Rooms;
using Game.Frame;
using Sdk.Core;

namespace Game.Rooms;

/// <summary>Runs at most one download a room. Only the last caller gets its callbacks.</summary>
public sealed class RoomResDownloadUtil : Singletion<RoomResDownloadUtil>
{
    private readonly Dictionary<int, DownloadItem> downloading = [];

    public static RoomResDownloadUtil I => Instance;

    /// <summary>Starts the download of a room, or starts it anew.</summary>
    public void StartDownload(int roomId, Action<float>? onDownloading, Action<bool>? onFinish)
    {
        StopDownload(roomId);
        var item = new DownloadItem(roomId) { Progress = onDownloading, Finish = onFinish };
        downloading[roomId] = item;
        item.Routine = CoroutineManager.Instance.StartCoroutine(DownloadUtils.DownloadRoomRes(item, roomId));
    }

    /// <summary>Stops a download without calling back.</summary>
    public void StopDownload(int roomId)
    {
        if (downloading.Remove(roomId, out var item))
            item.Routine?.Stop();
    }

    /// <summary>Forgets a download, which goes on and still calls back at its end.</summary>
    public void RemoveDownloadTask(int roomId) => downloading.Remove(roomId);

    public bool IsRoomResReady(int roomId) => LevelResVisiter.Instance.IsRoomResReady(roomId);

    /// <summary>True while the room is being downloaded: the given callbacks then replace the earlier ones.</summary>
    public bool IsRoomDownloading(int roomId, Action<float>? onDownloading, Action<bool>? onFinish)
    {
        if (!downloading.TryGetValue(roomId, out var item))
            return false;
        item.Progress = onDownloading;
        item.Finish = onFinish;
        return true;
    }

    /// <summary>Quietly fetches the room that opens next.</summary>
    public void PreloadNextRoomRes()
    {
        var next = RoomManager.Instance.CurrentMaxUnlockRoom + 1;
        if (DataVisiter.Instance.GetRoomCfg(next) is not null && !downloading.ContainsKey(next) && !IsRoomResReady(next))
            StartDownload(next, null, null);
    }

    private sealed class DownloadItem(int roomId) : DownloadingListener
    {
        public Action<float>? Progress { get; set; }

        public Action<bool>? Finish { get; set; }

        public Routine? Routine { get; set; }

        public void OnDownloadResFailed() => End(false);

        public void OnDownloadFinished() => End(true);

        public void OnDownloading(float rate)
        {
            try
            {
                Progress?.Invoke(rate);
            }
            catch (Exception error)
            {
                // The progress bar has failed, but the download goes on, and the bar hears the next share.
                Log.Info($"The progress of room {roomId} could not be shown: {error.Message}");
            }
        }

        private void End(bool succeeded)
        {
            if (I.downloading.GetValueOrDefault(roomId) == this)
                I.RemoveDownloadTask(roomId);
            Finish?.Invoke(succeeded);
        }
    }
}
