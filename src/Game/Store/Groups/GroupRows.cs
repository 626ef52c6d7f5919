using Engine;
using Game.Config.PlayerGroups;

namespace Game.Store;

/// <summary>
/// The rows of one table for a platform group, by commercial group and key. Of two rows with the same key the later one counts.
/// </summary>
internal sealed class GroupRows<T>(Func<T, int> keyOf)
    where T : IGroupRow
{
    private Dictionary<int, OrderedDictionary<int, T>> groups = [];

    public OrderedDictionary<int, T>? Of(int group) =>
        groups.GetValueOrDefault(group) ?? groups.GetValueOrDefault((int)CommercialUserType.NotPaidWithinRanges);

    /// <summary>
    /// An empty table changes nothing. A group whose rows do not apply gets none, and not those of another group.
    /// </summary>
    public bool Build(List<T> table, int platform, Predicate<T>? applies = null)
    {
        if (table.Count == 0)
        {
            Log.Warning($"The table of {typeof(T).Name} is empty");
            return false;
        }
        groups = [];
        foreach (var row in table.Where(row => row.Serves.Platforms.Contains(platform)))
        {
            foreach (var group in row.Serves.Groups)
            {
                groups.TryAdd(group, []);
                if (applies?.Invoke(row) ?? true)
                    groups[group][keyOf(row)] = row;
            }
        }
        return true;
    }
}
