using Engine.Animation;
using Engine.UI;
using Game.Ads;
using Game.Cards.Level;
using Game.Cards.Rules;
using Game.Cards.Wallet;
using Game.Config;
using Game.Config.AdGroups;
using Game.Frame;
using Game.UI;
using static Game.Cards.Wallet.SolitaireBIManager;

namespace Game.Cards.Map;

/// <summary>Hands out what the hotel has earned. As long as there is no store, whoever lacks coins is sent here too.</summary>
[WindowPath(Path)]
[WindowPath(UINameConst.ShopUI)]
public sealed class HavrestSureWindow : UIWindow
{
    public const string Path = "CardPassMapUI/TipPrefabs/HavrestUI";

    // Whoever can watch a video sees that first.
    private const float PlainButtonAfter = 2;

    private int coins;
    private bool isClaimed;
    private float untilTick;
    private VideoRequest videos = null!;

    // Nobody is ever stuck: whoever cannot pay for the next level need not wait.
    private static bool IsReady => HavrestMgr.Instance.GetHarvestCD() <= 0
        || CardPassMapUtils.Instance.GetMapNormalMaxLevelIdPassData() is { } next && !CardPassCtrl.IsCoinEnough(next, 1);

    private static AdReward? Offer => AdLogicManager.Instance.ShouldShowRV(RewardedVideoPositionEnum.CardPassMapHavrest)
        ? UserGroupModel.Instance.GetAdRewardConfig(RewardedVideoPositionEnum.CardPassMapHavrest) : null;

    protected override void PrivateAwake()
    {
        videos = new VideoRequest(Node);
        BindClick("Root/BGGroup/CloseButton", OnCloseBtn, "Solitaire_Click01");
        BindClick("MaskImg", OnCloseBtn, "Solitaire_Click01");
        BindClick("Root/ButtonGroup/RewardButton", OnRewardBtn, "Solitaire_Click01");
        BindClick("Root/ButtonGroup/DoubleButton", OnDoubleBtn, "Solitaire_Click01");
    }

    protected override void OnOpenWindow(object[] objs)
    {
        SolitaireBIManager.Instance.SendGameEvent("GameEventPopShowHarvest");
        coins = HavrestMgr.GetHavrestCoin();
        GetItem<Label>("Root/MiddleGroup/Coin/RewardsText").Text = $"{coins:N0}";
        Refresh();
    }

    // The wait counts down, and the harvest may ripen while somebody looks.
    protected override void Tick(float dt)
    {
        if ((untilTick -= dt) <= 0) Refresh();
    }

    private void Refresh()
    {
        var isReady = IsReady;
        untilTick = isReady ? float.PositiveInfinity : 1;
        GetItem<Image>("Root/MiddleGroup/Hammock").Show(isReady ? "harvest/hammock-ripe" : "harvest/hammock-grown");
        GetItem<Button>("Root/ButtonGroup/RewardButton").Interactable = isReady;
        ShowOffer(isReady ? Offer : null);
        var text = GetItem<Label>("Root/MiddleGroup/Desc");
        if (isReady) text.Key = "UI_harvest_desc";
        else text.Text = LocalizationManager.Instance.GetLocalizedStringWithFormat(
            "UI_harvest_wait", CommonUtils.FormatLongToTimeStr(HavrestMgr.Instance.GetHarvestCD()));
    }

    protected override void OnCloseWindow(bool destroy)
    {
        if (WindowName == UINameConst.ShopUI) CommonEvent.DispatchEvent(EventEnum.OnCloseShopController);
    }

    private void ShowOffer(AdReward? offer)
    {
        GetItem("Root/ButtonGroup/DoubleButton").Active = offer is not null;
        if (offer is null) return;
        GetItem<Label>("Root/ButtonGroup/DoubleButton/Tag/Content").Text = $"+{Bonus(offer):N0}";
        var plain = GetItem("Root/ButtonGroup/RewardButton");
        plain.Active = false;
        Tweens.Delay(PlainButtonAfter, () => plain.Active = true, plain);
    }

    private int Bonus(AdReward offer) => CardUtil.GetHarvestAdRewardGold(coins, offer.PlayCount, offer.RewardPro);

    private void OnCloseBtn()
    {
        SolitaireBIManager.Instance.SendGameEvent("GameEventBtnClickBack", "harvest_pop", ("source", "harvest_pop"));
        Close();
    }

    private void OnRewardBtn()
    {
        if (isClaimed || videos.IsAsked || !IsReady) return;
        SolitaireBIManager.Instance.SendGameEvent("GameEventBtnClickClaim", "harvest_pop", ("source", "harvest_pop"));
        Claim(withVideo: false);
    }

    private void OnDoubleBtn()
    {
        if (isClaimed || Offer is not { } offer) return;
        SolitaireBIManager.Instance.SendGameEvent("GameEventBtnClickAd", "harvest_pop", ("source", "harvest_pop"));
        videos.Watch(RewardedVideoPositionEnum.CardPassMapHavrest, () =>
        {
            VideoRequest.TellWatched(RewardedVideoPositionEnum.CardPassMapHavrest);
            if (isClaimed) return;
            coins += Bonus(offer);
            Claim(withVideo: true);
        });
    }

    // The coins are the player's at once; those that fly only show it.
    private void Claim(bool withVideo)
    {
        isClaimed = true;
        var video = withVideo ? "1" : "0";
        CardPlayerModle.Instance.AddPlayerCoin(coins, new ItemChangeReasonArgs(ItemChangeReason.Harvest, video) { extras = { ["is_ad"] = video } });
        HavrestMgr.Instance.SetNextGrowUpTime();
        EventDispatcher.Instance.DispatchEventImmediately(new BaseEvent(EventEnum.CardPass_HavrestRewardNotice, withVideo));
        CardPlayerModle.NoticeTask(CardTaskTargetType.GetHarvestTotalCount, 1);
        EffectManager.Instance.FlyRewards(ResourceId.Gold, coins, GetItem("Root/MiddleGroup/Coin").CanvasPosition,
            static () => CommonEvent.DispatchEvent(EventEnum.CHANGE_GOLD));
        Close();
    }
}
