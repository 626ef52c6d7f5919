/*
 * Shows the day's chains as rows, with a bar towards the final reward above them. Opening the
 * window or a new list rebuilds everything through RefreshDailyTaskList, whose routine adds the
 * rows one after another and then checks for the lesson. A changed task state refreshes only its
 * row and the bar. Claiming goes through OnGetBtn, which sets pendingTask so that the row waits
 * until the reward window has closed. The final reward closes this window before its own is shown.
 */
using System.Collections;
using Engine;
using Engine.Animation;
using Engine.Input;
using Engine.UI;
using Game.Common;
using Game.Frame;
using Game.Guide;
using Game.UI;
using Game.Wallet;
using static Protocol.BiEventPennmark.Types;

namespace Game.Tasks;

/// <summary>
/// Today's tasks, a row for each chain, below the bar that leads to the final reward. A script may add whether a step at home
/// has opened it, which makes no difference.
/// </summary>
[WindowPath(Path)]
public sealed partial class DailyTaskWindow : UIWindow
{
    public const string Path = "CardPassActivity/Prefabs/DailyTaskPanel";

    private const string RowPath = "UI/CardPassActivity/Prefabs/dailyTaskItem";
    private const float BetweenRows = 0.15f;
    private const float RunSeconds = 0.5f;

    private readonly List<DailyTaskRow> rows = [];
    private GameObject panel = null!;
    private GameObject tip = null!;
    private GameObject helpPanel = null!;
    private UIProgress finalRewardProgress = null!;
    /// <summary>
    /// Kept so that a rebuild can stop a fill that is still under way.
    /// </summary>
    private Routine? filling;

    // The task whose reward is being shown over the window; its row stands still meanwhile.
    private int pendingTask;

    private static DailyTaskCtrl Ctrl => DailyTaskCtrl.Instance;

    protected override void PrivateAwake()
    {
        OpenSound = "Solitaire_Pop01";
        panel = GetItem("Root/RewardPanel");
        tip = GetItem("Root/RewardPanel/Tip");
        helpPanel = GetItem("Root/TipsPanel/DailyTaskHelpPanel");
        finalRewardProgress = new UIProgress(panel, "taskSlider", "taskSlider/sliderText");
        // The method itself is handed over, not its result, so the seconds left can be asked for
        // again as time passes.
        Countdown.Run(GetItem("Root/CDTimePanel/TimeText"), Ctrl.GetSurplusCDTime);
        BindClick("Root/RewardPanel/GetBtn", OnFinalRewardBtn, "sfx_button_s");
        BindClick("Root/RewardPanel/BG", ShowFinalRewardTip, "sfx_button_s");
        BindClick("Root/HelpBtn", OnHelpBtn, "sfx_button_s");
        BindClick("Root/CloseBtn", () => Close(), "Solitaire_Click02");
        BindCover("MaskImg", () => Close(), "Solitaire_Click02");
        ClosesOnBack(tip, () => tip.Active = false);
        // Going back uses the same tap as the cover, so the panel leaves with its motion instead
        // of vanishing.
        ClosesOnBack(helpPanel, BindCover("Root/TipsPanel/DailyTaskHelpPanel", OnHelpCloseBtn, "Solitaire_Click02").Tap);
    }

    protected override void AddEventListener()
    {
        AddEvent(EventEnum.CardPass_UpdateDailyTaskList, _ =>
        {
            // The list may change while the window is not open; OnOpenWindow builds the rows anew
            // anyway.
            if (mIsOpen)
                RefreshDailyTaskList();
        });
        AddEvent<int>(EventEnum.CardPass_RefreshDailyTaskState, taskId =>
        {
            // The claimed task changes state while its reward is still on show. Its refresh is
            // skipped here and made up for when the reward closes.
            if (taskId != pendingTask)
                RefreshDailyTaskState(taskId);
        });
        AddEvent<GameGuideTypeEvent>(EventEnum.OnLessonEnded, lesson => GoOnAfter(lesson.Lesson));
    }

    /// <summary>
    /// Paired with OnDisable: a handler left on this static event would keep the window referenced
    /// and run once more for each time it was enabled.
    /// </summary>
    protected override void OnEnable() => Pointer.WentDown += HideTip;

    protected override void OnDisable() => Pointer.WentDown -= HideTip;

    protected override void OnOpenWindow(object[] objs)
    {
        _ = Optional<bool>(objs, 0);
        RefreshDailyTaskList();
        SolitaireBIManager.Instance.SendGameEvent("GameEventPopShowDailyTask");
    }

    private void RefreshDailyTaskList()
    {
        // Must come first. A fill still waiting between two rows would otherwise go on and add its
        // rows to the new list.
        filling?.Stop();
        rows.ForEach(static row => row.Node.Destroy());
        rows.Clear();
        tip.Active = false;
        RefreshFinalRewardProgress(animate: false);
        filling = StartRoutine(Fill());

        IEnumerator Fill()
        {
            // ToList settles the chains before the first wait, so a change in the controller
            // cannot disturb the loop. Chains whose tasks have all left the table are dropped, as
            // a row cannot show them.
            foreach (var chain in Ctrl.GetDailyTaskChains().Where(static chain => Ctrl.GetChainTasks(chain).Count > 0).ToList())
            {
                yield return Wait.Seconds(BetweenRows);
                var row = GameObject
                    .Instantiate(
                        Resources.Load<GameObject>(RowPath)!,
                        GetItem("Root/TaskListPanel/TaskScrollView/Viewport/Content")
                    )
                    .Add<DailyTaskRow>();
                // Numbers the rows from 001; the new row is not in the list yet, hence the plus
                // one.
                row.Node.Name += $"{rows.Count + 1:000}";
                rows.Add(row);
                row.Show(chain);
                // Reads row.Task at the time of the tap, so the same button serves the next task
                // once the row has moved on.
                BindClick("Root/GetBtn", () => OnGetBtn(row.Task), "Solitaire_Click01", row.Node);
            }
            yield return Wait.Seconds(0.5f);
            CheckQz7Guide();
        }
    }

