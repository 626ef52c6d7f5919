/*
 * Turns taps on the season's map into claims, windows and the way home. Handlers that claim ask
 * IsBusy first, let the model pay, and only then show the reward; the panel is redrawn once the
 * player has confirmed. Handlers that just open a window take the tap through TakeTap, which also
 * locks further taps for a while. Finished tasks are paid without a tap by a routine that ends by
 * sending the vessel on its way.
 */
using System.Collections;
using Engine;
using Engine.Animation;
using Engine.UI;
using Game.Cards.Level;
using Game.Common;
using Game.Config;
using Game.Config.Season;
using Game.Frame;
using Game.Guide;
using Game.UI;
using Game.Wallet;

namespace Game.Events.Season;

// Handles the player's taps, and pays the finished tasks when she arrives.
public sealed partial class SeasonMapWindow
{
    private const string ClaimSound = "Solitaire_Click01";
    private const float CurtainSeconds = 1;
    private const float BeforeTasks = 2;
    private const float TicketFlight = 1.5f;
    private const float BeforePrize = 0.3f;
    private const float BeforeCoins = 0.5f;
    private const float TipLock = 0.35f;

    private bool isLeaving;
    /// <summary>
    /// While this is set, a change in the ticket count does not start the vessel. The claiming
    /// routine starts it itself after the tickets have flown.
    /// </summary>
    private bool isClaimingTasks;

    // Without a card back that she has already.
    private List<string> GrandPrize => ladder.First.CompleteReward.FindAll(static entry => !SeasonMapUiUtils.OwnsCardOf([entry]));

    public void OnNormalRewardBtn(SeasonMapConfig row)
    {
        if (IsBusy)
            return;
        AudioManager.Instance.PlaySound(ClaimSound);
        var isClaimed = Model.ClaimNormal(row);
        if (!isClaimed)
            return;
        // The lesson on claiming is skipped when the player has claimed already.
        if (row == ladder.First)
            LearnIfDue(GameGuideTypeEnum.SeasonMapGetFirstReward);
        ShowReward(row.NormalReward, () =>
        {
            RefreshLevelPanel(row, isPlayOpenAnimation: false);
            CheckSeasonMapShowRuleGuide();
        });
    }

    public void OnGoldenRewardBtn(SeasonMapConfig row)
    {
        if (IsBusy)
            return;
        AudioManager.Instance.PlaySound(ClaimSound);
        // A golden reward without the ticket shows a padlock as its button, so this tap leads to
        // the ticket window and claims nothing.
        if (!HasTicketOrOffersIt())
            return;
        var isClaimed = Model.ClaimGolden(row);
        if (isClaimed)
            ShowReward(row.SeasonReward, () => RefreshLevelPanel(row, isPlayOpenAnimation: false));
    }

    public void OnCompleteRewardBtn()
    {
        if (IsBusy || strip is null)
            return;
        AudioManager.Instance.PlaySound(ClaimSound);
        if (!HasTicketOrOffersIt())
            return;
        // Read before the claim: GrandPrize leaves out a card back that is owned, so afterwards
        // the one just won could be missing from the window.
        var prize = GrandPrize;
        var isClaimed = Model.ClaimComplete();
        if (!isClaimed)
            return;
        // Holds off taps during the 0.3 seconds before ShowReward, which sets the lock anew.
        lockedFor = TapLock;
        Tweens.Delay(BeforePrize, () => ShowReward(prize, () => InitSGamePrefab(isPlayOpenAnimation: false)), strip.Node);
    }

    /// <summary>Shows what a box holds.</summary>
    public void OnRewardTipsBtn(GameObject picture, IReadOnlyList<string> entries)
    {
        if (IsBusy || entries.Count < 2)
            return;
        lockedFor = TipLock;
        AudioManager.Instance.PlaySound("sfx_ui_Common_ClickButton");
        // The offset grows with the picture: 40 for one that is 100 high.
        TipBoxItemsController.ShowTip(
            "",
            SeasonMapUtil.GetRewardInfoTips(entries),
            picture,
            offset: new Vector2(0, picture.Size.Y * 0.4f)
        );
    }

    public void OnSeasonTaskBtn() => Open(season.TaskPath);

    public void OnHelpBtn() => Open(season.HelpPath);

    public void OnBuyGold()
    {
        if (TakeTap())
            CardPassCtrl.OpenShop();
    }

    public void OnSeasonTicketBtn()
    {
        // The tap is taken here and the window opened directly, because Open would take a tap of
        // its own.
        if (!TakeTap())
            return;
        SolitaireBIManager.Instance.SendGameEvent("GameEventIconClick", extras: ("icon_name", "battlepass_purchase_icon"));
        UIManager.Instance.OpenWindow(season.TicketPath, UIWindowType.Normal, "click");
    }

