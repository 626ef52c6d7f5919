/*
 * Draws a day's set from the config tables and holds it as an ordered chain list, the tasks of
 * each chain and a final reward id. InitConfigPre must run first, because it fills the lookups by
 * group and type that the draw reads. GetRandomDailyTask picks a pool by the player's Standing,
 * lets one of the two searches fill the chains, then draws the final reward. For a set that was
 * saved earlier, the setters put the same state back without a draw.
 */
using Engine;
using Game.Cards.Rules;
using Game.Config;
using Game.Config.General;
using Game.Config.Rooms;
using Game.Rooms;
using Sdk.Core;

namespace Game.Tasks;

/// <summary>Draws a day's chains of tasks and their final reward from the tables, and holds the current ones.</summary>
public sealed partial class DailyTaskModle : Singletion<DailyTaskModle>
{
    /// <summary>
    /// Task ids by group, without duplicates. Each id in here also has an entry in idToTypeDic, so
    /// a task drawn from a group can be looked up there unchecked.
    /// </summary>
    private readonly Dictionary<int, List<int>> groupToTasksDic = [];
    private readonly Dictionary<int, int> idToTypeDic = [];
    private List<DailyTaskConfig> tableDailyTaskConfigs = [];
    /// <summary>
    /// Holds the order of the chains, while chainTasksDic holds their tasks; an id in one must also
    /// be in the other, or building the result fails on the lookup.
    /// </summary>
    private List<int> chainList = [];
    private Dictionary<int, List<int>> chainTasksDic = [];
    private int finalRewardId;

    /// <summary>
    /// The tables store these as plain numbers that are cast, so the order of the members is part
    /// of the data format.
    /// </summary>
    public enum ChainCheckType
    {
        Day,
        LevelCount,
        LeftRoom,
    }

    /// <summary>
    /// Cast from table numbers too: None is -1, so UseRepeat is 0, UseSelf 1 and Merge 2.
    /// </summary>
    public enum ChainMergeRule
    {
        None = -1,
        UseRepeat,
        UseSelf,
        Merge,
    }

    /// <summary>
    /// The values that decide the pool and the final reward: the number of the set, from 1, the levels won, and the rooms still
    /// locked.
    /// </summary>
    public readonly record struct Standing(int Day, int LevelCount, int LeftRoom)
    {
        /// <summary>
        /// Both ends count. [1, 7] fits the values 1 to 7, [3] fits 3 alone, and an empty range
        /// fits nothing. An unknown check type is compared as -1, which an ordinary range from 0
        /// upwards does not contain.
        /// </summary>
        public bool Fits(int checkType, List<int> range)
        {
            if (range.Count == 0)
                return false;
            var value = (ChainCheckType)checkType switch
            {
                ChainCheckType.Day => Day,
                ChainCheckType.LevelCount => LevelCount,
                ChainCheckType.LeftRoom => LeftRoom,
                _ => -1,
            };
            var last = range.Count > 1 ? range[1] : range[0];
            return range[0] <= value && value <= last;
        }
    }

    /// <summary>Null for a set without one.</summary>
    public DailyTaskFinalReward? FinalReward => Tables.DailyTaskFinalRewardList.Find(row => row.Id == finalRewardId);

    private static QZ7CfgGameConfigManager Tables => QZ7CfgGameConfigManager.Instance;

    /// <summary>
    /// The save counts the sets already made, hence the plus one. The rooms left come from ids:
    /// with a last room id of 12 and 9 as the highest unlocked, 3 are left.
    /// </summary>
    private static Standing Player =>
        new(
            StorageDailyTaskHelper.Instance.DailyTaskDay + 1,
            CardPassModle.LevelsWon,
            (HomeConfigModel.Instance.GetRoomList().LastOrDefault()?.Id ?? 0) - RoomManager.Instance.CurrentMaxUnlockRoom
        );

