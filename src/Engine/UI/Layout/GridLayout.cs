namespace Engine.UI;

/// <summary>Arranges the active children in rows of equal cells, from the upper left.</summary>
public sealed class GridLayout : Layout
{
    /// <summary>Begins in the upper left corner.</summary>
    public GridLayout() => Align = TextAlign.TopLeft;

    /// <summary>Size of a cell.</summary>
    public Vector2 Cell
    {
        get;
        set => Set(ref field, value);
    } = new(100);

    /// <summary>Space between cells.</summary>
    public Vector2 Spacing
    {
        get;
        set => Set(ref field, value);
    }

    /// <summary>Cells in a row; 0 is as many as fit.</summary>
    public int Columns
    {
        get;
        set => Set(ref field, value);
    }

    /// <summary>An unfinished last row stands in the middle below the others.</summary>
    public bool CentresRest
    {
        get;
        set => Set(ref field, value);
    }

    internal override float Needed(int axis)
    {
        var (_, columns, rows) = Count();
        return Margins(axis).Both + Length(axis, axis == 0 ? columns : rows);
    }

    internal override void Arrange(int axis)
    {
        var (count, columns, rows) = Count();
        var (start, both) = Margins(axis);
        var first = start + (Node.Size[axis] - both - Length(axis, axis == 0 ? columns : rows)) * Align.Lead(axis);
        var i = 0;
        var step = Cell[axis] + Spacing[axis];
        var rest = count % columns;
        var inset = CentresRest && axis == 0 && rest > 0 ? (columns - rest) * step / 2 : 0;
        foreach (var child in Node.Children)
        {
            if (!Takes(child, 0) || !Takes(child, 1))
                continue;
            Resize(child, axis, Cell[axis]);
            var number = axis == 0 ? i % columns : i / columns;
            var isInLastRow = i >= count - rest;
            Place(child, axis, first + number * step + (isInLastRow ? inset : 0));
            i++;
        }
    }

    private float Length(int axis, int count) => count == 0 ? 0 : count * (Cell[axis] + Spacing[axis]) - Spacing[axis];

    private (int Count, int Columns, int Rows) Count()
    {
        var count = 0;
        foreach (var child in Node.Children)
            if (Takes(child, 0) && Takes(child, 1))
                count++;
        var room = Node.Size.X - Margins(0).Both + Spacing.X;
        var columns = Columns > 0 ? Columns : Math.Max(1, (int)((room + 0.01f) / (Cell.X + Spacing.X)));
        return (count, columns, (count + columns - 1) / columns);
    }
}
