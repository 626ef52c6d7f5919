using Engine;
using Game.Common;

namespace Game.Tasks;

// Two searches for a day's chains. Each tries a candidate, searches for the rest, and drops the candidate when there is no
// solution.
public sealed partial class DailyTaskModle
{
    private IEnumerable<int> ChosenTasks => chainTasksDic.Values.SelectMany(static tasks => tasks);

    /// <summary>From ready-made chains, of which no two may share a task.</summary>
    private bool AssignChain(List<int> candidates, int count)
    {
        while (count > 0 && candidates.Count >= count)
        {
            // When all that are left are needed, they keep the order of the table.
            var place = candidates.Count == count ? 0 : Host.Random.Next(candidates.Count);
            var id = candidates[place];
            candidates.RemoveAt(place);
            var tasks = Tables.DailyTaskChainList.Find(chain => chain.Id == id)?.TaskId ?? [];
            var isFree =
                tasks.Count > 0
                && tasks.TrueForAll(static task => DailyRow(task) is not null)
                && !ChosenTasks.Intersect(tasks).Any();
            if (isFree && TryWith(id, [.. tasks], () => AssignChain([.. candidates], count - 1)))
                return true;
        }
        return count == 0;
    }

    /// <summary>From templates as "3-7", a group for each step. No two tasks of the set count the same thing.</summary>
    private bool AssignGroup(List<string> templates, int count)
    {
        while (count > 0 && templates.Count > 0)
        {
            var place = Host.Random.Next(templates.Count);
            // Named after the day, so that it is no chain of another day.
            var id = StringUtils.StringToInt($"{Days.Today}0{chainList.Count}");
            if (Fill(templates[place]) is { } tasks && TryWith(id, tasks, () => AssignGroup([.. templates], count - 1)))
                return true;
            templates.RemoveAt(place);
        }
        return count == 0;
    }

    private List<int>? Fill(string template)
    {
        var types = ChosenTasks.Select(task => idToTypeDic[task]).ToHashSet();
        var tasks = new List<int>();
        foreach (var group in template.Split('-'))
        {
            var members = groupToTasksDic.GetValueOrDefault(StringUtils.StringToInt(group)) ?? [];
            var free = members.FindAll(task => !types.Contains(idToTypeDic[task]));
            if (free.Count == 0)
                return null;
            var drawn = free[Host.Random.Next(free.Count)];
            tasks.Add(drawn);
            types.Add(idToTypeDic[drawn]);
        }
        return tasks;
    }

    private bool TryWith(int chainId, List<int> tasks, Func<bool> theRest)
    {
        chainList.Add(chainId);
        chainTasksDic[chainId] = tasks;
        if (theRest())
            return true;
        chainList.Remove(chainId);
        chainTasksDic.Remove(chainId);
        return false;
    }
}
