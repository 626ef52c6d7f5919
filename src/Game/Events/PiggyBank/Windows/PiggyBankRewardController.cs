using Engine;
using Engine.UI;
using Game.Common;
using Game.Frame;
using Game.Store;
using Game.UI;
using Game.Wallet;

namespace Game.Events.PiggyBank;

/// <summary>The hammer breaks the bank. The coins are granted already; the button only flies them to their counter.</summary>
public sealed partial class PiggyBankRewardController : UIWindow
{
    public const string Path = "PiggyBank/PiggyBankReward";

    private int GemNum;

    // Given only from the shelf Offered.
    private Action? Callback;

    public override bool OnBackKey()
    {
        Take();
        return true;
    }

    protected override void PrivateAwake()
    {
        PiggyBankActivityModel.InsWarningUi?.CloseWindowUI();
        PiggyBankActivityModel.InsWindowUi?.CloseWindowWithinUIMgr();
        BindClick("PiggyBankReward/RewardButton", Take, sound: "");
    }

    protected override void OnOpenWindow(object[] objs)
    {
        if (!Read(objs, out int coins))
        {
            CloseWindowWithinUIMgr();
            return;
        }
        CommonUtils.TweenOpen(GetItem("PiggyBankReward"));
        var count = GetItem<Label>("PiggyBankReward/NumText");
        // A second bank may be paid for while the window is open.
        GemNum += coins;
        count.Text = $"{GemNum}";
        CommonUtils.CentrePair(GetItem("PiggyBankReward/DiamondImage"), count);
        UIManager
            .Instance.GetOpenedWindowByPath<UICurrencyGroupController>(UINameConst.UICurrencyGroup)
            ?.Bar.ShowEarlier(TopCurrencyType.Coin, Math.Max(UserData.Instance.GetRes(ResourceId.Gold) - GemNum, 0));
        // With the blows of the hammer, as its clip shows them.
        AudioManager.Instance.PlaySound("sfx_piggybank_smash");
        SolitaireBIManager.Instance.SendGameEvent("GameEventFteGuide15");
    }

    protected override void OnCloseWindow(bool destroy)
    {
        if (GemNum > 0)
            EffectManager.Instance.FlyRewards(
                ResourceId.Gold,
                GemNum,
                GetItem("PiggyBankReward/DiamondImage").CanvasPosition,
                static () =>
                {
                    CardPlayerModle.Instance.ShowCoins();
                    // In spite of its name, this message tells the hotel's diamonds.
                    if (!UIManager.Instance.GetOpenedWindowByPath<UICurrencyGroupController>(UINameConst.UICurrencyGroup))
                        EventDispatcher.Queue(EventEnum.COIN_CHANGED, UserData.Instance.GetRes(ResourceId.Diamond), 0);
                },
                time: 1.2f
            );
        GemNum = 0;
        Once.Run(ref Callback);
    }

    private void Take()
    {
        CloseWindowWithinUIMgr();
        StoreModel.Instance.CheckVerifyUnfulfilledPayments();
        EventDispatcher.Queue(EventEnum.HOTEL_PIGGYBANK_ADD);
    }
}
