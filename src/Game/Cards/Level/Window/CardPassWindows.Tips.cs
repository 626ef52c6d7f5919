using Engine;
using Engine.UI;
using Game.Cards.Rules;
using Game.Common;
using Game.Frame;
using Game.UI;
using Game.Wallet;

namespace Game.Cards.Level;

// The small windows of the level: pause, leaving, bomb, win. One at a time, over a shade.
public sealed partial class CardPassWindows
{
    private const string ClickSound = "Solitaire_Click01";
    private const string CloseSound = "Solitaire_Click02";
    private const string MenuClose = "MenuTip/Root/BGGroup/CloseButton";

    // Whether the question about leaving came from the pause menu.
    private bool isAskedByMenu;

    private void AwakeTips()
    {
        BindTip(MenuClose, CloseMenu, CloseSound);
        // A tap beside the pause menu closes it; the other windows need an answer.
        BindCover("MenuTip/MaskImg", CloseMenu, CloseSound, tips.Node);
        BindTip("MenuTip/Root/SetBtn", () =>
        {
            CloseTips();
            UIManager.Instance.OpenWindow(UINameConst.Settings);
            SolitaireBIManager.Instance.SendGameEvent("GameEventBtnClick", extras: ("btn_name", "setting_btn"));
        });
        BindTip("MenuTip/Root/ShopBtn", () =>
        {
            CloseTips();
            purse.OpenShop();
        });
        BindTip("MenuTip/Root/ExitBtn", () => AskToLeave(byMenu: true), sound: "");
        BindTip("PassExitTip/Root/CloseButton", GiveUp, CloseSound);
        BindTip("PassExitTip/Root/ButtonGroup/ContinueButton", CloseTips);
        BindTip("PassExitTip/Root/ButtonGroup/RewardButton", GiveUp, CloseSound);
        BindTip("LoseSettleTip/Root/ButtonGroup/RetryButton", RetryLost);
        BindTip("LoseSettleTip/Root/ButtonGroup/ContinueButton", LeaveLost);
        BindTip("LoseSettleTip/Root/CloseButton", LeaveLost);
        BindTip("WinSettleTip/Root/ButtonGroup/ContinueButton", LeaveWon);
        BindTip("WinSettleTip/Root/ButtonGroup/ReplayButton", ReplayWon);
    }

    private void LeaveWon() =>
        tips.FadeOut(LevelFeel.ResultLeaves, () => Leave(CardPassExitType.Success, EventEnum.CardPass_WinSettleNextPass));

    private void ReplayWon() => Leave(CardPassExitType.Success, EventEnum.CardPass_WinSettleReplay);

    private void RetryLost() => Lose(EventEnum.CardPass_LoseSettleRetry, again: true);

    private void LeaveLost()
    {
        LevelReport.SayButton("GameEventBtnClickBack", BombPlace);
        Lose(EventEnum.CardPass_LoseSettleToMap, again: false);
    }

    private void BindTip(string path, Action action, string sound = ClickSound) => BindClick(path, action, sound, tips.Node);

    private void CloseTips() => tips.Close();

    private void CloseMenu() => tips.FadeOut(LevelFeel.MenuLeaves);

    /// <summary>
    /// Asks whether to leave. Offers come first: the pack of the store, after which the player stays if she buys it, and with an
    /// empty hand three more cards for a video.
    /// </summary>
    private void AskToLeave(bool byMenu)
    {
        isAskedByMenu = byMenu;
        CloseTips();
        var isOffered = CardPassCtrl.Instance.FailPack(bought =>
        {
            if (!bought && mIsOpen && !isLeaving)
                Ask();
        });
        if (!isOffered)
            Ask();

        void Ask()
        {
            AudioManager.Instance.PlaySound(ClickSound);
            if (level.Stock.Count == 0 && level.IsRunning && OffersHand)
            {
                tips.Show(ShowTipsUIType.CardFaildTip);
                SolitaireBIManager.Instance.SendGameEvent("GameEventPopShowAdd3");
            }
            else
            {
                lossTip.ShowLeaving();
            }
        }
    }

    // Whether the back key asks to leave: once the player knows the menu. The level's end wants a tap for an answer.
    private bool MayAskToLeave =>
        !isLeaving
        && !Guides.IsRunning
        && level.IsUnderWay
        && CardPassModle.Instance.IsReached(level.Settings.MenuGameInOpen)
        && tips.Shown switch
        {
            ShowTipsUIType.CloseAll => true,
            ShowTipsUIType.CardFaildTip => !isAskedByMenu,
            _ => false,
        };

    // What the back key closes, because the player then simply plays on: the question about leaving, and what the menu asks before it.
    private bool IsAskedToLeave =>
        tips.Shown == ShowTipsUIType.PassExitTip || (tips.Shown == ShowTipsUIType.CardFaildTip && isAskedByMenu);

    public override bool OnBackKey()
    {
        if (tips.Shown == ShowTipsUIType.MenuTip)
        {
            GetItem<Button>(MenuClose, tips.Node).Tap();
        }
        else if (MayAskToLeave)
        {
            lossTip.ShowLeaving();
        }
        else if (IsAskedToLeave)
        {
            AudioManager.Instance.PlaySound(ClickSound);
            CloseTips();
        }
        return true;
    }
}
