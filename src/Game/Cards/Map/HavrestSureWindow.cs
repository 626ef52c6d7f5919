using Engine;
using Engine.UI;
using Game.App;
using Game.Cards.Level;
using Game.Cards.Wallet;
using Game.Config;
using Game.UI;
using static Game.Cards.Wallet.SolitaireBIManager;

namespace Game.Cards.Map;

/// <summary>Hands out what the hotel has earned. As long as there is no store, whoever lacks coins is sent here too.</summary>
[WindowPath(Path)]
[WindowPath(UINameConst.ShopUI)]
public sealed class HavrestSureWindow : UIWindow
{
    public const string Path = "CardPassMapUI/TipPrefabs/HavrestUI";

    private int coins;
    private bool isClaimed;

    // Nobody is ever stuck: whoever cannot pay for the next level need not wait.
    private static bool IsReady => HavrestMgr.Instance.GetHarvestCD() <= 0
        || CardPassMapUtils.Instance.GetMapNormalMaxLevelIdPassData() is { } next && !CardPassCtrl.IsCoinEnough(next, 1);

    protected override void PrivateAwake()
    {
        BindClick("Root/BGGroup/CloseButton", OnCloseBtn, "Solitaire_Click01");
        BindClick("MaskImg", OnCloseBtn, "Solitaire_Click01");
        BindClick("Root/ButtonGroup/RewardButton", OnRewardBtn, "Solitaire_Click01");
    }

    protected override void OnOpenWindow(object[] objs)
    {
        SolitaireBIManager.Instance.SendGameEvent("GameEventPopShowHarvest");
        coins = HavrestMgr.GetHavrestCoin();
        GetItem<Label>("Root/MiddleGroup/Coin/RewardsText").Text = $"{coins:N0}";
        var isReady = IsReady;
        GetItem<Image>("Root/MiddleGroup/Hammock").Show(isReady ? "harvest/hammock-ripe" : "harvest/hammock-grown");
        GetItem<Button>("Root/ButtonGroup/RewardButton").Interactable = isReady;
        if (!isReady) GetItem<Label>("Root/MiddleGroup/Desc").Text = LocalizationManager.Instance.GetLocalizedStringWithFormat(
            "UI_harvest_wait", CommonUtils.FormatLongToTimeStr(HavrestMgr.Instance.GetHarvestCD()));
    }

    protected override void OnCloseWindow(bool destroy)
    {
        if (WindowName == UINameConst.ShopUI) CommonEvent.DispatchEvent(EventEnum.OnCloseShopController);
    }

    private void OnCloseBtn()
    {
        SolitaireBIManager.Instance.SendGameEvent("GameEventBtnClickBack", "harvest_pop", ("source", "harvest_pop"));
        Close();
    }

    // The coins are the player's at once; those that fly only show it.
    private void OnRewardBtn()
    {
        if (isClaimed || !IsReady) return;
        isClaimed = true;
        SolitaireBIManager.Instance.SendGameEvent("GameEventBtnClickClaim", "harvest_pop", ("source", "harvest_pop"));
        CardPlayerModle.Instance.AddPlayerCoin(coins, new ItemChangeReasonArgs(ItemChangeReason.Harvest, "0"));
        HavrestMgr.Instance.SetNextGrowUpTime();
        EventDispatcher.Instance.DispatchEventImmediately(new BaseEvent(EventEnum.CardPass_HavrestRewardNotice, false));
        CardPlayerModle.NoticeTask(CardTaskTargetType.GetHarvestTotalCount, 1);
        EffectManager.Instance.FlyRewards(ResourceId.Gold, coins, GetItem("Root/MiddleGroup/Coin").CanvasPosition,
            static () => CommonEvent.DispatchEvent(EventEnum.CHANGE_GOLD));
        Close();
    }
}
