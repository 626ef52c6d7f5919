using Engine;
using Engine.UI;

namespace Game.UI;

/// <summary>
/// A long list on a scroll view that keeps only as many cells as can be seen, in rows, or in columns when the view scrolls
/// sideways. The first child of the content is the template; <see cref="OnItemRender"/> fills a cell with the data of its number.
/// </summary>
public sealed class ScrollList : Component
{
    private readonly Dictionary<int, GameObject> shown = [];
    private readonly Stack<GameObject> free = [];
    private ScrollView view = null!;
    private GameObject content = null!;
    private GameObject item = null!;
    private Vector2 seen;
    private int childCount;

    public Action<int, GameObject>? OnItemRender { get; set; }

    /// <summary>Called once for each new cell.</summary>
    public Action<GameObject>? OnItemCreate { get; set; }

    /// <summary>Cells beside each other.</summary>
    public int MaxPerLine
    {
        get;
        set
        {
            field = Math.Max(1, value);
            if (childCount > 0)
                ChildCount = childCount;
        }
    } = 1;

    public Vector2 Spacing { get; set; } = new(10);

    /// <summary>Margins of the content: left, top, right, bottom.</summary>
    public Vector4 Padding { get; set; }

    /// <summary>Where the lines lie across the view: at its left or top (0), in its middle, at its right or foot (1).</summary>
    public float Across { get; set; } = 0.5f;

    /// <summary>Number of data rows; setting it shows all visible cells anew.</summary>
    public int ChildCount
    {
        get => childCount;
        set
        {
            childCount = Math.Max(0, value);
            var lines = (childCount + MaxPerLine - 1) / MaxPerLine;
            var place = view.Normalised;
            var size = content.Size;
            var ends = Ends;
            size[Along] = Math.Max(0, lines * Step[Along] - Spacing[Along]) + ends.Start + ends.End;
            content.Size = size;
            view.Normalised = place;
            RefreshViewItem();
        }
    }

    // The axis of the scrolling: 0 sideways, 1 up and down.
    private int Along => view.Horizontal && !view.Vertical ? 0 : 1;

    private Vector2 Step => item.Size + Spacing;

    private (float Start, float End) Ends => Along == 0 ? (Padding.X, Padding.Z) : (Padding.Y, Padding.W);

    /// <summary>Fills all visible cells anew.</summary>
    public void RefreshViewItem()
    {
        foreach (var cell in shown.Values)
            Give(cell);
        shown.Clear();
        Fill();
    }

    /// <summary>Adds a row to the data, at this index.</summary>
    public void AddChild(int index)
    {
        if (index >= 0)
            ChildCount++;
    }

    /// <summary>Shows the data on copies of another template, from the first cell on.</summary>
    public void SetItem(GameObject child)
    {
        foreach (var cell in shown.Values.Concat(free))
            cell.Destroy();
        shown.Clear();
        free.Clear();
        item = child;
        BackTop();
        ChildCount = childCount;
    }

    /// <summary>Scrolls to the first cell.</summary>
    public void BackTop() => view.Normalised = Vector2.UnitY;

    protected override void Awake()
    {
        view = Get<ScrollView>() ?? Add<ScrollView>();
        content = view.Content ?? throw new InvalidOperationException($"'{Node.PathInTree}' has no content to scroll");
        item = content.Children[0];
        item.Active = false;
    }

    protected override void LateUpdate(float dt)
    {
        if (seen != view.Normalised)
            Fill();
    }

    private void Fill()
    {
        seen = view.Normalised;
        var step = Step[Along];
        var length = Node.Size[Along];
        var from = (Along == 0 ? seen.X : 1 - seen.Y) * Math.Max(0, content.Size[Along] - length) - Ends.Start;
        var first = Math.Max(0, (int)(from / step)) * MaxPerLine;
        var end = Math.Min(childCount, ((int)((from + length) / step) + 1) * MaxPerLine);
        foreach (var (index, cell) in shown)
        {
            if (index >= first && index < end)
                continue;
            Give(cell);
            shown.Remove(index);
        }
        for (var index = first; index < end; index++)
        {
            if (shown.ContainsKey(index))
                continue;
            var cell = free.TryPop(out var used) ? used : Create();
            shown[index] = cell;
            Place(cell, index);
            cell.Active = true;
            OnItemRender?.Invoke(index, cell);
        }
    }

    private GameObject Create()
    {
        var cell = GameObject.Instantiate(item, content);
        cell.AnchorMin = cell.AnchorMax = cell.Pivot = Vector2.UnitY;
        OnItemCreate?.Invoke(cell);
        return cell;
    }

    private void Place(GameObject cell, int index)
    {
        var across = 1 - Along;
        var place = Vector2.Zero;
        var (start, both) = across == 0 ? (Padding.X, Padding.X + Padding.Z) : (Padding.Y, Padding.Y + Padding.W);
        var room = content.Size[across] - both - (MaxPerLine * Step[across] - Spacing[across]);
        place[across] = start + room * Across + index % MaxPerLine * Step[across];
        place[Along] = Ends.Start + index / MaxPerLine * Step[Along];
        cell.Anchored = place with { Y = -place.Y };
    }

    private void Give(GameObject cell)
    {
        cell.Active = false;
        free.Push(cell);
    }

    public bool HScrollingNeeded => content.Size.X > Node.Size.X + 0.01f;

    public bool VScrollingNeeded => content.Size.Y > Node.Size.Y + 0.01f;

    /// <summary>Removes the row at this index from the data.</summary>
    public void RemoveChild(int index)
    {
        if (index >= 0 && index < childCount)
            ChildCount--;
    }

    /// <summary>Scrolls to the last cell.</summary>
    public void BackBottom() => view.Normalised = Vector2.UnitX;
}
