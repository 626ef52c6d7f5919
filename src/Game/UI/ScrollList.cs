/*
 * Shows a long list with few cells by reusing those that scroll out of sight. Setting ChildCount
 * sizes the content for all lines and refills; after that, LateUpdate calls Fill whenever the
 * scroll position has moved. Fill works out the range of visible indexes, hands cells outside it
 * to the free stack and takes cells from there for new indexes, cloning the template only when the
 * stack is empty. A cell that stays visible is not rendered again, so changed data needs
 * RefreshViewItem or a new ChildCount.
 */
using Engine;
using Engine.UI;

namespace Game.UI;

/// <summary>
/// A long list on a scroll view that keeps only as many cells as can be seen. The first child of the content is the
/// template; <see cref="OnItemRender"/> fills a cell with the data of its number.
/// </summary>
public sealed class ScrollList : Component
{
    /// <summary>
    /// Visible cells by data index; a cell is either here or in the free stack, never in both.
    /// </summary>
    private readonly Dictionary<int, GameObject> shown = [];
    private readonly Stack<GameObject> free = [];
    private ScrollView view = null!;
    private GameObject content = null!, item = null!;
    private Vector2 seen;
    private int childCount;

    public Action<int, GameObject>? OnItemRender { get; set; }

    /// <summary>Cells beside each other.</summary>
    public int MaxPerLine { get; set; } = 1;

    public Vector2 Spacing { get; set; } = new(10);

    /// <summary>Number of data rows; setting it shows all visible cells anew.</summary>
    public int ChildCount
    {
        get => childCount;
        set
        {
            childCount = Math.Max(0, value);
            // Rounds up, so a part-filled last line counts: 7 cells at 3 per line give (7 + 2) / 3
            // = 3 lines.
            var lines = (childCount + MaxPerLine - 1) / MaxPerLine;
            // The position is read before the resize and written back after it, so the list keeps
            // its relative place.
            var place = view.Normalised;
            content.Size = content.Size with { Y = Math.Max(0, lines * Step.Y - Spacing.Y) };
            view.Normalised = place;
            RefreshViewItem();
        }
    }

    private Vector2 Step => item.Size + Spacing;

    /// <summary>Fills all visible cells anew.</summary>
    public void RefreshViewItem()
    {
        foreach (var cell in shown.Values) Give(cell);
        shown.Clear();
        Fill();
    }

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
        if (seen != view.Normalised) Fill();
    }

    private void Fill()
    {
        seen = view.Normalised;
        // A normalised Y of 1 is the top, where nothing is hidden above.
        var above = (1 - seen.Y) * Math.Max(0, content.Size.Y - Node.Size.Y);
        var first = Math.Max(0, (int)(above / Step.Y)) * MaxPerLine;
        var end = Math.Min(childCount, ((int)((above + Node.Size.Y) / Step.Y) + 1) * MaxPerLine);
        foreach (var (index, cell) in shown)
        {
            if (index >= first && index < end) continue;
            Give(cell);
            shown.Remove(index);
        }
        for (var index = first; index < end; index++)
        {
            if (shown.ContainsKey(index)) continue;
            var cell = shown[index] = free.TryPop(out var used) ? used : GameObject.Instantiate(item, content);
            Place(cell, index);
            cell.Active = true;
            OnItemRender?.Invoke(index, cell);
        }
    }

    private void Place(GameObject cell, int index)
    {
        cell.AnchorMin = cell.AnchorMax = new Vector2(0.5f, 1);
        cell.Pivot = new Vector2(0.5f, 1);
        var (line, column) = (index / MaxPerLine, index % MaxPerLine);
        // Centres the columns: three stand at -1, 0 and 1 steps, two at -0.5 and 0.5.
        cell.Anchored = new Vector2((column - (MaxPerLine - 1) / 2f) * Step.X, -line * Step.Y);
    }

    private void Give(GameObject cell)
    {
        cell.Active = false;
        free.Push(cell);
    }
}
