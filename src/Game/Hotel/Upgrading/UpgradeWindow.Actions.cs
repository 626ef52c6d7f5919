/*
 * Runs the foot of the window for the facility in curId, which is locked, on offer, being
 * delivered or at its last level. The buttons start an upgrade, buy speed or show a video through
 * the model, and then have the window redrawn. ShowActions chooses what is visible at a redraw;
 * between redraws Tick renews only the delivery's time, bar, price and video text. The end of a
 * delivery comes as an event, which the other half of the class answers with a full redraw.
 */
using Engine.UI;
using Game.Ads;
using Game.Config;
using Game.Config.Hotel;
using Game.Frame;
using Game.UI;
using static Protocol.BiEventQuillane.Types;

namespace Game.Hotel;

// The foot of the window: buying an upgrade, waiting for it, and hurrying it.
public sealed partial class UpgradeWindow
{
    private const string PriceGroup = Content + "UpgradeButton/CurrencyGroup/";
    private const string SpeedUpGroup = Content + "SpeedUpGroup/";
    private const RewardedVideoPositionEnum VideoPosition = RewardedVideoPositionEnum.SpeedUp;
    private const float RefreshSeconds = 0.5f;

    // The upgrade that the lesson before this level teaches is reported to the statistics.
    private const int TaughtWorld = 1;
    private const int TaughtLevel = 8;

    private float sinceRefresh;

    /// <summary>
    /// Null while the facility is locked or there is no model. It is looked up at each use, so it
    /// follows curId.
    /// </summary>
    private HotelUpgradeItem? Item => Model?.GetUpgradeItemByID(curId);

    private static int Coins => HotelCoinModel.Instance.CoinNumber();

    private static int Diamonds => HotelDiamondModel.Instance.DiamondNumber();

    public void OnClickUpgrade()
    {
        // Goes on only for an unlocked facility below its last level with no upgrade running, so a
        // press during a delivery buys nothing.
        if (IsClosing || Item is not { IsMax: false, Lasttime: 0 } item || item.Config is not { } row)
            return;
        // The statistics know every press by this name, and one without enough coins twice.
        TellTaught(GameEventType.GameEventFteUpgradeFail);
        // Each press that gets here reports the present level; only a purchase adds a second
        // event, with the level after it. A refused press therefore leaves just the first.
        TellUpgrade(item.Level);
        // Coins are checked before diamonds, so a player short of both is told about the coins
        // only. Both checks return before anything is started.
        if (Coins < row.Coins)
        {
            ResourcesNotEnoughUIController.OpenWindow(row.Coins, row.Diamond);
            TellTaught(GameEventType.GameEventFteUpgradeFail);
            return;
        }
        if (Diamonds < row.Diamond)
        {
            HotelWindows.OfferDiamonds("upgrade");
            TellTaught(GameEventType.GameEventFteUpgradeUseDiamondFail);
            return;
        }
        Model?.StartUpgrade(curId);
        TellUpgrade(item.Level + 1);
        // No time left right after the start means there is nothing to wait for, so the upgrade
        // goes straight on to SpeedUp.
        if (item.SecondsLeft == 0)
            Model?.SpeedUp(curId);
        RefreshAll();
    }

    public void OnClickSpeedUp()
    {
        if (IsClosing || Item is not { SpeedUpPrice: > 0 })
            return;
        // Compared with false, a missing model gives null and offers no diamonds; only a refused
        // purchase does.
        if (Model?.BuySpeedUp(curId) == false)
            HotelWindows.OfferDiamonds("upgrade");
        RefreshAll(isNew: false);
    }

    public void OnClickRV()
    {
        if (IsClosing || Item is not { SecondsLeft: > 0 } || !AdLogicManager.Instance.ShouldShowRV(VideoPosition, withBI: true))
            return;
        // Kept now, because the player may choose another facility or close the window before the
        // video ends. The reward still goes to the facility it was watched for.
        var model = Model;
        var id = curId;
        AdLogicManager.Instance.TryShowRewardedVideo(VideoPosition, watched =>
        {
            if (watched)
                model?.AfterWatchVideo(id);
            // The next video may have to wait, also after one that was broken off.
            if (this)
                RefreshContent();
        });
    }

    protected override void Tick(float dt)
    {
        sinceRefresh += dt;
        if (sinceRefresh < RefreshSeconds)
            return;
        // Starting again from 0 drops the overshoot, but no error builds up, since the time shown
        // is read from SecondsLeft.
        sinceRefresh = 0;
        if (Item is { Lasttime: not 0 } item)
            ShowDelivery(item);
    }

