using Game.Cards.Rules;
using Game.Common;
using Game.Config;
using Game.Frame;
using Game.Homecoming;
using Game.UI;
using Game.Wallet;
using Sdk.Core;
using static Game.Tasks.CardTaskState;

namespace Game.Tasks;

/// <summary>The daily tasks from day to day: which there are, what can be taken, and when their window shows itself.</summary>
public sealed partial class DailyTaskCtrl : Singletion<DailyTaskCtrl>
{
    public const string RedDot = "dailyTask";

    private readonly List<CardTaskEntity> curRunningDailyTaskList = [];
    private readonly Dictionary<int, int> dailyTaskLastProgressDic = [];
    private readonly EventListeners events = new();

    /// <summary>Whether the home bar has shown the button in this run.</summary>
    public bool ButtonShowedOnce { get; set; }

    public static bool IsFunctionOpened =>
        QZ7Utils.GetGlobalConfigList() is [var global, ..] && CardPassModle.Instance.IsReached(global.DailyTaskOpenPassId);

    /// <summary>True when every task is rewarded and the final reward is not taken yet.</summary>
    public bool CanClaimFinalReward =>
        curRunningDailyTaskList.Count > 0 && IsAllTaskRewarded() && !Saved.HasClaimFinalReward && Model.FinalReward is not null;

    private static StorageDailyTaskHelper Saved => StorageDailyTaskHelper.Instance;

    private static DailyTaskModle Model => DailyTaskModle.Instance;

    private int Claimable =>
        curRunningDailyTaskList.Count(static task => task.CurTaskState == Complete) + (CanClaimFinalReward ? 1 : 0);

    public void Init()
    {
        Destory();
        events.Add<int>(EventEnum.CardPass_RefreshTaskState, OnRefreshTaskState);
        events.Add(EventEnum.OnMainUIShow, _ => TryPopInMainUI());
        isRunning = true;
        if (IsNeedRefreshDailyTask())
            RefreshDailyTask();
        else
            LoadDailyTaskFromStorage();
    }

    public void Destory()
    {
        events.RemoveAll();
        curRunningDailyTaskList.Clear();
        dailyTaskLastProgressDic.Clear();
        isRunning = false;
    }

    public IReadOnlyList<CardTaskEntity> GetDailyTaskList() => curRunningDailyTaskList;

    public CardTaskEntity? GetDailyTaskByTaskId(int taskId) => curRunningDailyTaskList.Find(task => task.taskId == taskId);

    public IReadOnlyList<int> GetDailyTaskChains() => Model.GetDailyTaskChains();

    /// <summary>The tasks of a chain, in order, without those that have left the table.</summary>
    public List<CardTaskEntity> GetChainTasks(int chainId) =>
        [.. (Model.GetChain(chainId) ?? []).Select(GetDailyTaskByTaskId).OfType<CardTaskEntity>()];

    public int GetChainProgress(int chainId) => GetChainTasks(chainId).Count(static task => task.CurTaskState == Rewarded);

    /// <summary>The first that is not rewarded, or else the last.</summary>
    public CardTaskEntity? GetCurrentTaskEntityByChain(int chainId, out int taskIndex)
    {
        var tasks = GetChainTasks(chainId);
        taskIndex = tasks.FindIndex(static task => task.CurTaskState != Rewarded);
        if (taskIndex < 0)
            taskIndex = tasks.Count - 1;
        return tasks.ElementAtOrDefault(taskIndex);
    }

    /// <summary>Sets and announces the state. A rewarded task starts the next of its chain.</summary>
    public void SetDailyTaskState(int taskId, CardTaskState cardTaskState)
    {
        if (GetDailyTaskByTaskId(taskId) is not { } task)
            return;
        task.CurTaskState = cardTaskState;
        Tell(EventEnum.CardPass_RefreshDailyTaskState, taskId);
        if (cardTaskState == Rewarded)
            StartNext();
    }

