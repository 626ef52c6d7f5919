/*
 * Gives coins for a watched video instead of a payment. Awake binds the button to a wait and to
 * the claim, which starts the video and grants the row when it ends.
 */
using Engine.UI;
using Game.Ads;
using Game.Frame;

namespace Game.Store;

/// <summary>The card that pays coins for a video.</summary>
public sealed class UIStoreSmallFreeItem : UIStoreBaseItem
{
    private const RewardedVideoPositionEnum Place = RewardedVideoPositionEnum.ShopBuyRewardVideo;

    private VideoRequest videos = null!;

    public override UIStoreItemType ItemType => UIStoreItemType.RV;

    public override Button? BuyButton => null;

    public override void Refresh()
    {
        Write("Diamond/Count", $"{ShopRows.VideoCoins}");
        Node.Find<Image>("BundleImage")!.Show(Cfg.Image);
        ShowTag("Tag2", "Tag1", "HotTag");
    }

    public void OnClickClaimFree()
    {
        // The card may have another row when the video ends.
        var row = Cfg;
        // The reward comes first and the announcement second, so listeners that redraw find the
        // coins already granted.
        videos.Watch(Place, () =>
        {
            Model.GetIPAReward(row);
            EventDispatcher.Announce(EventEnum.CardPass_ShopWatchRVRefresh);
        });
    }

    protected override void Awake()
    {
        videos = new VideoRequest();
        // The wait is handed over as a function, so it can be asked again later instead of staying
        // at its value from Awake.
        FreeButton.Bind(
            Node.Find("GetButton")!,
            "UI_button_watch",
            static () => AdLogicManager.Instance.SecondsToNextVideo(Place),
            OnClickClaimFree
        );
    }
}
