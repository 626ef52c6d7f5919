/*
 * Reports faulty rows in the tables of tasks, chain pools and daily gifts. Check first gathers the
 * known group and chain ids, then walks the three tables and hands each problem to ConfigCheck.
 * TasksFeature registers it among the game's checks.
 */
using Game.Common;
using Game.Config;
using Game.Config.General;
using Game.Wallet;

namespace Game.Tasks;

/// <summary>Checks of the tables of gifts and tasks, beyond known items, sprites and texts.</summary>
internal static class TaskTables
{
    public static void Check(ConfigCheck check)
    {
        var file = QZ7CfgGameConfigManager.Instance;
        var groups = file.DailyTaskConfigList.Select(static row => row.GroupId).ToHashSet();
        var chains = file.DailyTaskChainList.Select(static row => row.Id).ToHashSet();
        check.Each(file, "taskconfig", file.TaskConfigList, id: null, row =>
        {
            // The type is tested first, so NeedsConditions is asked only about types that the enum
            // defines.
            if (!Enum.IsDefined((CardTaskTargetType)row.TargetType))
                check.Fault("counts nothing that the game reports");
            else if (row.TargetConditions.Count == 0 && CardTaskEntity.NeedsConditions((CardTaskTargetType)row.TargetType))
                check.Fault("needs TargetConditions");
        });
        check.Each(file, "dailytaskchainpool", file.DailyTaskChainPoolList, row =>
        {
            check.Above("AssignCount", row.AssignCount);
            row.ChainsPool.ForEach(chain => check.Known("chain", chains, chain));
            // A template holds group ids joined by dashes: "3-5" has both 3 and 5 looked up among
            // the groups of the daily tasks.
            foreach (var group in row.GroupPool.SelectMany(static template => template.Split('-')))
                check.Known("group", groups, StringUtils.StringToInt(group));
        });
        check.Each(file, "dailysign", file.DailySignList, id: null, row =>
        {
            // Worked out anew for each row, so every row of a bad week is reported. It matters
            // because DailySignModel drops the whole calendar when one week has too few rows.
            var week = file
                .DailySignList.Where(other => other.GroupIndex == row.GroupIndex)
                .Select(static other => other.Daily)
                .Order();
            // The sorted days must be exactly 1 to 7, so a gap, a double or an eighth day fails.
            if (!week.SequenceEqual(Enumerable.Range(1, DailySignModel.SIGN_DAYS)))
                check.Fault("is in a week that has not the days 1 to 7");
            if (row.Tag.Length > 0)
                check.Text(row.Tag);
            // Only special gifts pass their title on to the reward window, so ordinary rows may
            // leave it out.
            if (row.RewardType > 0)
                check.Text(row.RewardTitle);
            if (row.RewardType == (int)DailySignRewardType.Skin)
                check.Sprite(row.SkinIcon);
        });
    }
}
