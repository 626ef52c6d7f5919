using System.Collections;
using Game.Config.Rooms;

namespace Game.Rooms;

/// <summary>Downloads as routines, which whoever listens starts and stops.</summary>
public static class DownloadUtils
{
    /// <summary>Says nothing before the next frame. A room that is here, or that does not exist, has nothing to fetch.</summary>
    public static IEnumerator DownloadRoomRes(DownloadingListener listener, int roomId)
    {
        yield return null;
        var source = LevelResVisiter.Instance.Source;
        if (DataVisiter.Instance.GetRoomCfg(roomId) is null || source.Has(roomId)) listener.OnDownloadFinished();
        else if (!source.IsReachable) listener.OnDownloadVersionFileFailed();
        else
        {
            foreach (var rate in source.Fetch(roomId))
            {
                listener.OnDownloading(rate);
                yield return null;
            }
            if (source.Has(roomId)) listener.OnDownloadFinished();
            else listener.OnDownloadResFailed();
        }
    }
}
