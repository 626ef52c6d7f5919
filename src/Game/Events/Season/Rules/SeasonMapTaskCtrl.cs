using Game.Frame;
using Game.Tasks;
using Game.Wallet;
using Sdk.Storage;
using static Game.Tasks.CardTaskState;

namespace Game.Events.Season;

/// <summary>The tasks of a season: all run from its first day to its last, and each pays golden tickets once.</summary>
public sealed partial class SeasonMapTaskCtrl(SeasonMapModle model)
{
    private readonly List<CardTaskEntity> tasks = [];
    private readonly EventListeners events = new();
    private bool isLoaded;

    public void Init()
    {
        Forget();
        events.Add<int>(EventEnum.CardPass_RefreshTaskState, OnRefreshTaskState);
        CheckIsInitDailyTaskList();
    }

    public void Forget()
    {
        events.RemoveAll();
        StopCounting();
        tasks.Clear();
        isLoaded = false;
    }

    /// <summary>The season is over; what its tasks have reached stays.</summary>
    public void StopCounting() => tasks.ForEach(CardTaskManager.Instance.Stop);

    /// <summary>Tasks start to count when the season has opened for the player.</summary>
    public void CheckIsInitDailyTaskList()
    {
        if (!isLoaded && model.Season.Ctrl.IsActivityOpened())
            InitDailyTaskList();
    }

    public void InitDailyTaskList()
    {
        tasks.Clear();
        isLoaded = true;
        foreach (var id in model.GetSeasonMapTaskIdList().Distinct())
        {
            var saved = model.GetStorageSeasonTaskByTaskId(id);
            var task = saved is null
                ? CardTaskManager.Instance.CreateTaskEntity(id, completeCount: 0, Running)
                : CardTaskManager.Instance.Continue(saved);
            if (task is null)
                continue;
            tasks.Add(task);
            if (saved is null)
                model.AddSeasonTaskToStorage(task);
        }
    }

    public IReadOnlyList<CardTaskEntity> GetSeasonTaskList() => tasks;

    public CardTaskEntity? GetSeasonTaskByTaskId(int taskId) => tasks.Find(task => task.taskId == taskId);

    public long GetSurplusCDTime() => model.Season.Ctrl.GetSurplusCDTime();

    public void SetSeasonTaskState(int taskId, CardTaskState state)
    {
        if (GetSeasonTaskByTaskId(taskId) is not { } task)
            return;
        task.CurTaskState = state;
        EventDispatcher.Announce(EventEnum.CardPass_RefreshSeasonTaskState, taskId);
    }

    /// <summary>Gives a complete task's reward and answers its golden tickets.</summary>
    public int ClaimTask(CardTaskEntity task)
    {
        if (task.CurTaskState != Complete)
            return 0;
        var tickets = 0;
        // What a task gives lands in the wallet, where nobody counts golden tickets: the season has its own count.
        Gifts.Grant(task.rewardItems, new(ItemChangeReason.SeasonTask) { extras = { ["task_id"] = $"{task.taskId}" } }, () =>
        {
            tickets = model.Util.FromRewardListAddGoldTicketToSeasonMap(task.rewardItems, task.taskId);
            SetSeasonTaskState(task.taskId, Rewarded);
        });
        return tickets;
    }

    /// <summary>Gives the rewards of all complete tasks, and answers their golden tickets.</summary>
    public int ClaimCompleteTasks()
    {
        var tickets = 0;
        StorageManager.Instance.InOneWrite(() =>
        {
            foreach (var task in tasks)
                tickets += ClaimTask(task);
        });
        return tickets;
    }

    private void OnRefreshTaskState(int taskId)
    {
        if (GetSeasonTaskByTaskId(taskId) is not { } task)
            return;
        EventDispatcher.Announce(EventEnum.CardPass_RefreshSeasonTaskState, taskId);
        if (task.CurTaskState == Complete)
            SolitaireBIManager.Instance.SendGameEvent(
                "GameEventTaskFinish",
                "",
                ("task_type", "battlepass_season_task"),
                ("task_id", $"{taskId}")
            );
    }
}