    /// <summary>Gives a complete task's reward; false for any other.</summary>
    public bool ClaimTask(int taskId)
    {
        if (GetDailyTaskByTaskId(taskId) is not { CurTaskState: Complete } task)
            return false;
        Gifts.Grant(
            task.rewardItems,
            new(ItemChangeReason.TaskReward, $"{taskId}") { extras = { ["task_id"] = $"{taskId}" } },
            () => SetDailyTaskState(taskId, Rewarded)
        );
        return true;
    }

    /// <summary>Gives the final reward and answers it; null when it is not due.</summary>
    public List<string>? ClaimFinalReward()
    {
        if (!CanClaimFinalReward)
            return null;
        var rewards = Model.FinalReward!.Rewards;
        Gifts.Grant(rewards, new(ItemChangeReason.DailytaskFinalReward), static () => Saved.HasClaimFinalReward = true);
        RedPointCenter.Instance.Set(RedDot, Claimable);
        EventDispatcher.Queue(EventEnum.CardPass_UpdateDailyFinalReward);
        return rewards;
    }

    /// <summary>The progress as the window showed it last.</summary>
    public int GetTaskLastProgress(int taskId) => dailyTaskLastProgressDic.GetValueOrDefault(taskId);

    public void RefreshTaskLastProgress(int taskId) =>
        dailyTaskLastProgressDic[taskId] = GetDailyTaskByTaskId(taskId)?.CurCompleteCount ?? 0;

    /// <summary>Seconds until the next set.</summary>
    public long GetSurplusCDTime() => Days.Left;

    public bool IsAllTaskRewarded() => curRunningDailyTaskList.TrueForAll(static task => task.CurTaskState == Rewarded);

    public bool CanClaimReward() => Claimable > 0;

    /// <summary>True when nothing is left to do today.</summary>
    public bool IsShouldHideTaskButton() => IsAllTaskRewarded() && (Saved.HasClaimFinalReward || Model.FinalReward is null);

    /// <summary>The step at home.</summary>
    public bool CheckOpenDailyTaskWindow() =>
        CanClaimReward() && UIManager.Instance.OpenWindow(DailyTaskWindow.Path, UIWindowType.Normal) is not null;

    /// <summary>
    /// Opens the window when the home bar comes back and a reward waits. While the steps at home run, theirs opens it.
    /// </summary>
    public void TryPopInMainUI()
    {
        if (CanClaimReward() && WorldCheckModel.IsHomeFree)
            UIManager.Instance.OpenWindow(DailyTaskWindow.Path, UIWindowType.Normal);
    }

    public void Debug_RefreshDailyTask(DailyTaskModle.Standing? asIf = null) => RefreshDailyTask(asIf);

    public void Debug_SetTaskDay(int day) => Saved.DailyTaskDay = day;

    /// <summary>Tells nobody: an open window shows it when it is opened again.</summary>
    public void Debug_FinishAllTask()
    {
        foreach (var task in curRunningDailyTaskList.FindAll(static task => task.CurTaskState == Running))
        {
            task.CurCompleteCount = task.targetCount;
            task.CurTaskState = Complete;
        }
        RedPointCenter.Instance.Set(RedDot, Claimable);
    }

    // In each chain, the first task that is not rewarded runs.
    private void StartNext()
    {
        foreach (var chain in GetDailyTaskChains())
            if (GetCurrentTaskEntityByChain(chain, out _) is { CurTaskState: CardTaskState.Lock } next)
                SetDailyTaskState(next.taskId, Running);
    }

    private void OnRefreshTaskState(int taskId)
    {
        if (GetDailyTaskByTaskId(taskId) is not { } task)
            return;
        if (task.CurTaskState == Complete)
            SolitaireBIManager.Instance.SendGameEvent(
                "GameEventTaskFinish",
                "",
                ("task_type", "daily_task"),
                ("task_id", $"{taskId}")
            );
        Tell(EventEnum.CardPass_RefreshDailyTaskState, taskId);
    }

    private void Tell(string name, params object[] datas)
    {
        RedPointCenter.Instance.Set(RedDot, Claimable);
        EventDispatcher.Announce(name, datas);
    }
}
