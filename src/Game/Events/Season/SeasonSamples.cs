/*
 * Sets up a season as it would stand after a number of days, without anyone having played it.
 * Start gives the event a test schedule, Play then works out tasks, tickets and levels from the
 * days, and the ticket is set last. OpenMap and Open build on Start and then open a window, and
 * Plug registers them as samples. Past runs Play alone, on the schedule that is already there, to
 * give a ready-made player her progress. What they change is the model of the season itself, so a
 * sample replaces the progress that was there.
 */
using Game.Events.Activity;
using Game.Frame;
using Game.Tasks;
using Game.UI;

namespace Game.Events.Season;

/// <summary>Seasons that are under way: for ready-made players, and for looking at the windows.</summary>
public static class SeasonSamples
{
    /// <summary>
    /// The length that Start and Play reckon with; it is not read from the event's own schedule.
    /// </summary>
    private const double SeasonDays = 28;
    private const double DayMs = TimeSpan.MillisecondsPerDay;

    /// <summary>Opens the map of a run for trying, this many days after its start.</summary>
    public static void OpenMap(SeasonInstance season, double days, bool hasTicket = false)
    {
        Start(season, days, hasTicket);
        // Comes after Start, which has marked the levels reached as rewarded. A level that these
        // extra tickets complete therefore still has its reward waiting on the map.
        season.Model.Debug_AddGoldenTicketCount(season.Model.GetSeasonLevelNeedGoldenTicketNum(2));
        season.Ctrl.OpenSeasonMapWindow(isCloseAllPopWindow: true);
    }

    internal static void Plug(Sockets game, SeasonInstance season)
    {
        game.Sample(season.MapPath, () => OpenMap(season, days: 2));
        game.Sample(season.MapPath + " finished", () => OpenMap(season, SeasonDays, hasTicket: true));
        game.Sample(season.TaskPath, () => Open(season, season.TaskPath, days: 4, CompleteTask));
        game.Sample(season.TicketPath, () => Open(season, season.TicketPath, days: 2));
        // The end is moved after Start and before the window opens, because the window decides
        // while opening whether its second button shows.
        game.Sample(season.TicketPath + " late", () =>
            Open(season, season.TicketPath, days: 2, _ => TestSchedule.EndIn(season.Ctrl, 2 * TimeSpan.SecondsPerDay))
        );
        game.Sample(season.LevelsPath, () =>
            Open(season, season.LevelsPath, days: 2, static model => model.RefreshOpenBuyLevelUpBtnTimer())
        );
        game.Sample(season.HelpPath, () => Open(season, season.HelpPath, days: 0));
    }

    /// <summary>Gives the player the progress of her days in this season: all rewards taken, and today's offer seen.</summary>
    internal static void Past(SeasonInstance season, ReadyPlayer player)
    {
        if (!season.Ctrl.IsActivityOpened())
            return;
        // Her days in the season are the smaller of her own age and the season's. On her tenth
        // day, with a season 3.5 days old, that is min(9, 3.5) = 3.5.
        Play(season.Model, Math.Min(player.Days - 1, (Utils.GetServerTime() - season.Ctrl.StartTime) / DayMs));
        season.Model.ResetOpenSeasonTicketBuyTime();
    }

    /// <summary>
    /// The callback runs between the set-up and the opening, so the window already shows what it
    /// changed.
    /// </summary>
    private static void Open(SeasonInstance season, string path, double days, Action<SeasonMapModle>? then = null)
    {
        Start(season, days, hasTicket: false);
        then?.Invoke(season.Model);
        // Both offer windows take the occasion as their first argument and report it; the other
        // windows get none.
        var isOffer = path == season.TicketPath || path == season.LevelsPath;
        UIManager.Instance.OpenWindow(path, UIWindowType.Normal, isOffer ? ["click"] : []);
    }

    private static void Start(SeasonInstance season, double days, bool hasTicket)
    {
        // At least a day and a half is left: day 4 leaves 24 days, while day 28 leaves 1.5 instead
        // of none, so a finished season can still be looked at.
        TestSchedule.Start(season.Ctrl, Math.Max(SeasonDays - days, 1.5) * TimeSpan.SecondsPerDay, rewardSeconds: 0);
        Play(season.Model, days);
        season.Model.SetIsBuySeasonTicket(hasTicket);
    }

    // Counts the tasks so that the last one of each kind takes a whole season.
    private static void Play(SeasonMapModle model, double days)
    {
        model.Tasks.CheckIsInitDailyTaskList();
        foreach (var kind in model.Tasks.GetSeasonTaskList().GroupBy(static task => task.desc))
        {
            // The cast rounds down. If the largest target of a kind is 40, day 14 gives 40 * 14 /
            // 28 = 20: the tasks for 10 and 20 are done, and the one for 40 stands at 20.
            var count = (int)(kind.Max(static task => task.targetCount) * Math.Max(days, 0) / SeasonDays);
            foreach (var task in kind)
            {
                task.CurCompleteCount = Math.Min(count, task.targetCount);
                if (count >= task.targetCount)
                    model.AddGoldenTicketCount(SeasonMapUtil.TicketsIn(task.rewardItems).Sum(), null, isSendEvent: false);
                model.Tasks.SetSeasonTaskState(
                    task.taskId,
                    count >= task.targetCount ? CardTaskState.Rewarded : CardTaskState.Running
                );
            }
        }
        // Follows the loop, because the tickets added there decide which levels are complete. Just
        // the normal rewards are marked here.
        foreach (var row in model.GetSeasonMapConfigList().Where(row => model.IsCompleteSeasonLevel(row.SeasonLevel)))
            model.SetNormalRewardStateByLevel(row.SeasonLevel, SeasonMapRewardState.Rewarded);
    }

    private static void CompleteTask(SeasonMapModle model)
    {
        // First throws when no task is running. The sample uses day 4, when the largest task of a
        // kind is at a seventh of its target and so still runs.
        var task = model.Tasks.GetSeasonTaskList().First(static task => task.CurTaskState == CardTaskState.Running);
        task.CurCompleteCount = task.targetCount;
        model.Tasks.SetSeasonTaskState(task.taskId, CardTaskState.Complete);
    }
}
