using Engine;
using Engine.Animation;
using Game.Common;
using Game.Frame;
using Game.UI;

namespace Game.Rooms;

/// <summary>The chest of a finished room opens on what the player has been paid already.</summary>
[WindowPath(Path)]
public sealed class UIRoomChestController : UIWindow
{
    public const string Path = "Home/UIRoomChest";

    // The coins land and are counted.
    private const float CountSeconds = 1.7f;

    private List<string> rewards = [];
    private Action? then;

    public override bool IsLocked => true;

    /// <summary>
    /// Calls back when all is counted. One that is swept away with its room does not: the next way home goes on from there.
    /// </summary>
    public static void Show(List<string> rewards, Action? then)
    {
        // As a pop-up it covers the coins, too, whose plus sign would lead away.
        if (UIManager.Instance.OpenWindow<UIRoomChestController>(UIWindowType.PopupTip) is { } window)
        {
            window.rewards = rewards;
            window.then = then;
        }
        else
            then?.Invoke();
    }

    protected override void PrivateAwake() => isPlayDefaultOpenAudio = PopsIn = false;

    protected override void OnOpenWindow(object[] objs) => AudioManager.Instance.PlaySound("sfx_ui_Common_Open_Box");

    // The clip calls it.
    [ClipCall]
    private void OnOpened()
    {
        if (rewards.Count == 0)
            return;
        CommonRewardCtrl.Instance.OpenReward(rewards, "UI_LackOfStars_reward", () =>
        {
            if (this)
                Count();
        });
        CurrencyUtils.Show(TopCurrencyType.Coin);
        var coins = Reward.Parse(rewards).Where(static each => each.Item.Id == ResourceId.Gold).Sum(static each => each.Count);
        CurrencyUtils.InsUi.Bar.ShowEarlier(TopCurrencyType.Coin, UserData.Instance.GetRes(ResourceId.Gold) - coins);
    }

    private void Count()
    {
        GetItem("Shade").FadeTo(0, 0.25f);
        StartRoutine(CommonUtils.DelayWork(CountSeconds, () => Close(then)));
    }
}
