namespace Game.Frame;

/// <summary>
/// Sorts things by the names that each must come after. A name that does not exist or leads in a circle becomes a sentence in the
/// list of faults.
/// </summary>
internal static class Turns
{
    /// <summary>Puts each thing behind all the things that it names. Otherwise the given order stays.</summary>
    public static List<T> InOrder<T>(
        IReadOnlyCollection<T> all,
        Func<T, string> nameOf,
        Func<T, IEnumerable<string>> after,
        List<string> faults
    )
    {
        var byName = all.ToLookup(nameOf);
        var row = new List<T>();
        var path = new List<string>();
        foreach (var each in all)
            Place(each);
        return row;

        void Place(T each)
        {
            var name = nameOf(each);
            if (row.Contains(each))
                return;
            var start = path.IndexOf(name);
            if (start >= 0)
            {
                faults.Add($"These come after one another in a circle: {string.Join(", ", path[start..])}.");
                return;
            }
            path.Add(name);
            foreach (var earlier in after(each))
            {
                if (!byName.Contains(earlier))
                    faults.Add($"'{name}' comes after '{earlier}', but there is no such name.");
                foreach (var one in byName[earlier])
                    Place(one);
            }
            path.RemoveAt(path.Count - 1);
            row.Add(each);
        }
    }

    /// <summary>
    /// Inserts further names into a fixed order. <paramref name="after"/> says which name each of them follows; several that
    /// follow the same one keep their order. Null stands for a name that is in the fixed order already.
    /// </summary>
    public static List<string> Insert(
        IReadOnlyCollection<string> plan,
        IReadOnlyDictionary<string, string?> after,
        List<string> faults
    )
    {
        var added = after.Where(step => !plan.Contains(step.Key)).ToLookup(static step => step.Value, static step => step.Key);
        var row = new List<string>();
        foreach (var name in plan)
            Place(name);

        foreach (var (name, earlier) in after)
        {
            if (plan.Contains(name))
            {
                if (earlier is not null)
                    faults.Add($"The step '{name}' at home has its place in WorldCheckModel: it cannot ask for another.");
            }
            else if (earlier is null)
                faults.Add(
                    $"The step '{name}' at home has no place. Say which one it comes after: AtHome(…, after: \"CheckDailySign\")."
                );
            else if (!row.Contains(name))
                faults.Add(
                    after.ContainsKey(earlier)
                        ? $"The step '{name}' at home comes after '{earlier}', which has no place itself, or waits for it in a circle."
                        : $"The step '{name}' at home comes after '{earlier}', but there is no such step."
                );
        }
        return row;

        // What comes after an added step follows it at once.
        void Place(string name)
        {
            row.Add(name);
            foreach (var next in added[name])
                Place(next);
        }
    }
}
