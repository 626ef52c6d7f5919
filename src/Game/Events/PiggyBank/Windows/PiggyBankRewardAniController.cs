/*
 * Shows the coins of a win for a moment, then shrinks towards the bank's button on the home bar.
 * OnOpenWindow fills in the amount and starts Show, which times the stay and the leaving, while
 * Tick closes the window early once something covers it or the home bar is out.
 */
using System.Collections;
using Engine;
using Engine.Animation;
using Engine.UI;
using Game.Common;
using Game.Frame;
using Game.Homecoming;
using Game.UI;
using Game.Wallet;

namespace Game.Events.PiggyBank;

/// <summary>
/// After a win: the coins that went into the bank. It takes no tap, and disappears when the player opens something.
/// </summary>
public sealed class PiggyBankRewardAniController : UIWindow
{
    public const string Path = "PiggyBank/PiggyBankRewardAni";

    private const float Seconds = 3.6f;
    private const float Leaving = 0.5f;

    public override bool OnBackKey()
    {
        CloseWindowWithinUIMgr();
        return true;
    }

    protected override void PrivateAwake() => PopsIn = false;

    protected override void OnOpenWindow(object[] objs)
    {
        CommonUtils.TweenOpen(Node);
        var bank = PiggyBankActivityModel.Instance;
        GetItem<Label>("NumText").Text = $"+{Optional<int>(objs, 0)}";
        GetItem<Image>("Pig").Show(bank.GetIsFull() ? "piggy/full" : "piggy/half");
        SolitaireBIManager.Instance.SendGameEvent("GameEventPopShowPiggyBank");
        EventDispatcher.Queue(EventEnum.HOTEL_PIGGYBANK_ADD);
        StartRoutine(Show());
    }

    protected override void Tick(float dt)
    {
        // An empty stack does not count as covered; only another window on top does.
        var isCovered = UIManager.Instance.Stack is [.., var top] && top != this;
        if (isCovered || HomeBar.Instance is { IsOut: true })
            CloseWindowWithinUIMgr();
    }

    private IEnumerator Show()
    {
        yield return null;
        AudioManager.Instance.PlaySound("sfx_ui_pigbank_getdiamond");
        // The stay is 3.6 - 0.5 = 3.1 seconds, so that with the leaving it comes to 3.6.
        yield return Wait.Seconds(Seconds - Leaving);
        // The flight is not waited for and runs beside the shrinking, which takes equally long.
        // Without a button the window shrinks where it is.
        if (HomeBar.Instance?.GetButton(HomeBar.ButtonType.PiggyBank) is { } button)
            Node.WorldTo(button.WorldPosition, Leaving).SetEase(Ease.InBack);
        yield return Node.ScaleTo(0.2f, Leaving).SetEase(Ease.InBack);
        CloseWindowWithinUIMgr();
    }
}
