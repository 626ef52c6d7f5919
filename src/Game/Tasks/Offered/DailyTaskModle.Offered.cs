using System.Runtime.CompilerServices;
using Game.Config.General;

namespace Game.Tasks;

public sealed partial class DailyTaskModle
{
    private const int SpecialTaskId = 31004;

    /// <summary>Nothing to do: the tables are read by <see cref="InitConfigPre"/>.</summary>
    public void Init() { }

    /// <summary>Nothing to do: the set stays.</summary>
    public void Destory() { }

    public IReadOnlyDictionary<int, List<int>> GetDailyTaskChainTasksDic() => chainTasksDic;

    /// <summary>The same as without a count: the pool sets the number of chains.</summary>
    [OverloadResolutionPriority(-1)]
    public List<DailyTaskConfig> GetRandomDailyTask(int _) => GetRandomDailyTask();

    /// <summary>Makes sure of the one special task, where the table has it: it takes the last place.</summary>
    public static void FirstReplaceSpecialDailyTask(List<DailyTaskConfig> tempDailyTaskConfigs)
    {
        if (
            tempDailyTaskConfigs.Count > 0
            && !tempDailyTaskConfigs.Exists(static row => row.TaskId == SpecialTaskId)
            && DailyRow(SpecialTaskId) is { } special
        )
            tempDailyTaskConfigs[^1] = special;
    }
}
