namespace Game.UI;

/// <summary>Lays the cells of a <see cref="TableView"/> out along one axis, and keeps only the visible ones.</summary>
public sealed partial class Internal_TableView(
    TableView owner,
    Internal_TableView.DelegateNumberOfCells numberOfCells,
    Internal_TableView.DelegateSizeOfIndex sizeOfIndex,
    Internal_TableView.DelegateTransformOfIndex transformOfIndex,
    Internal_TableView.DelegateOnInitCell onInitCell,
    Internal_TableView.DelegateIdentifierOfIndex? identifierOfIndex,
    Internal_TableView.DelegateOnCellMove? onCellMove,
    bool centralized
)
{
    private const string DEFAULT_IDENTIFIER = "default.identifier";

    // Cells kept beyond each end of the view.
    private const int Spare = 1;

    private readonly Dictionary<string, TableViewGroup> groups = [];

    // Where each cell begins, from the top or left of the content; one more for the end of the last.
    private float[] starts = [0];
    private float followed;
    private float followedLength;
    private bool isReleased;

    public delegate int DelegateNumberOfCells(Internal_TableView tbView);

    public delegate float DelegateSizeOfIndex(Internal_TableView tbView, int index);

    /// <summary>Asks <see cref="DequeueReusabelCell"/> first, and makes a cell only when there is none.</summary>
    public delegate TableViewCell DelegateTransformOfIndex(Internal_TableView tbView, int index);

    public delegate void DelegateOnInitCell(TableViewCell cell, int index);

    public delegate string DelegateIdentifierOfIndex(Internal_TableView tbView, int index);

    public delegate void DelegateOnCellMove(TableViewCell cell, int index);

    public int MinVisibleIndex { get; private set; }

    public int MaxVisibleIndex { get; private set; }

    private int Count => starts.Length - 1;

    private int Axis => owner.vertical ? 1 : 0;

    private float ViewLength => owner.Node.Size[Axis];

    // Rows stay as wide as the list.
    private Vector2 FarEdge => owner.vertical ? Vector2.One : Vector2.UnitY;

    /// <summary>How far the content is scrolled, from its top or left.</summary>
    private float Scrolled
    {
        get => owner.vertical ? owner.content.Anchored.Y : -owner.content.Anchored.X;
        set => owner.content.Anchored = owner.vertical ? new Vector2(0, value) : new Vector2(-value, 0);
    }

    private float MostScrolled => Math.Max(0, owner.content.Size[Axis] - ViewLength);

    /// <summary>See <see cref="TableView.ReloadData"/>.</summary>
    public void ReloadData(TableView.ReloadType reloadType, int startIndex, bool indexAtCenter, bool clearCell)
    {
        // The data may arrive after the list is gone.
        if (isReleased || !owner)
            return;
        if (clearCell)
            groups.Clear();
        foreach (var group in groups.Values)
            group.QueueInvisible();
        var length = owner.content.Size[Axis];
        Measure();
        if (reloadType != TableView.ReloadType.Keep)
            owner.ScrollRect.Halt();
        var before = Scrolled;
        Scrolled = reloadType switch
        {
            TableView.ReloadType.Keep when owner.content.Size[Axis] == length => Scrolled,
            TableView.ReloadType.Keep => Math.Clamp(Scrolled, 0, MostScrolled),
            TableView.ReloadType.ScrollTo when Count > 0 => Centring(startIndex),
            TableView.ReloadType.ScrollTo => 0,
            // From beyond its foot or right edge, the list glides into the view.
            _ => -ViewLength,
        };
        // It may have glided back by the next look.
        if (Scrolled != before)
            followed = float.NaN;
        MinVisibleIndex = 0;
        MaxVisibleIndex = -1;
        Show();
    }

    /// <summary>The cell of that index's kind that was hidden last, or null.</summary>
    public TableViewCell? DequeueReusabelCell(int index) => GroupOf(index).Hidden.TryPop(out var cell) ? cell : null;

    public TableViewCell? GetCell(int index) =>
        index < MinVisibleIndex || index > MaxVisibleIndex ? null : GroupOf(index).Placed.GetValueOrDefault(index);

    /// <summary>The upper left corner in the content, y up, and the size.</summary>
    public (Vector2 Corner, Vector2 Size) GetCellRect(int index) =>
        owner.vertical
            ? (new Vector2(0, -starts[index]), new Vector2(owner.Node.Size.X, Length(index)))
            : (new Vector2(starts[index], 0), new Vector2(Length(index), owner.Node.Size.Y));

    /// <summary>Called once a frame: notices when the content has moved, also by code, or the view has another length.</summary>
    internal void Follow()
    {
        if (Scrolled != followed || ViewLength != followedLength)
            OnMove(owner.content.Anchored);
    }

    /// <summary>The list is gone: later reloads do nothing.</summary>
    public void OnRelease() => isReleased = true;

    /// <summary>Lets the cells follow the content, and tells of each. The place given changes nothing.</summary>
    public void OnMove(Vector2 position)
    {
        if (Count == 0)
            return;
        followed = Scrolled;
        followedLength = ViewLength;
        Show();
        var first = IndexAt(followed);
        var last = IndexAt(followed + ViewLength);
        ShowPinned(first, last);
        OnMoved(first, last);
        if (onCellMove is null)
            return;
        for (var i = MinVisibleIndex; i <= MaxVisibleIndex; i++)
            if (GetCell(i) is { } cell)
                onCellMove(cell, i);
    }

    private void Measure()
    {
        var margins = owner.Offset;
        var size = owner.Node.Size;
        starts = new float[Math.Max(0, numberOfCells(this)) + 1];
        starts[0] = owner.vertical ? margins.Y : margins.X;
        for (var i = 0; i < Count; i++)
            starts[i + 1] = starts[i] + sizeOfIndex(this, i);
        var length = starts[^1] + (owner.vertical ? margins.W : margins.Z + owner.AppendWidthAdEnd);
        if (centralized && owner.vertical && length < ViewLength)
        {
            var shift = (ViewLength - starts[^1] - starts[0]) / 2;
            for (var i = 0; i <= Count; i++)
                starts[i] += shift;
            length = ViewLength;
        }
        size[Axis] = length;
        owner.content.AnchorMax = FarEdge;
        owner.content.Size = size;
    }

    private void Show()
    {
        if (Count == 0)
            return;
        var min = Math.Max(0, IndexAt(Scrolled) - Spare);
        var max = Math.Min(Count - 1, IndexAt(Scrolled + ViewLength) + Spare);
        for (var i = MinVisibleIndex; i <= MaxVisibleIndex; i++)
            if (i < min || i > max)
                GroupOf(i).Hide(i);
        MinVisibleIndex = min;
        MaxVisibleIndex = max;
        for (var i = min; i <= max; i++)
            Place(i);
        OnShown();
    }

    /// <summary>For lists that ride on an arc.</summary>
    partial void OnShown();

    /// <summary>For lists that fade at their ends.</summary>
    partial void OnMoved(int first, int last);

    private void Place(int index)
    {
        var group = GroupOf(index);
        if (group.Placed.ContainsKey(index))
            return;
        var cell = transformOfIndex(this, index);
        group.Placed[index] = cell;
        var node = cell.Node;
        if (node.Parent != owner.content)
            node.SetParent(owner.content);
        node.AnchorMin = Vector2.UnitY;
        node.AnchorMax = FarEdge;
        node.Pivot = new Vector2(0.5f);
        node.Scale = Vector2.One;
        if (owner.vertical)
            node.Size = node.Size with { X = owner.Node.Size.X };
        node.Anchored = Middle(index);
        node.Active = true;
        onInitCell(cell, index);
    }

    private TableViewGroup GroupOf(int index)
    {
        var kind = identifierOfIndex?.Invoke(this, index) ?? DEFAULT_IDENTIFIER;
        if (!groups.TryGetValue(kind, out var group))
        {
            group = new TableViewGroup();
            groups[kind] = group;
        }
        return group;
    }

    private int IndexAt(float offset)
    {
        var at = Array.BinarySearch(starts, offset);
        // Between two starts, the search answers the complement of the later one.
        return InList(at < 0 ? ~at - 1 : at);
    }

    // The index, or the nearest one that the list has.
    private int InList(int index) => Math.Clamp(index, 0, Count - 1);

    private float Length(int index) => starts[index + 1] - starts[index];

    // Where the cell is anchored: a row in the middle of the content's width, a column from its left.
    private Vector2 Middle(int index)
    {
        var (corner, size) = GetCellRect(index);
        return corner + new Vector2(owner.vertical ? 0 : size.X, -size.Y) / 2;
    }

    /// <summary>The scroll that brings a cell as near to the middle as the content allows.</summary>
    private float Centring(int index) =>
        Math.Clamp(starts[InList(index)] + (Length(InList(index)) - ViewLength) / 2, 0, MostScrolled);
}
