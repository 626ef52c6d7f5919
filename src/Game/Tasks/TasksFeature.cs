/*
 * Connects the daily gift and the daily tasks to the game. Plug registers the loading of tables at
 * the start, the windows that may open at home, the two home buttons, the lesson, the table check,
 * debug commands and sample windows. Past brings a made-up player's save to the state of someone
 * who has played for some days. The commands and samples change the saved state first and then
 * open a window, since the gift window reads that state as it opens.
 */
using Game.Frame;
using Game.Guide;
using Game.Homecoming;
using Game.UI;
using static Game.Frame.DebugCfg;

namespace Game.Tasks;

/// <summary>The daily gift and the daily tasks.</summary>
[After("Cards", because: "Her level says which gifts and tasks are open.")]
public sealed class TasksFeature : Feature
{
    // Above the buttons of all events.
    private const int SignOrder = -2;
    private const int TaskOrder = -1;

    private static DailySignCtrl Sign => DailySignCtrl.Instance;

    private static DailyTaskCtrl Tasks => DailyTaskCtrl.Instance;

    public override void Plug(Sockets game)
    {
        game.AtStart("daily sign-in", static () => DailySignModel.Instance.InitConfigPre());
        game.AtStart("tasks", static () =>
        {
            CardTaskDataModle.Instance.InitConfigPre();
            DailyTaskModle.Instance.InitConfigPre();
            CardTaskManager.Instance.Init();
        });
        // IsDue comes first, so OpenAfterWinnings is not called when no gift waits.
        // CheckOpenDailySignWindow tests it again when it runs.
        game.AtHome("CheckDailySign", static () =>
            Sign.IsDue && WorldCheckModel.Instance.OpenAfterWinnings(Sign.CheckOpenDailySignWindow)
        );
        game.AtHome("CheckDailyTask", static () =>
            Tasks.CanClaimReward() && WorldCheckModel.Instance.OpenAfterWinnings(Tasks.CheckOpenDailyTaskWindow)
        );
        game.HomeButton(HomeColumn.Left, SignOrder, DailySignButtonController.AddTo);
        // The task button is given an event that announces changes to its list; the sign-in button
        // needs none, because its controller compares the state in Update.
        game.HomeButton(HomeColumn.Left, TaskOrder, DailyTaskButton.Create, news: EventEnum.CardPass_UpdateDailyTaskList);
        game.Lessons(DailyTaskWindow.Lesson);
        game.Check(TaskTables.Check);
        game.Past(Past);
        game.Commands("Sign-in", SignCommands);
        game.Commands("Sign-in", TaskCommands);
        game.Sample(DailySignWindow.Path, static () => OpenSign(2));
        // Six gifts taken leave the large seventh day waiting. The suffix keeps this sample's name
        // apart from the one above, which has the same path.
        game.Sample(DailySignWindow.Path + " last", static () => OpenSign(6));
        game.Sample(DailyTaskWindow.Path, OpenHalfDone);
    }

    /// <summary>Every day's gift is taken and today's tasks are done, so no window opens by itself before tomorrow.</summary>
    private static void Past(ReadyPlayer player)
    {
        // The loop includes player.Days, so today's gift is taken as well. From a fresh save with
        // two or more weeks in the table, 10 days give 11 gifts: a full first week and 4 taken in
        // the second.
        for (var day = 0; day <= player.Days && Sign.IsFunctionOpened(); day++)
            Sign.AddSignDay();
        if (!DailyTaskCtrl.IsFunctionOpened)
            return;
        Tasks.Debug_SetTaskDay(player.Days);
        Tasks.OpenDailyTaskFunction();
        StorageDailyTaskHelper.Instance.HasClaimFinalReward = true;
        foreach (var task in Tasks.GetDailyTaskList())
        {
            // The count is filled along with the state, so that a rewarded task does not keep
            // unfinished progress.
            task.CurCompleteCount = task.targetCount;
            Tasks.SetDailyTaskState(task.taskId, CardTaskState.Rewarded);
        }
    }

    private static IEnumerable<DebugCfg> SignCommands() =>
        [
            // Each of these opens the gift, or sets which one is next.
            Closes("Daily gift", static (_, _) => Sign.Debug_OpenUI()),
            Closes("Next daily gift", static (_, _) =>
            {
                // Moves the last claim back to yesterday, so today's gift waits again; the week
                // and its count stay as they are.
                Sign.Debug_SetNextSignDay();
                Sign.Debug_OpenUI();
            }),
            new("Set daily gifts taken\n0 to 6", static (day, _) => Sign.Debug_SetSignDay(Number(day))),
            Closes("Daily gifts from the start", static (_, _) =>
            {
                Sign.Debug_SetNextSignDay();
                // Week 0 makes ResetData begin week 1 and clear the count when the window opens,
                // so the count needs no clearing here.
                DailySignModel.Instance.SetDailyBonusGroup(0);
                Sign.Debug_OpenUI();
            }),
        ];

    private static IEnumerable<DebugCfg> TaskCommands() =>
        [
            new("New daily tasks", static (_, _) => Tasks.Debug_RefreshDailyTask()),
            new("Finish the running tasks", static (_, _) => Tasks.Debug_FinishAllTask()),
            new("Set the day of tasks\nsets made so far", static (day, _) => Tasks.Debug_SetTaskDay(Math.Max(NumberOr0(day), 0))),
            new("Forget the lesson on tasks", static (_, _) =>
                Array.ForEach(DailyTaskWindow.LessonSteps, QZ7GameGuideManager.Instance.ClearGuide)
            ),
        ];

    private static void OpenSign(int taken)
    {
        // Must come before the window opens, which draws its days from the saved count. With 2
        // taken, day 3 waits.
        Sign.Debug_SetSignDay(taken);
        Sign.Debug_OpenUI();
    }

    // One chain is finished, one has a reward waiting, one is under way.
    private static void OpenHalfDone()
    {
        // A fixed Standing is passed, so the sample does not hang on the player's own day and
        // level.
        Tasks.Debug_RefreshDailyTask(new DailyTaskModle.Standing(Day: 2, LevelCount: 30, LeftRoom: 6));
        var tasks = Tasks.GetDailyTaskList();
        foreach (var (i, task) in tasks.Take(5).Index())
        {
            // The first three tasks are Rewarded, the fourth is Complete and the fifth is Running;
            // with fewer than five tasks the later states are missing.
            var state =
                i < 3 ? CardTaskState.Rewarded
                : i < 4 ? CardTaskState.Complete
                : CardTaskState.Running;
            // Whole-number division: a running task with a target of 5 shows 2, and one with a
            // target of 1 shows 0.
            task.CurCompleteCount = state == CardTaskState.Running ? task.targetCount / 2 : task.targetCount;
            Tasks.SetDailyTaskState(task.taskId, state);
        }
        UIManager.Instance.OpenWindow(DailyTaskWindow.Path, UIWindowType.Normal);
    }
}
