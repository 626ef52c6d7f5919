/*
 * Lists the season's unclaimed tasks and lets the player claim the finished ones. Each opening
 * throws the old rows away and builds new ones in a routine, one after another. From then on an
 * event with a task's id refills its row, so a claim changes the list through the event and not
 * directly. A second routine started on opening leads to the tutorial step of this window.
 */
using System.Collections;
using Engine;
using Engine.Animation;
using Engine.UI;
using Game.Config;
using Game.Frame;
using Game.Guide;
using Game.Tasks;
using Game.UI;
using Game.Wallet;
using static Game.Tasks.CardTaskState;

namespace Game.Events.Season;

/// <summary>The season's open tasks, first those with a reward waiting.</summary>
[WindowPath("SeasonMap*/SeasonTaskPanel")]
public sealed class SeasonMapTaskWindow : UIWindow
{
    private const string RowPath = "UI/Season/seasonTaskItem";
    private const float BetweenRows = 0.15f;
    private const float BeforeLesson = 0.43f;

    /// <summary>
    /// The rows built so far by task id; while the list is being built, some tasks have none yet.
    /// </summary>
    private readonly Dictionary<int, GameObject> rows = [];
    private SeasonInstance season = null!;

    /// <summary>
    /// The guide row names the season by its id. An unknown season or a window that is not open
    /// gives null, so there is nothing to point at.
    /// </summary>
    internal static LessonTarget Lesson =>
        new(GameGuideTypeEnum.SeasonMapTaskEnd, static row =>
            SeasonInstance.Of(row.GuideParam) is { } season
                ? UIManager.Instance.GetOpenedWindowByPath<SeasonMapTaskWindow>(season.TaskPath)?.FindTaskWindow()
                : null
        );

    private SeasonMapTaskCtrl Ctrl => season.Model.Tasks;

    public GameObject FindTaskWindow() => Node;

    protected override void PrivateAwake()
    {
        OpenSound = "Solitaire_Pop01";
        season = SeasonLook.Of(Node);
        GivesWayTo<CommonRewardWindow>();
        Countdown.Run(GetItem("Root/CDTimePanel/TimeText"), Ctrl.GetSurplusCDTime);
        BindClick("Root/CloseBtn", () => Close(), "Solitaire_Click02");
        BindCover("MaskImg", () => Close(), "Solitaire_Click02");
    }

    protected override void AddEventListener() => AddEvent<int>(EventEnum.CardPass_RefreshSeasonTaskState, id =>
        {
            // A task without a row yet needs no care here, because Fill reads its state when the
            // row is made. The note for a completed list is refreshed in either case.
            if (rows.TryGetValue(id, out var row) && Ctrl.GetSeasonTaskByTaskId(id) is { } task)
                Fill(row, task);
            RefreshCompleted();
        });

    protected override void OnOpenWindow(object[] objs)
    {
        // Stops a build left from the last opening, which would otherwise go on adding its rows
        // among the new ones.
        StopRoutines();
        foreach (var row in rows.Values)
            row.Destroy();
        rows.Clear();
        RefreshCompleted();
        StartRoutine(RefreshDailyTaskList());
        StartRoutine(CommonUtils.DelayWork(BeforeLesson, CheckSeasonMapShowTask));
    }

    protected override void OnCloseWindow(bool destroy)
    {
        Node.Active = false;
        EventDispatcher.Tell(EventEnum.CardPass_CloseSeasonTaskWindow);
    }

    private IEnumerator RefreshDailyTaskList()
    {
        var list = GetItem("Root/TaskListPanel/TaskScrollView/Viewport/Content");
        // The order is fixed as a list before the first wait, so states that change during the
        // build do not move or skip rows.
        var open = Ctrl.GetSeasonTaskList()
            .Where(static task => task.CurTaskState != Rewarded)
            .OrderByDescending(static task => task.CurTaskState)
            .ToList();
        foreach (var task in open)
        {
            // The wait stands before each row, the first included: the third appears after about
            // 0.45 seconds.
            yield return Wait.Seconds(BetweenRows);
            var row = GameObject.Instantiate(Resources.Load<GameObject>(RowPath)!, list);
            // Entered before the row is filled, so its name below counts from 1 and events can
            // find it from now on.
            rows[task.taskId] = row;
            row.Name = $"seasonTaskItem{rows.Count}";
            BindClick("Root/GetBtn", () => OnGetBtn(task), "Solitaire_Click01", row);
            Fill(row, task);
            row.Get<Animator>()!.Play("appear");
        }
    }

    /// <summary>
    /// Used for new rows and for refreshing old ones, so it sets every part both ways rather than
    /// relying on how the prefab stands.
    /// </summary>
    private void Fill(GameObject row, CardTaskEntity task)
    {
        var isComplete = task.CurTaskState == Complete;
        var rewards = Reward.Parse(task.rewardItems);
        // A claimed row is hidden and not destroyed; it stays in the dictionary until the next
        // opening.
        row.Active = task.CurTaskState != Rewarded;
        GetItem<Image>("Root/taskIcon", row).Show(task.taskIcon);
        foreach (var path in (string[])["Root/taskIcon/taskCompleteIcon", "Root/GetBtn", "Root/Glow"])
            GetItem(path, row).Active = isComplete;
        GetItem("Root/UnGetBtn", row).Active = !isComplete;
        GetItem<Label>("Root/taskName", row).Text = LocalizationManager.Say(task.desc, task.targetCount);
        GetItem<Image>("Root/taskSlider/Fill Area/Fill", row).Show(isComplete ? "ui/progress-fill" : "ui/progress-fill-gold");
        new UIProgress(GetItem("Root", row), "taskSlider", "taskSlider/sliderText").SetData(
            task.CurCompleteCount,
            task.targetCount,
            "{0}/{1}"
        );
        // The row has a fixed set of cells. With two rewards, the cells at index 0 and 1 are
        // filled and the rest are hidden, since a refill may find them shown.
        foreach (var (i, cell) in GetItem("Root/rewardScrollView/Viewport/Content", row).Children.Index())
        {
            cell.Active = i < rewards.Count;
            if (!cell.Active)
                continue;
            var item = rewards[i].Item.Id;
            var count = rewards[i].Count;
            CommonUtils.ShowReward(cell, "itemImg", "itemText", item, CommonUtils.CardText(item, count));
        }
    }

    /// <summary>
    /// Also shown when the season has no tasks at all, because All holds for an empty list.
    /// </summary>
    private void RefreshCompleted() =>
        GetItem("Root/TaskListPanel/TaskCompeleted").Active = Ctrl.GetSeasonTaskList()
            .All(static task => task.CurTaskState == Rewarded);

    private void OnGetBtn(CardTaskEntity task)
    {
        // After a claim the rows move up, so a second tap may hit the next one.
        if (task.CurTaskState != Complete || UIManager.Instance.Stack is [.., CommonRewardWindow])
            return;
        Ctrl.ClaimTask(task);
        CommonRewardCtrl.Instance.OpenReward([.. task.rewardItems], Gifts.Title);
    }

    private void CheckSeasonMapShowTask()
    {
        // Runs a moment after opening, when the window may already be closing. Season.Lesson
        // shifts the shared step to this season's ids, by its distance from SeasonMapEnter.
        if (QZ7GameGuideManager.Instance is { IsGuide: true } guides && !IsClosing)
            guides.DoGuide(
                season.Lesson(GameGuideTypeEnum.SeasonMapTaskEnd),
                season.Lesson(GameGuideTypeEnum.SeasonMapTaskEnter)
            );
    }
}
