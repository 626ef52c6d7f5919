using Engine;
using Game.Frame;

namespace Game.Rooms;

/// <summary>Fetches the room of an event, and tells the home screen when it is there.</summary>
public sealed class ActivityRoomModel : Component, DownloadingListener
{
    private int? roomId;
    private Routine? download;

    public bool IsRoomResReady { get; private set; }

    /// <summary>0 is an event without a room.</summary>
    public void Init(int roomId)
    {
        if (roomId == this.roomId)
            return;
        download?.Stop();
        this.roomId = roomId;
        IsRoomResReady = false;
    }

    public void TryDownloadRoomRes()
    {
        if (roomId is not { } id || IsRoomResReady)
            return;
        download?.Stop();
        IsRoomResReady = id == 0 || LevelResVisiter.Instance.IsRoomResReady(id);
        if (!IsRoomResReady)
            download = StartRoutine(DownloadUtils.DownloadRoomRes(this, id));
    }

    public void OnDownloadResFailed() => Log.Info($"The event's room {roomId} could not be fetched");

    public void OnDownloadFinished()
    {
        Log.Info($"The event's room {roomId} has arrived");
        IsRoomResReady = true;
        EventDispatcher.Queue(EventEnum.ACTIVITY_UPDATE);
    }
}