    private void RefreshDailyTaskState(int taskId)
    {
        // Finds no row for a task further down a chain, since rows are matched by the task they
        // show; the bar is refreshed all the same.
        rows.Find(row => row.Task.taskId == taskId)?.Refresh();
        RefreshFinalRewardProgress(animate: true);
    }

    private void RefreshFinalRewardProgress(bool animate)
    {
        // Counts rewarded tasks, not merely complete ones, so the bar moves when a reward is
        // taken.
        var done = Ctrl.GetDailyTaskChains().Sum(Ctrl.GetChainProgress);
        var total = Ctrl.GetDailyTaskList().Count;
        var canClaim = Ctrl.CanClaimFinalReward;
        var isOver = Ctrl.IsShouldHideTaskButton();
        var hasChest = total > 0 && DailyTaskModle.Instance.FinalReward is not null;
        GetItem("GetBtn", panel).Active = canClaim;
        GetItem("BG", panel).Active = hasChest;
        GetItem<Image>("BG/Chest", panel).Show(isOver ? "icons/chest-purple-open" : "icons/chest-purple");
        // The order decides: a finished day comes before a waiting chest, and a chest that can be
        // claimed before one that is only in sight.
        GetItem<Label>("Text", panel).Key =
            isOver ? "UI_task_tomorrow"
            : canClaim ? "UI_task_chest_ready"
            : hasChest ? "UI_task_chest"
            : "UI_task_today";
        var motion = panel.Get<Animator>()!;
        // The bar only runs forwards. The cast keeps the fraction, as 3 of 6 would be 0 in whole
        // numbers. With no tasks, 0 / 0 gives NaN, the comparison is false and the bar is set
        // directly.
        if (animate && finalRewardProgress.GetProgress() < (double)done / total)
        {
            finalRewardProgress.AnimateTo(done, RunSeconds, () =>
            {
                // Uses the answer from when the run began; the chest's motion and sound wait until
                // the bar has arrived.
                if (!canClaim)
                    return;
                motion.Play("get_appear");
                AudioManager.Instance.PlaySound("sfx_Level_Item2");
            });
        }
        else
        {
            // At least 1 as the target, so an empty set does not give the bar a range of zero.
            finalRewardProgress.SetData(done, Math.Max(total, 1), "{0}/{1}");
            if (canClaim)
                motion.Play("getting");
        }
        if (!canClaim)
            motion.Play("Null");
    }

    private void OnGetBtn(CardTaskEntity task)
    {
        // Refuses a second tap while a reward is on show, and a tap on a task that is not
        // complete.
        if (pendingTask != 0 || task.CurTaskState != CardTaskState.Complete)
            return;
        // Set before ClaimTask, because the claim announces the new state and the listener has to
        // recognise the task by then.
        pendingTask = task.taskId;
        GetItem("Dim").Active = true;
        SolitaireBIManager.Instance.SendGameEvent(
            GameEventType.GameEventBtnClickClaim,
            "daily_task_pop",
            $"{task.taskId}",
            extras: new() { ["source"] = "daily_task_pop", ["task_id"] = $"{task.taskId}" }
        );
        Ctrl.ClaimTask(task.taskId);
        CommonRewardCtrl.Instance.OpenReward([.. task.rewardItems], Gifts.Title, () =>
        {
            // Cleared before the check for a destroyed window and before the refresh. The check
            // comes next because the window can be gone by the time the reward closes, and its
            // nodes must not be touched then.
            pendingTask = 0;
            if (!this)
                return;
            GetItem("Dim").Active = false;
            RefreshDailyTaskState(task.taskId);
            // By then the row has turned to its next task.
            CheckQz7GuideIn(2);
        });
    }

    private void OnFinalRewardBtn()
    {
        AudioManager.Instance.PlaySound("Solitaire_Click01");
        // Null means that the reward is not due, and the window stays open. Otherwise the list is
        // already in hand, so closing the window first loses nothing.
        if (Ctrl.ClaimFinalReward() is not { } rewards)
            return;
        AudioManager.Instance.PlaySound("Solitaire_Click02");
        Close();
        CommonRewardCtrl.Instance.OpenReward(rewards, Gifts.Title);
    }

    private void ShowFinalRewardTip()
    {
        AudioManager.Instance.PlaySound("sfx_ui_Common_ClickButton");
        var rewards = Reward.Parse(DailyTaskModle.Instance.FinalReward?.Rewards ?? []);
        CommonUtils.FillList(tip, rewards.Count, (i, cell) =>
            CommonUtils.ShowReward(cell, "Icon", "Content", rewards[i].Item.Id, rewards[i].Count)
        );
        // Ends a tween left from an earlier tap, which would work against the new one. The tip
        // then unfolds from height 0 to full size.
        tip.KillTweens();
        tip.Active = true;
        tip.Scale = new Vector2(1, 0);
        tip.ScaleTo(1, 0.2f).SetEase(Ease.OutBack);
    }

    private void HideTip(PointerEvent press) => tip.Active = false;

    private void OnHelpBtn()
    {
        AudioManager.Instance.PlaySound("Solitaire_Click01");
        helpPanel.Active = true;
    }

    private void OnHelpCloseBtn()
    {
        // A second tap while the panel is leaving is ignored, so the motion does not start over.
        // The panel is switched off only when the motion ends.
        if (helpPanel.Get<Animator>() is not { Current: not "disappear" } motion)
            return;
        motion.Play("disappear", () => helpPanel.Active = false);
    }
}
