using Engine;
using Engine.Animation;
using Game.Common;
using Game.Frame;
using Game.Homecoming;
using Game.UI;

namespace Game.Rooms;

/// <summary>The chest of a finished room. It shows rewards that are granted already.</summary>
[WindowPath(Path)]
public sealed class UIRoomChestController : UIWindow
{
    public const string Path = "Home/UIRoomChest";

    // Until the coins have landed and are counted.
    private const float CountSeconds = 1.7f;

    private List<string> rewards = [];
    private Action? then;

    public override bool IsLocked => true;

    /// <summary>
    /// Shows the rewards, if there are any, and calls back when all is counted. If the window is closed with its room, the
    /// callback does not come: the next return home goes on from there.
    /// </summary>
    public static void Show(List<string> rewards, Action? then)
    {
        // A pop-up also covers the counter of coins, whose plus sign would open the store.
        if (rewards.Count > 0 && UIManager.Instance.OpenWindow<UIRoomChestController>(UIWindowType.PopupTip) is { } window)
        {
            window.rewards = rewards;
            window.then = then;
        }
        else
            then?.Invoke();
    }

    protected override void PrivateAwake() => SkipCommonEffects();

    protected override void OnOpenWindow(object[] objs)
    {
        AudioManager.Instance.PlaySound("sfx_ui_Common_Open_Box");
        // The rewards that follow silence the music too. It comes back once, behind them.
        AudioManager.Instance.SetMusicEnable(false);
    }

    protected override void OnCloseWindow(bool destroy) => AudioManager.Instance.SetMusicEnable(true);

    // Called by the clip.
    [ClipCall]
    private void OnOpened()
    {
        CommonRewardCtrl.Instance.OpenReward(rewards, "UI_LackOfStars_reward", () =>
        {
            if (this)
                Count();
        });
        CurrencyUtils.Show(TopCurrencyType.Coin);
        HomeBar.Instance?.BringPlayButton();
        var coins = Reward.Parse(rewards).Where(static each => each.Item.Id == ResourceId.Gold).Sum(static each => each.Count);
        CurrencyUtils.InsUi.Bar.ShowEarlier(TopCurrencyType.Coin, UserData.Instance.GetRes(ResourceId.Gold) - coins);
    }

    private void Count()
    {
        GetItem("Shade").FadeTo(0, 0.25f);
        StartRoutine(CommonUtils.DelayWork(CountSeconds, () => Close(then)));
    }
}
