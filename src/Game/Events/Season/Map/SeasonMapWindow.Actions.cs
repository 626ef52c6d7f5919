using System.Collections;
using Engine;
using Engine.Animation;
using Engine.UI;
using Game.Cards.Level;
using Game.Config;
using Game.Config.Season;
using Game.Frame;
using Game.Guide;
using Game.Homecoming;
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
    private const float FarewellSeconds = 2;

    private bool isLeaving;
    private bool isClaimingTasks;

    public void OnNormalRewardBtn(SeasonMapConfig row)
    {
        if (IsBusy)
            return;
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
        if (IsBusy || !HasTicketOrOffersIt())
            return;
        var isClaimed = Model.ClaimGolden(row);
        if (isClaimed)
            ShowReward(row.SeasonReward, () => RefreshLevelPanel(row, isPlayOpenAnimation: false));
    }

    public void OnCompleteRewardBtn()
    {
        if (IsBusy || strip is null || !HasTicketOrOffersIt())
            return;
        var isClaimed = Model.ClaimComplete();
        if (!isClaimed)
            return;
        lockedFor = TapLock;
        InitSGamePrefab(isPlayOpenAnimation: false);
        strip.Prize.Get<Animator>()!.Play(Opening);
        Tweens.Delay(BeforePrize, () => ShowReward(Model.GetSeasonCompleteReward(), null), strip.Node);
    }

    /// <summary>Shows what a box holds.</summary>
    public void OnRewardTipsBtn(GameObject picture, IReadOnlyList<string> entries)
    {
        if (IsBusy || entries.Count < 2)
            return;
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
        if (Open(season.TicketPath, "click"))
            SolitaireBIManager.Instance.SendGameEvent("GameEventIconClick", extras: ("icon_name", "battlepass_purchase_icon"));
    }

    public void OnBuyLevelBtn()
    {
        if (IsBusy || !Model.GetIsBuySeasonTicket())
            return;
        Model.CheckPlayClickBuyLevelUpBtnRefreshTime();
        Open(season.LevelsPath, "click");
    }

    public void OnTurnBackBtn()
    {
        if (!IsBusy)
            Leave();
    }

    /// <summary>Leaves the map, even while the vessel is moving, and goes on at home.</summary>
    public void GoHome(Action then)
    {
        if (isLeaving)
            return;
        Whereabouts.WhenHome(then);
        Leave();
    }

    /// <summary>
    /// Says that the season is over and leads home, where the remaining rewards are granted. Waits until no window is open.
    /// </summary>
    public void OnSeasonOver()
    {
        if (IsBusy || UIManager.Instance.Stack.Count > 0 || CommonCutSceneCtrl.Instance.IsInCutScene())
            return;
        isLeaving = true;
        CommonTipsCtrl.Instance.OpenTips("UI_season_over", FarewellSeconds);
        Tweens.Delay(FarewellSeconds, Leave, Node);
    }

    public void CheckIsHaveCompleteSeasonTask()
    {
        if (Model.IsHaveSeasonTaskReward())
            StartRoutine(AutoGetCompleteSeasonTaskReward());
    }

    private IEnumerator AutoGetCompleteSeasonTaskReward()
    {
        isClaimingTasks = true;
        SetBtnClickState(isLocked: true);
        yield return Wait.Seconds(BeforeTasks);
        var tickets = Model.Tasks.ClaimCompleteTasks();
        if (tickets > 0)
        {
            GetItem<Label>("Won/Text", taskBtn).Text = $"+{tickets}";
            EffectManager.Restart(GetItem("Won", taskBtn));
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
        Bind(map.Prize, ladder.First.CompleteReward, OnCompleteRewardBtn);

        void Bind(GameObject line, List<string> entries, Action claim)
        {
            BindClick("OpenBtn", claim, ClaimSound, line);
            var picture = BindClick("RewardImg", () => OnRewardTipsBtn(GetItem("RewardImg", line), entries), parent: line);
            // A single reward is seen without a list.
            picture.Get<HitArea>()!.Enabled = entries.Count > 1;
        }
    }

    private void Leave()
    {
        isLeaving = true;
        CommonCutSceneCtrl.Instance.OpenCutSceneWithPreload(CommonCutSceneCtrl.CutSceneType.Normal, SceneType.Home, () =>
            season.Ctrl.CloseSeasonMapWindow(isDestory: true)
        );
    }

    private bool TakeTap()
    {
        if (IsBusy)
            return false;
        lockedFor = TapLock;
        return true;
    }

    private bool Open(string path, params object[] objs) =>
        TakeTap() && UIManager.Instance.OpenWindow(path, UIWindowType.Normal, objs) is not null;

    /// <summary>True when the player has the ticket. If not, its window opens.</summary>
    private bool HasTicketOrOffersIt()
    {
        if (Model.GetIsBuySeasonTicket())
            return true;
        Open(season.TicketPath, "get_reward");
        return false;
    }

    private void ShowReward(IEnumerable<string> entries, Action? confirmed)
    {
        lockedFor = TapLock;
        CommonRewardCtrl.Instance.OpenReward([.. entries], Gifts.Title, () =>
        {
            if (SeasonMapOpenState)
                confirmed?.Invoke();
        });
    }
}
