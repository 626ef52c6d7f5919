using Engine;
using Engine.UI;
using Game.Rooms;
using Game.UI;
using Sdk.Assets;

namespace Game.Hotel;

/// <summary>Fetches a hotel's files, and shows how far they are.</summary>
public sealed partial class RestaurantDownloadButtonController : RestaurantDownloadButton, DownloadingListener
{
    public const string AssetPath = WorldPiece.Folder + "RestaurantDownloadButton";

    private HotelRestaurantModel? restaurant;
    private Routine? download;

    public Action<int>? DownloadAction { get; set; }

    public Action? OnDownloadFinishedAction { get; set; }

    public RestaurantResourceState ResDownloadState { get; private set; }

    public bool IsDownloading { get; private set; }

    private GameObject View => Node.Find("Root")!;

    public static RestaurantDownloadButtonController Create(GameObject parent) =>
        WorldPiece.Create<RestaurantDownloadButtonController>(AssetPath, parent);

    public void SetData(HotelRestaurantModel model)
    {
        restaurant = model;
        Node.Find<Label>("Root/Name/Text")!.Key = model.StaticData.MapName;
    }

    public void UpdateState(RestaurantResourceState state)
    {
        ResDownloadState = state;
        if (state == RestaurantResourceState.Downloaded)
            View.Active = false;
        if (state is not (RestaurantResourceState.NeedDownload or RestaurantResourceState.Downloading))
            return;
        btn_DownloadBtn.Node.Active = state == RestaurantResourceState.NeedDownload;
        sld_DownloadingSlider.Node.Active = state == RestaurantResourceState.Downloading;
    }

    /// <summary>Changes nothing once all has arrived.</summary>
    public void DownloadProgress(float progress)
    {
        if (!View.Active)
            return;
        UpdateState(RestaurantResourceState.Downloading);
        sld_DownloadingSlider.Value = progress;
        tmt_Text.Text = $"{progress * 100:0}/100";
    }

    public override void DownloadBtnClicked()
    {
        if (IsDownloading)
            return;
        if (!Host.Device.IsOnline)
        {
            CommonUtils.Tell("UI_notice_connect_error");
            return;
        }
        if (restaurant is null)
            return;
        var mapId = restaurant.StaticData.MapId;
        DownloadAction?.Invoke(mapId);
        // The bar appears at once, and stays if the download cannot begin: the next tap on the hotel tries again.
        UpdateState(RestaurantResourceState.Downloading);
        DownloadMap(mapId);
    }

    /// <summary>Scripts may begin here, without a tap; so it tests for itself whether it can.</summary>
    public void DownloadMap(int mapId)
    {
        if (IsDownloading || !View.ActiveInTree)
            return;
        // In this mode only the built-in list of files counts, which lacks what is fetched.
        if (VersionManager.Instance.ProtectMode)
            VersionManager.Instance.EndProtect();
        if (!Host.Device.IsOnline || VersionManager.Instance.OfflineMode)
        {
            CommonUtils.Tell("UI_no_internet_tips");
            return;
        }
        IsDownloading = true;
        Prepare2Download(isDownloadingStarter: true);
        download = StartRoutine(DownloadUtils.DownloadRes(this, mapId));
    }

    public void Prepare2Download(bool isDownloadingStarter) => DownloadProgress(0);

    public void OnDownloading(float rate)
    {
        DownloadProgress(rate);
        // The button's own files still have to be put in use then, and their end is told after that.
        if (rate != 1 || IsDownloading)
            return;
        UpdateState(RestaurantResourceState.Downloaded);
        OnDownloadFinishedAction?.Invoke();
    }

    public void OnDownloadResFailed()
    {
        UpdateState(RestaurantResourceState.NeedDownload);
        IsDownloading = false;
        LevelResVisiter.Instance.TipDownLoadError();
    }

    public void OnDownloadFinished()
    {
        UpdateState(RestaurantResourceState.Downloaded);
        IsDownloading = false;
        OnDownloadFinishedAction?.Invoke();
    }

    protected override void Initialize() => UpdateState(RestaurantResourceState.NeedDownload);
}
