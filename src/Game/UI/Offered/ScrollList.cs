using System.Globalization;
using Engine;
using Engine.UI;

namespace Game.UI;

/// <summary>
/// A long list on a scroll view that keeps only as many cells as fill it and one line more, in rows, or in columns when the view
/// scrolls sideways. The first child of the content is the template; <see cref="OnItemRender"/> fills a cell with the data of its
/// number, which is also the cell's name.
/// </summary>
public sealed class ScrollList : Component
{
    private readonly Dictionary<int, GameObject> shown = [];
    private readonly Stack<GameObject> free = [];
    private ScrollView view = null!;
    private GameObject? content;
    private GameObject? item;
    private int firstLine;
    private int childCount;

    public Action<int, GameObject>? OnItemRender { get; set; }

    /// <summary>Called once for each new cell.</summary>
    public Action<GameObject>? OnItemCreate { get; set; }

    /// <summary>Cells beside each other. A new number scrolls to the first cell.</summary>
    public int MaxPerLine
    {
        get;
        set
        {
            field = Math.Max(1, value);
            ReBuild();
        }
    } = 1;

    /// <summary>Between columns and between rows.</summary>
    public Vector2 Spacing { get; set; }

    /// <summary>Margins of the content: left, top, right, bottom.</summary>
    public Vector4 Padding { get; set; }

    /// <summary>
    /// Where the lines lie across the view: at its left or top (0), in its middle, at its right or foot (1). The middle has no
    /// margins.
    /// </summary>
    public float Across { get; set; }

    /// <summary>
    /// Number of data rows; setting it shows all visible cells anew. The list stays where it is scrolled to, unless it has become
    /// too short for that.
    /// </summary>
    public int ChildCount
    {
        get => childCount;
        set
        {
            childCount = Math.Max(0, value);
            if (content is null || item is null)
                return;
            var lines = (childCount + MaxPerLine - 1) / MaxPerLine;
            var cells = Along == 0 ? new Vector2(lines, MaxPerLine) : new Vector2(MaxPerLine, lines);
            var size = Vector2.Max(cells * Step - Spacing, default) + new Vector2(Padding.X + Padding.Z, Padding.Y + Padding.W);
            size[1 - Along] = Math.Max(size[1 - Along], Node.Size[1 - Along]);
            content.Size = size;
            var end = size[Along] - Node.Size[Along];
            if (Scrolled > end)
                ScrollTo(end);
            else
                RefreshViewItem();
        }
    }

    public bool HScrollingNeeded => content?.Size.X > Node.Size.X + 0.01f;

    public bool VScrollingNeeded => content?.Size.Y > Node.Size.Y + 0.01f;

    // The axis of the scrolling: 0 sideways, 1 up and down.
    private int Along => view.Horizontal && !view.Vertical ? 0 : 1;

    private Vector2 Step => item!.Size + Spacing;

    // How far the beginning of the content lies outside the view.
    private float Scrolled => Along == 0 ? -content!.Anchored.X : content!.Anchored.Y;

    private int CurLineIndex => (int)(Math.Max(0, Scrolled - (Along == 0 ? Padding.X : Padding.Y)) / Step[Along]);

    /// <summary>Fills all visible cells anew.</summary>
    public void RefreshViewItem()
    {
        if (content is null || item is null)
            return;
        foreach (var cell in shown.Values)
            Give(cell);
        shown.Clear();
        Fill();
    }

    /// <summary>A row was added to the data, at this index.</summary>
    public void AddChild(int index)
    {
        if (index >= 0)
            ChildCount++;
    }

    /// <summary>The row at this index was removed from the data.</summary>
    public void RemoveChild(int index)
    {
        if (index >= 0 && index < childCount)
            ChildCount--;
    }

    /// <summary>Shows the data on copies of another template, from the first cell on.</summary>
    public void SetItem(GameObject? child)
    {
        if (!child)
            return;
        foreach (var cell in shown.Values.Concat(free))
            cell.Destroy();
        shown.Clear();
        free.Clear();
        item = child;
        ReBuild();
    }

    /// <summary>Scrolls to the first cell.</summary>
    public void BackTop() => ScrollTo(0);

    /// <summary>Scrolls to the last cell.</summary>
    public void BackBottom() => ScrollTo(float.MaxValue);

    protected override void Awake()
    {
        view = Get<ScrollView>() ?? Add<ScrollView>();
        content = view.Content;
        if (content is null)
        {
            Log.Warning($"ScrollRect {Node.Name} Has No Content, Please Check And Retry.");
            return;
        }
        content.AnchorMin = content.AnchorMax = content.Pivot = Vector2.UnitY;
        item = content.Children.FirstOrDefault();
        item?.Active = false;
    }

    protected override void LateUpdate(float dt)
    {
        if (content is not null && item is not null && CurLineIndex != firstLine)
            Fill();
    }

    private void ReBuild()
    {
        content?.Anchored = default;
        ChildCount = childCount;
    }

    private void ScrollTo(float place)
    {
        if (content is null || item is null)
            return;
        view.Halt();
        place = Math.Clamp(place, 0, Math.Max(0, content.Size[Along] - Node.Size[Along]));
        content.Anchored = Along == 0 ? new Vector2(-place, 0) : new Vector2(0, place);
        RefreshViewItem();
    }

    private void Fill()
    {
        firstLine = CurLineIndex;
        var lines = (int)Math.Ceiling(Node.Size[Along] / item!.Size[Along]) + 1;
        var first = firstLine * MaxPerLine;
        var end = Math.Min(childCount, first + lines * MaxPerLine);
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
            cell.Name = index.ToString(CultureInfo.InvariantCulture);
            cell.Anchored = PlaceOf(index);
            cell.Active = true;
            shown[index] = cell;
            OnItemRender?.Invoke(index, cell);
        }
    }

    private GameObject Create()
    {
        var cell = GameObject.Instantiate(item!, content!);
        cell.AnchorMin = cell.AnchorMax = cell.Pivot = Vector2.UnitY;
        OnItemCreate?.Invoke(cell);
        return cell;
    }

    private Vector2 PlaceOf(int index)
    {
        var across = 1 - Along;
        var place = new Vector2(Padding.X, Padding.Y);
        var room = content!.Size[across] - (MaxPerLine * Step[across] - Spacing[across]);
        var margin = Across switch
        {
            0 => place[across],
            1 => across == 0 ? -Padding.Z : -Padding.W,
            _ => 0,
        };
        place[across] = room * Across + margin + index % MaxPerLine * Step[across];
        place[Along] += index / MaxPerLine * Step[Along];
        return place with { Y = -place.Y };
    }

    private void Give(GameObject cell)
    {
        cell.Active = false;
        free.Push(cell);
    }
}
