/*
 * Shows the level's small windows and binds their buttons. ShowTip is the one switch: it opens the
 * named child of TipsUI and hides its siblings, or closes them all on null, and keeps openTip in
 * step for the code that asks what is open. Leaving runs from AskToLeave, past an offer of more
 * cards if there is one, to ConfirmLeaving and GiveUp.
 */
using Engine;
using Engine.Animation;
using Engine.UI;
using Game.Ads;
using Game.Cards.Rules;
using Game.Common;
using Game.UI;

namespace Game.Cards.Level;

// The little windows of the level: pause, end?, bomb, win. One at a time, over a shade.
public sealed partial class CardPassWindows
{
    private GameObject TipsUI = null!;
    private GameObject? openTip;

    private void AwakeTips()
    {
        TipsUI = GetItem("TipsUI");
        BindTip("MenuTip/Root/CloseButton", () => ShowTip(null));
        BindTip("MenuTip/Root/ContinueButton", () => ShowTip(null));
        BindTip("MenuTip/Root/SetBtn", () =>
        {
            ShowTip(null);
            UIManager.Instance.OpenWindow(UINameConst.Settings);
        });
        BindTip("MenuTip/Root/ExitBtn", AskToLeave);
        BindTip("PassExitTip/Root/CloseButton", () => ShowTip(null));
        BindTip("PassExitTip/Root/ContinueButton", () => ShowTip(null));
        BindTip("PassExitTip/Root/ExitBtn", GiveUp);
        BindTip("LoseSettleTip/Root/RetryButton", () => Leave(again: true));
        BindTip("LoseSettleTip/Root/ExitBtn", () => Leave());
        BindTip("WinSettleTip/Root/ContinueButton", () => Leave());
    }

    private void BindTip(string path, Action action) => BindClick(path, action, parent: TipsUI);

    private void ShowTip(string? name)
    {
        openTip = null;
        // This hides the shade as well, since it is a sibling of the tips; that is why it is
        // switched on again below.
        foreach (var tip in TipsUI.Children) tip.Active = tip.Name == name;
        TipsUI.Active = name is not null;
        if (name is null) return;
        openTip = TipsUI.Find(name);
        var shade = TipsUI.Find("MaskImg")!;
        shade.Active = true;
        var group = shade.GetOrAdd<Group>();
        group.Alpha = 0;
        shade.FadeTo(1, 0.18f);
        if (openTip?.TryFind("Root") is { } root) CommonUtils.TweenOpen(root);
        AudioManager.Instance.PlaySound("sfx_ui_Common_OpenWindow");
    }

    /// <summary>Who runs out of cards is offered three more first, if there is a video for them.</summary>
    private void AskToLeave()
    {
        if (level.Stock.Count == 0 && level.State is LevelState.Playing or LevelState.OutOfCards && Offers(RewardedVideoPositionEnum.GameEndAddHand)) ShowTip("CardFaildTip");
        else ConfirmLeaving();
    }

    private void ConfirmLeaving()
    {
        // The amounts are filled in first, so that the tip does not open with old ones.
        FillLoss(TipsUI.Find("PassExitTip")!);
        ShowTip("PassExitTip");
    }

    private void FillLoss(GameObject tip)
    {
        var counters = level.Counters;
        tip.Find<Label>("Root/CoinsList/Amount")!.Text = $"{counters.GoldCount:N0}";
        tip.Find<Label>("Root/DecorationList/Amount")!.Text = Number(counters.DecorationCount);
    }

    /// <summary>The back key closes what is open, or asks whether to leave.</summary>
    public override bool OnBackKey()
    {
        // The key counts as handled even when nothing happens: a won or exploded level is left
        // through the buttons of its own tip.
        if (isLeaving || level.State is LevelState.Won or LevelState.Exploded) return true;
        if (openTip is not null) ShowTip(null);
        else AskToLeave();
        return true;
    }
}
