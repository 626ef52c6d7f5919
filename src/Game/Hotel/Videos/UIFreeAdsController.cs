/*
 * Shows a window that pays diamonds for a watched video. Opening it chooses between a live and a
 * disabled button by whether a video is available; a tap asks again, starts the video and pays
 * from its callback if that reports it as watched. The callback may come when the window is
 * already gone, so the payment itself does not need the window.
 */
using Engine.UI;
using Game.Ads;
using Game.Common;
using Game.UI;

namespace Game.Hotel;

/// <summary>Two diamonds for a video.</summary>
[WindowPath(Path)]
public sealed class UIFreeAdsController : UIWindow
{
    public const string Path = "HotelUI/FreeAds";

    public const int Diamonds = 2;

    protected override string Body => "FreeAds";

    public static void Open() => UIManager.Instance.OpenWindow(Path, UIWindowType.Normal);

    protected override void PrivateAwake()
    {
        GetItem<Label>("FreeAds/Reward/Amount").Text = $"x{Diamonds}";
        BindClick("FreeAds/BGGroup/CloseButton", () => Close(), "sfx_ui_Common_Cancel");
        BindClick("FreeAds/Button", Watch, "sfx_ui_Common_ClickButton");
    }

    protected override void OnOpenWindow(object[] objs)
    {
        var hasVideo = AdLogicManager.Instance.ShouldShowRV(RewardedVideoPositionEnum.Free, withBI: true);
        GetItem("FreeAds/Button").Active = hasVideo;
        GetItem("FreeAds/DisableButton").Active = !hasVideo;
        GetItem<Label>("FreeAds/Desc").Key = hasVideo ? "UI_ads_free_text" : "UI_ads_none";
    }

    // Without a video nothing happens.
    private void Watch()
    {
        // Asked again, since the answer from the opening may be out of date by the time of the
        // tap.
        if (!AdLogicManager.Instance.ShouldShowRV(RewardedVideoPositionEnum.Free, withBI: true))
            return;
        AdLogicManager.Instance.TryShowRewardedVideo(RewardedVideoPositionEnum.Free, watched =>
        {
            if (watched)
                Pay();
        });
    }

    private void Pay()
    {
        var wallet = HotelDiamondModel.Instance;
        // While the window is there to show them fly, the counter is told only when they land.
        wallet.AddDiamond(Diamonds, disEvent: !this);
        if (!this)
            return;
        // The landing action comes after Close, so it uses the wallet and nothing of the window;
        // the balance is read then, not now.
        EffectManager.Instance.FlyDiamond(GetItem("FreeAds/Reward").CanvasPosition, time: 1, action: () =>
            wallet.OnDiamondIncreased(wallet.DiamondNumber(), 0)
        );
        AudioManager.Instance.PlaySound("sfx_ui_Common_Cancel");
        Close();
    }
}
