/*
 * Binds a race's sheets to typed row lists. The constructor only pairs each sheet name with a
 * callback that stores its rows; RacedConfigManager then hands the text to InitConfig, on a new
 * instance for each load.
 */
namespace Game.Config.Race;

/// <summary>The leaderboard race of one event. It comes with the event's own text and has no file.</summary>
public sealed class RankConfigManager : ConfigManager
{
    public RankConfigManager()
        : base(null)
    {
        Sheet<RankBase>("rankbase", rows => RankBaseList = rows);
        Sheet<RankReward>("rankreward", rows => RankRewardList = rows);
        Sheet<AIData>("aidata", rows => AIDataList = rows);
        Sheet<AIGlobal>("aiglobal", rows => AIGlobalList = rows);
        Sheet<AIPut>("aiput", rows => AIPutList = rows);
        Sheet<AIRandomName>("airandomname", rows => AIRandomNameList = rows);
    }

    /// <summary>
    /// Starts empty; the callback puts in another list, so a reference taken earlier keeps the old
    /// rows.
    /// </summary>
    public List<RankBase> RankBaseList { get; private set; } = [];
    public List<RankReward> RankRewardList { get; private set; } = [];
    public List<AIData> AIDataList { get; private set; } = [];
    public List<AIGlobal> AIGlobalList { get; private set; } = [];
    public List<AIPut> AIPutList { get; private set; } = [];
    public List<AIRandomName> AIRandomNameList { get; private set; } = [];
}