    public bool InitConfigPre()
    {
        groupToTasksDic.Clear();
        idToTypeDic.Clear();
        tableDailyTaskConfigs = QZ7Utils.GetDailyTaskList();
        var tasks = QZ7Utils.GetTaskList();
        foreach (var row in tableDailyTaskConfigs)
        {
            // A daily row whose task is missing from the task table is passed over silently; one
            // whose task has another type is logged as well.
            if (tasks.Find(task => task.Id == row.TaskId) is not { } task)
                continue;
            if (task.TaskType != (int)CardTaskType.DailyTask)
            {
                Log.Error($"Task {task.Id} is no daily task");
                continue;
            }
            if (!groupToTasksDic.TryGetValue(row.GroupId, out var group))
            {
                group = [];
                groupToTasksDic[row.GroupId] = group;
            }
            if (!group.Contains(task.Id))
                group.Add(task.Id);
            // A task listed in several groups keeps the type from its first row.
            idToTypeDic.TryAdd(task.Id, task.TargetType);
        }
        // Judges the table alone: true means that it has rows, not that a row passed the checks
        // above.
        if (tableDailyTaskConfigs.Count > 0)
            return true;
        Log.Warning("There are no daily tasks");
        return false;
    }

    /// <summary>
    /// Makes a new set for the player, or for another standing, and returns its tasks, chain by chain; none when no pool fits.
    /// </summary>
    public List<DailyTaskConfig> GetRandomDailyTask(Standing? asIf = null)
    {
        var standing = asIf ?? Player;
        // New lists rather than cleared ones, so a caller that still holds the earlier chain list
        // does not see it change.
        chainList = [];
        chainTasksDic = [];
        if (PoolFor(standing) is not { } pool || pool.ChainsPool.Count + pool.GroupPool.Count == 0)
            return [];
        // Ready-made chains win: the group templates are used only when the pool has no chains.
        // Both searches remove entries from the list they are given, so they get copies and the
        // table stays whole.
        var isAssigned =
            pool.ChainsPool.Count > 0
                ? AssignChain([.. pool.ChainsPool], pool.AssignCount)
                : AssignGroup([.. pool.GroupPool], pool.AssignCount);
        // A failed search has taken back its candidates, so the chains are empty here, in line
        // with the empty result.
        if (!isAssigned)
        {
            Log.Error($"Pool {pool.Id} cannot fill {pool.AssignCount} chains of daily tasks");
            return [];
        }
        finalRewardId = AssignFinalReward(standing);
        // The row cannot be null: ready-made chains were checked for it, and group members come
        // from these very rows.
        return [.. chainList.SelectMany(chain => chainTasksDic[chain]).Select(static task => DailyRow(task)!)];
    }

    public IReadOnlyList<int> GetDailyTaskChains() => chainList;

    public void SetDailyTaskChains(IEnumerable<int> chains) => chainList = [.. chains];

    public void SetDailyTaskChainTasksDic(IReadOnlyDictionary<int, List<int>> dic) =>
        chainTasksDic = dic.ToDictionary(static chain => chain.Key, static chain => chain.Value.ToList());

    public int GetDailyTaskFinalRewardId() => finalRewardId;

    public void SetDailyTaskFinalRewardId(int finalRwdId) => finalRewardId = finalRwdId;

    public IReadOnlyList<int>? GetChain(int chainId) => chainTasksDic.GetValueOrDefault(chainId);

    private static DailyTaskConfig? DailyRow(int taskId) => Instance.tableDailyTaskConfigs.Find(row => row.TaskId == taskId);

    private static DailyTaskChainPool? PoolFor(Standing standing)
    {
        // Within each rule the first fitting pool in table order wins, so the order of rows
        // matters when ranges overlap.
        var fitting = Tables.DailyTaskChainPoolList.FindAll(pool => standing.Fits(pool.CheckType, pool.CheckRange));
        // A pool with UseSelf goes before all others; one without a rule is never taken.
        return fitting.Find(static pool => (ChainMergeRule)pool.MergeRule is ChainMergeRule.UseSelf)
            ?? fitting.Find(static pool => (ChainMergeRule)pool.MergeRule is ChainMergeRule.UseRepeat or ChainMergeRule.Merge);
    }

    private static int AssignFinalReward(Standing standing)
    {
        // Rows by day come first, and rows by level count are looked at only when no day row fits.
        // Rows with LeftRoom are not considered here.
        foreach (var type in (ChainCheckType[])[ChainCheckType.Day, ChainCheckType.LevelCount])
        {
            var rows = Tables.DailyTaskFinalRewardList.FindAll(row =>
                row.CheckType == (int)type && standing.Fits(row.CheckType, row.CheckRange)
            );
            if (rows.Count > 0)
                return rows[Utils.RandomByWeight(rows.ConvertAll(static row => row.Weight))].Id;
        }
        // Stands for no reward, as long as no row has the id 0.
        return 0;
    }
}
