using Engine;
using Engine.Animation;
using Engine.UI;
using Game.Ads;
using Game.Cards.Map;
using Game.Cards.Rules;
using Game.Cards.Wallet;
using Game.Common;
using Game.Frame;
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
        BindTip("MenuTip/Root/Back/CloseButton", () => ShowTip(null));
        BindTip("MenuTip/Root/ContinueButton", () => ShowTip(null));
        // Beside the pause menu a tap closes it; the other tips want an answer.
        BindTip("MaskImg", () => { if (openTip?.Name == "MenuTip") ShowTip(null); });
        BindTip("MenuTip/Root/SetBtn", () =>
        {
            ShowTip(null);
            UIManager.Instance.OpenWindow(UINameConst.Settings);
            SolitaireBIManager.Instance.SendGameEvent("GameEventBtnClick", extras: ("btn_name", "setting_btn"));
        });
        BindTip("MenuTip/Root/ShopBtn", () =>
        {
            ShowTip(null);
            ShowShop();
        });
        BindTip("MenuTip/Root/ExitBtn", AskToLeave);
        BindTip("PassExitTip/Root/CloseButton", GiveUp);
        BindTip("PassExitTip/Root/ContinueButton", () => ShowTip(null));
        BindTip("PassExitTip/Root/ExitBtn", GiveUp);
        BindTip("LoseSettleTip/Root/Buttons/RetryButton", () => Lose(EventEnum.CardPass_LoseSettleRetry, again: true));
        BindTip("LoseSettleTip/Root/Buttons/ExitBtn", () =>
        {
            ReportButton("GameEventBtnClickBack", BombPlace);
            Lose(EventEnum.CardPass_LoseSettleToMap, again: false);
        });
        BindTip("WinSettleTip/Root/Buttons/ContinueButton", () => Leave(EventEnum.CardPass_WinSettleNextPass));
        BindTip("WinSettleTip/Root/Buttons/ReplayButton", () => Leave(EventEnum.CardPass_WinSettleReplay, again: true));
    }

    private void BindTip(string path, Action action) => BindClick(path, action, parent: TipsUI);

    private void ShowTip(string? name, string sound = "sfx_ui_Common_OpenWindow")
    {
        openTip = null;
        foreach (var tip in TipsUI.Children) tip.Active = tip.Name == name;
        TipsUI.Active = name is not null;
        if (name is null) return;
        openTip = TipsUI.Find(name);
        // Most of them lead out of the level.
        CommonCutSceneCtrl.Instance.Prepare();
        var shade = TipsUI.Find("MaskImg")!;
        shade.Active = true;
        var group = shade.GetOrAdd<Group>();
        group.Alpha = 0;
        shade.FadeTo(1, 0.18f);
        if (openTip?.TryFind("Root") is { } root) CommonUtils.TweenOpen(root);
        AudioManager.Instance.PlaySound(sound);
    }

    /// <summary>Asks whether to leave. First comes what the store has to offer, then for an empty hand three more cards, if there is a video for them.</summary>
    private void AskToLeave()
    {
        ShowTip(null);
        if (!CardPassCtrl.Instance.FailPack(bought => { if (!bought && mIsOpen && !isLeaving) Ask(); })) Ask();

        void Ask()
        {
            if (level.Stock.Count == 0 && level.State is LevelState.Playing or LevelState.OutOfCards && OffersHand)
            {
                ShowTip("CardFaildTip");
                SolitaireBIManager.Instance.SendGameEvent("GameEventPopShowAdd3");
            }
            else
            {
                ConfirmLeaving();
            }
        }
    }

    private void ConfirmLeaving()
    {
        ShowTip("PassExitTip");
        FillLoss(openTip!);
    }

    private void FillLoss(GameObject tip)
    {
        tip.Find<Label>("Root/DownContent")!.Key = entry.Map == MapType.MapNormal ? "UI_inside_level_lose" : "UI_inside_branchlevel_lose";
        FillWinnings(tip.Find("Root/Winnings")!);
    }

    private void FillWinnings(GameObject row)
    {
        var counters = level.Counters;
        row.Find<Label>("CoinsList/Amount")!.Text = $"{counters.GoldCount:N0}";
        row.Find<Label>("DecorationList/Amount")!.Text = $"x{counters.DecorationCount}";
        ShowEvent("CookList", counters.CookingCount);
        ShowEvent("SlotList", counters.DollarCount);

        void ShowEvent(string name, int count)
        {
            var slot = row.Find(name)!;
            slot.Active = count > 0;
            slot.Find<Label>("Amount")!.Text = $"x{count}";
        }
    }

    /// <summary>The back key asks whether to leave, once the player knows the menu. A question that is open stays.</summary>
    public override bool OnBackKey()
    {
        if (!isLeaving && !Guides.IsRunning && level.State is LevelState.Playing or LevelState.OutOfCards && openTip?.Name is null or "MenuTip"
            && CardPassMapUtils.Instance.CheckIsReachPassId(level.Settings.MenuGameInOpen))
            ConfirmLeaving();
        return true;
    }
}