    public void OnBuyLevelBtn()
    {
        // IsBusy is asked here as well as in Open, so that an ignored tap does not reach the
        // model's refresh time.
        if (IsBusy || !Model.GetIsBuySeasonTicket())
            return;
        Model.CheckPlayClickBuyLevelUpBtnRefreshTime();
        Open(season.LevelsPath, "click");
    }

    public void OnTurnBackBtn()
    {
        if (IsBusy)
            return;
        AudioManager.Instance.PlaySound("sfx_ui_Common_Cancel");
        isLeaving = true;
        // The window is closed by the cut scene's callback, so it stays up until then.
        CommonCutSceneCtrl.Instance.OpenCutSceneWithPreload(CommonCutSceneCtrl.CutSceneType.Normal, SceneType.Home, () =>
            season.Ctrl.CloseSeasonMapWindow(isDestory: true)
        );
    }

    public void CheckIsHaveCompleteSeasonTask()
    {
        // With nothing to pay, taps are not locked at all.
        if (Model.IsHaveSeasonTaskReward())
            StartRoutine(AutoGetCompleteSeasonTaskReward());
    }

    private IEnumerator AutoGetCompleteSeasonTaskReward()
    {
        SetBtnClickState(isLocked: true);
        yield return Wait.Seconds(BeforeTasks);
        // Set before the claim, so that a ticket event raised meanwhile does not move the vessel
        // ahead of the flying ticket.
        isClaimingTasks = true;
        // When nothing was paid, the flight and its 1.5 seconds are left out, but the steps below
        // still run.
        if (Model.Tasks.ClaimCompleteTasks() > 0)
        {
            EffectManager.Instance.FlyItem(
                CardItemType.GoldenTicket,
                1,
                taskBtn.CanvasPosition,
                FindSeasonTicketImgTr().CanvasPosition,
                isDelay: true
            );
            yield return Wait.Seconds(TicketFlight);
        }
        CardPlayerModle.Instance.ShowCoins();
        // This locks taps again, so the unlock below has to come after it.
        RefreshCompleteSlider(isPlayAnimation: true);
        isClaimingTasks = false;
        // The player has waited for her tasks' pay already, so she may tap while the vessel is on its way.
        UnlockClickState();
    }

    private void BindStrip(SeasonStrip map)
    {
        foreach (var row in ladder.Rows)
        {
            if (map.PanelOf(row) is not { } panel)
                continue;
            Bind(GetItem("SeasonRewardBtnDown", panel), row.NormalReward, () => OnNormalRewardBtn(row));
            Bind(GetItem("SeasonRewardBtnUp", panel), row.SeasonReward, () => OnGoldenRewardBtn(row));
        }
        // The list for the tip is fixed when the strip is bound, while a claim reads GrandPrize
        // afresh.
        Bind(map.Prize, GrandPrize, OnCompleteRewardBtn);

        void Bind(GameObject line, List<string> entries, Action claim)
        {
            BindTap("OpenBtn", claim, "", line);
            var picture = BindClick("RewardImg", () => OnRewardTipsBtn(GetItem("RewardImg", line), entries), "", line);
            // A single reward is seen without a list.
            picture.Get<HitArea>()!.Enabled = entries.Count > 1;
        }
    }

    /// <summary>
    /// True means that the caller owns this tap and that the lock has begun. A caller must then go
    /// on, as a second call may be refused.
    /// </summary>
    private bool TakeTap()
    {
        if (IsBusy)
            return false;
        lockedFor = TapLock;
        return true;
    }

    private void Open(string path, params object[] objs)
    {
        if (TakeTap())
            UIManager.Instance.OpenWindow(path, UIWindowType.Normal, objs);
    }

    /// <summary>True when the player has the ticket. If not, its window opens.</summary>
    private bool HasTicketOrOffersIt()
    {
        if (Model.GetIsBuySeasonTicket())
            return true;
        // The answer is false even if Open ignores the tap, so no claim can follow.
        Open(season.TicketPath, "get_reward");
        return false;
    }

    private void ShowReward(IEnumerable<string> entries, Action? confirmed)
    {
        lockedFor = TapLock;
        CommonRewardCtrl.Instance.OpenReward([.. entries], Gifts.Title, () =>
        {
            // The model has paid already, so leaving the map early skips only the display.
            if (!SeasonMapOpenState)
                return;
            Tweens.Delay(BeforeCoins, CardPlayerModle.Instance.ShowCoins, Node);
            confirmed?.Invoke();
        });
    }
}
