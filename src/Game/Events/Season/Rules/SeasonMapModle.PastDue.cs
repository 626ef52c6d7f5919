using System.Text.Json;
using Engine;
using Game.Config.Season;
using Game.Tasks;
using Game.Wallet;
using Sdk.Core;
using Sdk.Storage;
using static Game.Events.Season.SeasonMapRewardState;

namespace Game.Events.Season;

// Rewards that were earned and not taken when a season ended, of either kind. The server no longer sends that season's levels, so
// the device keeps a copy.
public sealed partial class SeasonMapModle
{
    /// <summary>Grants everything that is left of the first ended season, and returns it.</summary>
    public static List<string> GrantPastDueSeasonReward()
    {
        if (CheckIsHaveDueSeasonActivity() is not [var (record, ladder), ..])
            return [];
        List<string> rewards = [];
        StorageManager.Instance.InOneWrite(() =>
        {
            rewards = TakeAll(record, ladder);
            Gifts.Grant(rewards, new(ItemChangeReason.BattlepassReward, "All") { data2 = "PastDueSeasonReward" });
        });
        return rewards;
    }

    /// <summary>A season whose levels cannot be found is left out.</summary>
    public static List<(StorageSeasonItem Record, SeasonLadder Ladder)> CheckIsHaveDueSeasonActivity() =>
        [
            .. from record in StorageSeasonMapHelper.All.Values
            where record.EndTime <= ServerMs && (!record.IsGetAllReward || FinishedTasks(record).Any())
            let ladder = ReadCopy(record.ActivityId) ?? ShippedLadder(record)
            where ladder is not null
            select (record, ladder),
        ];

    private static SeasonLadder? ReadCopy(string activityId)
    {
        try
        {
            return Utils.ReadFromLocal(CopyKey + activityId, "") is { Length: > 0 } copy ? SeasonText.ReadLevels(copy) : null;
        }
        catch (JsonException error)
        {
            Log.Warning($"The copy of the season {activityId} is of no use: {error.Message}");
            return null;
        }
    }

    // A save from another computer comes without the copy. The tasks in it say which season it was.
    private static SeasonLadder? ShippedLadder(StorageSeasonItem record)
    {
        var rows = QZ7CfgSeassonMapConfigManager.Instance.SeasonMapConfigList;
        var tasks = record.CurSeasonTaskList.Select(static task => task.TaskId).ToHashSet();
        var known = rows.Find(row => row.SeasonTaskIdList.Exists(tasks.Contains));
        return known is null ? null : new(rows.FindAll(row => row.SeasonId == known.SeasonId));
    }

    private static List<string> TakeAll(StorageSeasonItem record, SeasonLadder ladder)
    {
        var rewards = new List<string>();
        // A finished task counts even if its tickets were never taken on the map.
        foreach (var task in FinishedTasks(record).ToList())
        {
            var entries = CardTaskDataModle.Instance.GetTaskConfigByTaskId(task.TaskId)?.RewardItems ?? [];
            record.GoldenTicketNum += SeasonMapUtil.TicketsIn(entries).Sum();
            rewards.AddRange(SeasonMapUtil.GetRewardListExcludeGoldTicket(entries));
            task.CurTaskState = (int)CardTaskState.Rewarded;
        }
        Unlock(record, ladder);
        Take(record.NormalRewardStateDict, static row => row.NormalReward);
        if (record.IsBuySeasonTicket)
            Take(record.GoldenRewardStateDict, static row => row.SeasonReward);
        if (record.IsBuySeasonTicket && record.CompleteRewardState == (int)CanGet)
        {
            rewards.AddRange(ladder.First.CompleteReward);
            record.CompleteRewardState = (int)Rewarded;
        }
        record.IsGetAllReward = true;
        return rewards;

        void Take(StorageDictionary<int, int> line, Func<SeasonMapConfig, List<string>> rewardOf)
        {
            foreach (var row in ladder.Rows.Where(row => StateIn(line, row.SeasonLevel) == CanGet))
            {
                rewards.AddRange(rewardOf(row));
                line[row.SeasonLevel] = (int)Rewarded;
            }
        }
    }
}
