/*
 * Downloads one room in a popup that shows either a progress page or a completion page.
 * ShowLackRes asks first; on OK, Open creates the window and Init starts the routine, which
 * reports back to the window as its listener. IsDownloading decides whether closing also aborts
 * downloads. The slider must be bound before Init, which sets it at once.
 */
using Engine.UI;
using Game.Config.Rooms;
using Game.UI;
using Sdk.Assets;

namespace Game.Rooms;

/// <summary>Downloads a room while the player watches the progress.</summary>
[WindowPath(Path)]
public sealed class RvRestaurantDownloadController : UIWindow, DownloadingListener
{
    public const string Path = "Common/RvRestaurantDownload";

    private Slider slider = null!;
    private Engine.Routine? download;

    public int RoomId { get; private set; }

    public bool IsDownloading { get; private set; }

    /// <summary>Asks the player before the download.</summary>
    public static void ShowLackRes(int roomId) =>
        CommonUtils.OpenCommonConfirmWindow(
            new NoticeUIData
            {
                DescString = "UI_download_resources_tip",
                HasCancelButton = true,
                OKCallback = () => Open(roomId),
            }
        );

    public void Init(int roomId)
    {
        RoomId = roomId;
        if (DataVisiter.Instance.GetRoomCfg(roomId) is { } room)
            GetItem<Label>("BaseBoard/Ribbon/Title").Key = room.Room_Name;
        StartDownload();
    }

    /// <summary>The download belongs to the window and ends with it.</summary>
    public void StartDownload()
    {
        // RoomResDownloadUtil may already be fetching this room, for instance as a preload. That
        // run ends without calling back, so only this window's routine goes on.
        RoomResDownloadUtil.I.StopDownload(RoomId);
        download?.Stop();
        // Comes before the routine starts, so that the reset to 0 cannot overwrite an early
        // report.
        Prepare2Download(true);
        download = StartRoutine(DownloadUtils.DownloadRoomRes(this, RoomId));
    }

    public void Prepare2Download(bool isDownloadingStarter)
    {
        ShowPage(isDownloading: true);
        OnDownloading(0);
    }

    public void OnDownloading(float rate)
    {
        slider.Value = rate;
        // The rate is a share of 1: 0.256 shows as "26%".
        GetItem<Label>("BaseBoard/Downloading/Slider/Label").Text = $"{rate * 100:0}%";
    }

    public void OnDownloadFinished() => ShowPage(isDownloading: false);

    public void OnDownloadResFailed()
    {
        var roomId = RoomId;
        // Cleared before ClickClose, which would otherwise abort the downloads of other rooms too.
        // A retry opens a new window for the room number kept above.
        IsDownloading = false;
        ClickClose();
        LevelResVisiter.Instance.TipDownLoadError(() => Open(roomId));
    }

    /// <summary>Closed before the end, it stops this download and all others. They begin anew at their next use.</summary>
    public void ClickClose()
    {
        // False after success or failure, when the window only has to close.
        if (IsDownloading)
        {
            download?.Stop();
            MapDownloadMgr.Instance.RemoveTask($"{RoomId}");
            DownloadManager.Instance.AbortAllDownloadTask();
        }
        CloseWindowWithinUIMgr();
    }

    protected override void PrivateAwake()
    {
        isPlayDefaultOpenAudio = false;
        slider = GetItem<Slider>("BaseBoard/Downloading/Slider");
        BindClick("BaseBoard/CloseButton", ClickClose);
        BindClick("BaseBoard/DownloadComplete/ButtonGroup/ConfirmButton", ClickClose);
    }

    /// <summary>
    /// If no window opens, Init is skipped and nothing is downloaded.
    /// </summary>
    private static void Open(int roomId) =>
        UIManager.Instance.OpenWindow<RvRestaurantDownloadController>(UIWindowType.PopupTip)?.Init(roomId);

    private void ShowPage(bool isDownloading)
    {
        IsDownloading = isDownloading;
        GetItem("BaseBoard/Downloading").Active = isDownloading;
        GetItem("BaseBoard/DownloadComplete").Active = !isDownloading;
    }
}
