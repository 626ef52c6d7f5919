/*
 * Checks that the tables of each season agree with each other, with the pictures and with the map
 * strip, and reports what does not as faults. Check goes through the seasons one by one: first the
 * rows of the levels, then the season as a whole, then its tasks. The set of task ids in use is
 * passed along and grows with each season, so a later season is compared with those before it.
 */
using Engine;
using Game.Config;
using Game.Config.General;
using Game.Config.Season;

namespace Game.Events.Season;

/// <summary>Checks of the tables of the seasons.</summary>
internal static class SeasonTables
{
    private static QZ7CfgSeassonMapConfigManager File => QZ7CfgSeassonMapConfigManager.Instance;

    public static void Check(ConfigCheck check)
    {
        var game = QZ7CfgGameConfigManager.Instance;
        // A task moves one record in the save: in use twice, it would count for only one of the two.
        var taken = game.DailyTaskConfigList.Select(static row => row.TaskId).ToHashSet();
        // Tasks in a chain are daily tasks as well, so their ids count as taken too.
        taken.UnionWith(game.DailyTaskChainList.SelectMany(static chain => chain.TaskId));
        foreach (var season in SeasonInstance.All)
        {
            var rows = File.SeasonMapConfigList.FindAll(row => row.SeasonId == season.Id);
            CheckLevels(check, season, rows);
            check.At($"{File.ResourcePath}, season {season.Id}");
            var offer = File.SeasonUpLevelConfigList.Find(row => row.SeasonId == season.Id);
            // The checks below read the first and last row and the offer, so a season without them
            // is left here, and its tasks do not join the taken ones.
            if (rows.Count == 0 || offer is null)
            {
                check.Fault("lacks its levels or their offer");
                continue;
            }
            CheckWhole(check, season, rows[0], offer);
            CheckTasks(check, rows, taken);
        }
    }

    private static void CheckLevels(ConfigCheck check, SeasonInstance season, List<SeasonMapConfig> rows) =>
        check.Each(File, $"seasonmapconfig, season {season.Id}", rows, row =>
        {
            var at = rows.IndexOf(row);
            // Levels count from 1 without gaps in the order of the rows, so the row at index 4
            // must be level 5.
            if (row.SeasonLevel != at + 1)
                check.Fault($"should be level {at + 1}");
            // For the first row the index is -1, which yields null and so 0: the first level too
            // must need more than no tickets.
            if (row.NeedPoint <= (rows.ElementAtOrDefault(at - 1)?.NeedPoint ?? 0))
                check.Fault("needs no more tickets than the level before it");
            // The table repeats a position that SeasonStrip can work out. Rounding in the table is
            // allowed for: 0.3333 passes for a third, 0.33 does not.
            if (Math.Abs(row.ReferenceSliderValue - SeasonStrip.TrackShare(at + 1, rows.Count)) > 0.0005f)
                check.Fault("stops the vessel beside its marker");
            if (row.LevelRewardName != SeasonStrip.PanelName(at + 1))
                check.Fault("fills the panel of another level, or none");
            CheckPrize(check, row.NormalReward);
            CheckPrize(check, row.SeasonReward);
            // An icon needs four pictures in the season's atlas: closed and open, each plain and
            // golden.
            foreach (var look in (string[])["", "_Open", "-gold", "-gold_Open"])
                check.Sprite(season.Sprite(row.SeasonBoxIcon + look));
        });

    private static void CheckWhole(ConfigCheck check, SeasonInstance season, SeasonMapConfig first, SeasonUpLevelConfig offer)
    {
        CheckPrize(check, first.CompleteReward);
        CheckPrize(check, offer.RewardItemList);
        check.Text(season.NameKey);
        // A prefab that is missing and one without the strip's content both end as null here, and
        // so give the same fault.
        if (Resources.Load<GameObject>($"UI/{season.Folder}/{first.SceneName}")?.TryFind(SeasonStrip.Content) is null)
            check.Fault($"names \"{first.SceneName}\", which is no strip");
        // The three rows follow one another from TicketShopId; for the regatta they are 26, 27 and
        // 28.
        if (!season.Sells(first, offer))
            check.Fault($"must sell the shop rows {season.TicketShopId} to {season.LevelsShopId}");
    }

    /// <param name="taken">The daily tasks, and those of the seasons before.</param>
    private static void CheckTasks(ConfigCheck check, List<SeasonMapConfig> rows, HashSet<int> taken)
    {
        // The first level's row speaks for the whole season; the task lists of the other rows are
        // not read.
        var ids = rows[0].SeasonTaskIdList;
        var tasks = QZ7CfgGameConfigManager.Instance.TaskConfigList.FindAll(task => ids.Contains(task.Id));
        // The counts differ when an id has no row in the task table, and also when the list names
        // an id twice.
        if (tasks.Count != ids.Count || tasks.Exists(task => taken.Contains(task.Id)))
            check.Fault("names a task that does not exist, or that is also a daily task or another season's");
        // Added after the test, or the season would clash with its own tasks.
        taken.UnionWith(ids);
        // NeedPoint rises from row to row, so the last one is the total needed. Thirty tasks of 3
        // tickets give 90, too few for a last level at 100.
        if (tasks.Sum(static task => SeasonMapUtil.TicketsIn(task.RewardItems).Sum()) < rows[^1].NeedPoint)
            check.Fault("cannot be finished by its tasks");
    }

    private static void CheckPrize(ConfigCheck check, List<string> entries)
    {
        check.Above("rewards", entries.Count);
        check.Entries(entries);
        // The sum in CheckTasks counts the tickets of tasks alone, so a prize must not hold any.
        if (SeasonMapUtil.TicketsIn(entries).Any())
            check.Fault("gives golden tickets, which count only when a task pays them");
    }
}
