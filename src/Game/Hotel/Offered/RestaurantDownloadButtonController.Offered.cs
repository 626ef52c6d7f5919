using Sdk.Assets;

namespace Game.Hotel;

public sealed partial class RestaurantDownloadButtonController
{
    /// <summary>The world whose map shows the button; it is only kept.</summary>
    public int chapterId { get; private set; }

    public HotelRestaurantModel? roomLevel => restaurant;

    public void SetData(HotelRestaurantModel model, int chapter)
    {
        chapterId = chapter;
        SetData(model);
    }

    /// <summary>Also ends every other download of the game.</summary>
    public void AbortDownload()
    {
        if (download is null)
            return;
        download.Stop();
        DownloadManager.Instance.AbortAllDownloadTask();
        if (!IsDownloading)
            return;
        IsDownloading = false;
        UpdateState(RestaurantResourceState.NeedDownload);
    }
}
