using Engine;
using Engine.UI;
using Game.Common;

namespace Game.UI;

/// <summary>
/// A list whose content a layout arranges: each entry has a slot, and only the slots near the view hold an item, which is
/// used again and again. Its owner calls <see cref="Update"/> every frame.
/// </summary>
public sealed class UIList<T1, T2> : UIGameObjectWrapper
    where T1 : UIListItem<T2>, new()
{
    private const float UpdateInterval = 0.1f;

    private readonly List<UIListSlot<T1>> slots = [];
    private readonly Stack<T1> pool = [];
    private readonly GameObject template = null!;
    private readonly GameObject content = null!;
    private readonly object? context;
    private readonly int axis;
    private readonly bool isBuilt;
    private readonly int perLine = 1;
    private readonly float padding;
    private List<T2>? datas;
    private float sinceUpdate;
    private int selected = -1;
    private bool needUpdate;

    /// <summary>
    /// The item at the path below the scroll view is the template; its parent has the layout. Where one of them is missing, that
    /// is logged and the list stays empty.
    /// </summary>
    public UIList(GameObject scrollView, string itemUnderScrollView, UIListLayout layout, object? context = null)
        : base(scrollView)
    {
        this.context = context;
        axis = layout == UIListLayout.Horizontal ? 0 : 1;
        var item = GetItem(itemUnderScrollView);
        var scroll = GetItem<ScrollView>();
        if (item is null || scroll is null || item.Parent?.Get<Layout>() is not { } arranger)
        {
            Log.Error($"'{scrollView.Name}' is no list: it needs a scroll view, a template and a layout above that");
            return;
        }
        isBuilt = true;
        template = item;
        content = item.Parent;
        ScrollRect = scroll;
        item.Active = false;
        padding = arranger.Padding[axis];
        if (arranger is GridLayout grid)
        {
            var room = scrollView.Size.X - grid.Padding.X - grid.Padding.Z + grid.Spacing.X;
            if (grid.Columns == 0)
                grid.Columns = Math.Max(1, (int)(room / (grid.Cell.X + grid.Spacing.X)));
            CellSize = grid.Cell.Y;
            Spacing = grid.Spacing.Y;
            perLine = grid.Columns;
        }
        else
        {
            CellSize = template.Size[axis];
            Spacing = ((LineLayout)arranger).Spacing;
        }
    }

    public ScrollView ScrollRect { get; } = null!;

    public IReadOnlyList<UIListSlot<T1>> Slots => slots;

    public float CellSize { get; }

    public float Spacing { get; }

    private int Count => Math.Min(datas?.Count ?? 0, slots.Count);

    private float ViewLength => ScrollRect.Node.Size[axis];

    private float MostScrolled => Math.Max(0, content.Size[axis] - ViewLength);

    /// <summary>Shows this very list; it is not copied.</summary>
    public void SetDatas(List<T2>? list)
    {
        datas = list;
        while (isBuilt && slots.Count < list?.Count)
            slots.Add(new UIListSlot<T1>(new GameObject("Slot", content) { Size = template.Size }));
        for (var i = 0; i < slots.Count; i++)
        {
            TakeBack(slots[i]);
            slots[i].SetActive(i < Count);
        }
        needUpdate = true;
    }

    public void ClearDatas() => SetDatas(null);

    public void Update()
    {
        sinceUpdate += Time.Delta;
        var isDue = needUpdate || sinceUpdate >= UpdateInterval;
        if (!isBuilt || !isDue)
            return;
        needUpdate = false;
        sinceUpdate %= UpdateInterval;
        var share = axis == 0 ? ScrollRect.Normalised.X : 1 - ScrollRect.Normalised.Y;
        var step = CellSize + Spacing;
        var scrolled = share * MostScrolled - padding;
        var first = (int)MathF.Floor(scrolled / step);
        var last = (int)MathF.Floor((scrolled + ViewLength) / step);
        for (var i = 0; i < Count; i++)
        {
            // Items are kept one line longer than needed, so that a line at the edge does not flicker.
            var line = i / perLine;
            var beyond = Math.Max(first - line, line - last);
            if (beyond > 2)
                TakeBack(slots[i]);
            else if (beyond <= 1 && !slots[i].HasItem())
                Give(i);
            var fromCentre = Math.Abs(line * step + (CellSize - ViewLength) / 2 - scrolled);
            slots[i].GetItem()?.DistancePercentFromViewCenter(1 - fromCentre / ViewLength / 2);
        }
    }

    /// <summary>Brings an entry's line to the start of the view, as far as the content allows.</summary>
    public void ScrollTo(int index) => ScrollTo(padding + (CellSize + Spacing) * (index / perLine));

    /// <summary>The same for a distance from the start of the content.</summary>
    public void ScrollTo(float position)
    {
        if (!isBuilt)
            return;
        Layouts.Rebuild(content);
        var share = MostScrolled > 0 ? Math.Clamp(position / MostScrolled, 0, 1) : 0;
        ScrollRect.Normalised = axis == 0 ? new Vector2(share, 1) : new Vector2(0, 1 - share);
        needUpdate = true;
    }

    /// <summary>-1 selects nothing.</summary>
    public void Select(int index)
    {
        slots.ElementAtOrDefault(selected)?.GetItem()?.SetSelected(false);
        selected = index;
        slots.ElementAtOrDefault(index)?.GetItem()?.SetSelected(true);
    }

    public void Dispose()
    {
        ClearDatas();
        slots.ForEach(static slot => slot.GameObject!.Destroy());
        slots.Clear();
        while (pool.TryPop(out var item))
            item.Release();
    }

    private void Give(int index)
    {
        if (!pool.TryPop(out var item))
        {
            item = new T1();
            item.Init(GameObject.Instantiate(template, content), context);
        }
        slots[index].AddItem(item, item.GetGameObject());
        item.SetIndex(index);
        item.SetSelected(index == selected);
        item.ReUse(datas![index]);
    }

    private void TakeBack(UIListSlot<T1> slot)
    {
        if (slot.RemoveItem() is not { } item)
            return;
        item.Dispose();
        item.GetGameObject().Active = false;
        item.GetGameObject().SetParent(content);
        pool.Push(item);
    }

    /// <summary>Appends to the data; they get their slots with the next <see cref="SetDatas"/>.</summary>
    public void AddDataRange(IEnumerable<T2> more) => datas?.AddRange(more);

    /// <summary>Fills the items anew after their entries changed.</summary>
    public void ApplyData()
    {
        for (var i = 0; i < Count; i++)
            slots[i].GetItem()?.ReUse(datas![i]);
    }

    public bool GetSelectedData([MaybeNullWhen(false)] out T2 data)
    {
        var has = selected >= 0 && selected < datas?.Count;
        data = has ? datas![selected] : default;
        return has;
    }
}
