using Engine;
using Engine.UI;
using Game.App;
using Game.Cards.Wallet;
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

    protected override void PrivateAwake()
    {
        BindClick("Root/BGGroup/CloseButton", () => Close(), "Solitaire_Click01");
        BindClick("MaskImg", () => Close(), "Solitaire_Click01");
        BindClick("Root/ButtonGroup/RewardButton", OnRewardBtn, "Solitaire_Click01");
    }

    protected override void OnOpenWindow(object[] objs)
    {
        coins = HavrestMgr.GetHavrestCoin();
        GetItem<Label>("Root/MiddleGroup/Coin/RewardsText").Text = $"{coins:N0}";
    }

    // The coins are the player's at once; those that fly only show it.
    private void OnRewardBtn()
    {
        if (isClaimed) return;
        isClaimed = true;
        CardPlayerModle.Instance.AddPlayerCoin(coins, new ItemChangeReasonArgs(ItemChangeReason.Harvest, "0"));
        HavrestMgr.Instance.SetNextGrowUpTime();
        EventDispatcher.Instance.DispatchEventImmediately(new BaseEvent(EventEnum.CardPass_HavrestRewardNotice, false));
        CardPlayerModle.NoticeTask(CardTaskTargetType.GetHarvestTotalCount, 1);
        EffectManager.Instance.FlyRewards(ResourceId.Gold, coins, GetItem("Root/MiddleGroup/Coin").CanvasPosition,
            static () => CommonEvent.DispatchEvent(EventEnum.CHANGE_GOLD));
        Close();
    }
}