    private void BindActions()
    {
        BindClick(Content + "UpgradeButton", OnClickUpgrade);
        BindClick(SpeedUpGroup + "SpeedUpButton", OnClickSpeedUp);
        AdRewardedVideoPlacementMonitor.Bind(BindClick(SpeedUpGroup + "AdsButton", OnClickRV).Node, VideoPosition);
    }

    private void ShowActions(HotelUpgradeConfig row, HotelUpgradeItem? item, bool isNew)
    {
        // Locked, at the last level, offered and running exclude one another, so one state shows
        // at a time. Running implies that the item is not null, which ShowDelivery relies on
        // below.
        var isOffered = item is { IsMax: false, Lasttime: 0 };
        var isRunning = item is { IsMax: false, Lasttime: not 0 };
        GetItem(Content + "LockText").Active = item is null;
        GetItem<Label>(Content + "LockText").Text = LocalizationManager.Say(
            "UI_common_unlock_level",
            HotelUtils.GetLevelCntByLevelId(row.UnlockLevelId)
        );
        GetItem(Content + "FiniShText").Active = item is { IsMax: true };
        BtnUpgrade.Active = isOffered;
        GetItem(Content + "DeliveryNote").Active = isOffered;
        GetItem(Content + "Delivering").Active = isRunning;
        GetItem(Content + "SpeedUpGroup").Active = isRunning;
        if (isRunning)
        {
            ShowDelivery(item!);
            // One answer drives both buttons, so exactly one of them shows while an upgrade runs.
            var hasVideo = AdLogicManager.Instance.ShouldShowRV(VideoPosition, withBI: isNew);
            GetItem(SpeedUpGroup + "AdsButton").Active = hasVideo;
            GetItem(SpeedUpGroup + "AdsDisableButton").Active = !hasVideo;
        }

        GetItem<Label>(Content + "DeliveryNote/TimeText").Text =
            row.DeliveryTime > 0
                ? HotelUtils.GetFormatTimeString((long)row.DeliveryTime)
                : Label.Translate("UI_upgrade_delivery_instant");
        GetItem<Image>(Content + "DeliveryNote/Icon").Show(row.DeliveryTime > 0 ? "icons/clock" : "icons/lightning");
        // A price of 0 hides its cell: 500 coins and 0 diamonds leave only the gold.
        GetItem(PriceGroup + "GoldCell").Active = row.Coins != 0;
        GetItem(PriceGroup + "DiamondCell").Active = row.Diamond != 0;
        GetItem<Image>(PriceGroup + "GoldCell/CoinsImage").Sprite = HotelUtils.GetCurCoinSprite();
        ShowPrice(PriceGroup + "GoldCell/CoinsValue", row.Coins, Coins);
        ShowPrice(PriceGroup + "DiamondCell/DiamondValue", row.Diamond, Diamonds);
    }

    private void ShowDelivery(HotelUpgradeItem item)
    {
        // The bar fills as the time runs out: with 50 of 200 seconds left it stands at 1 - 50 /
        // 200 = 0.75. The lower bound of 1 prevents a division by zero when there is no delivery
        // time.
        GetItem<Slider>(Content + "Delivering/TimeText/Progressbar")
            .SetSilently(1 - item.SecondsLeft / Math.Max(item.Config?.DeliveryTime ?? 0, 1));
        GetItem<Label>(Content + "Delivering/TimeText").Text = HotelUtils.GetFormatTimeString((long)item.SecondsLeft);
        ShowPrice(SpeedUpGroup + "SpeedUpButton/DiamondValue", item.SpeedUpPrice, Diamonds);
        var saved = UserGroupModel.Instance.HotelAdCfg.AdDeliveryTime;
        // If a video saves 600 seconds and 900 are left, the label names 600 / 60 = 10 minutes.
        // With 600 or fewer left, it says that the video covers all of the wait.
        var gain =
            item.SecondsLeft > saved
                ? LocalizationManager.Say("UI_upgrade_video", saved / 60)
                : Label.Translate("UI_upgrade_video_all");
        GetItem<Label>(SpeedUpGroup + "AdsButton/Label").Text = gain;
        GetItem<Label>(SpeedUpGroup + "AdsDisableButton/Label").Text = gain;
    }

    private void ShowPrice(string path, int price, int owned) =>
        PriceLabel.Show(GetItem<Label>(path), $"{price}", owned >= price);

    private void TellUpgrade(int level) =>
        HotelBI.Instance.SendGameEvent(GameEventType.GameEventUpgrade, $"{curId}", $"{ClientMgr.Instance.CurMapId}", $"{level}");

    /// <summary>
    /// Does nothing outside the taught level, so callers need no check of their own.
    /// </summary>
    private static void TellTaught(GameEventType step)
    {
        if (ClientMgr.Instance is { CurWorldId: TaughtWorld, CurLevel: TaughtLevel })
            HotelBI.Instance.SendGameEvent(step);
    }
}
