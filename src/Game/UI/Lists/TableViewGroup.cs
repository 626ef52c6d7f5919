namespace Game.UI;

/// <summary>The cells of one kind: those in their places by index, and the hidden ones that wait to be used again.</summary>
internal sealed class TableViewGroup
{
    public Dictionary<int, TableViewCell> Placed { get; } = [];

    public Stack<TableViewCell> Hidden { get; } = [];

    public void Hide(int index)
    {
        if (!Placed.Remove(index, out var cell))
            return;
        cell.Node.Active = false;
        Hidden.Push(cell);
    }

    public void QueueInvisible()
    {
        // A dictionary allows removals, unlike additions, while one goes through it.
        foreach (var index in Placed.Keys)
            Hide(index);
    }
}
