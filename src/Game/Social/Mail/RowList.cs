using Engine;

namespace Game.Social;

internal static class RowList
{
    /// <summary>
    /// A row for each id, named by it. Existing rows stay, so that a new list does not replace one while the player taps it.
    /// </summary>
    public static void Show<T>(GameObject content, string tree, IEnumerable<string> ids, Action<T, string> fill)
        where T : Component, new()
    {
        var wanted = ids.ToList();
        foreach (var row in content.Children.ToList())
            if (row.Get<T>() is null || !wanted.Contains(row.Name))
                row.Destroy();
        // From last to first, because each row is put in front of all others.
        foreach (var id in Enumerable.Reverse(wanted))
        {
            if (content.Children.FirstOrDefault(each => each.Name == id) is not { } row)
            {
                row = GameObject.Instantiate(Resources.Load<GameObject>(tree)!, content);
                row.Name = id;
                fill(row.Add<T>(), id);
            }
            row.SetFirst();
        }
    }
}
