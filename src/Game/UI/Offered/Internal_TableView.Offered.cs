using Engine.Animation;

namespace Game.UI;

// For partners: lists on an arc, with fading ends, or turned page by page, and those whose number of cells changes without a reload.
public sealed partial class Internal_TableView
{
    // A drag by this share of a page goes to the next one.
    private const float TurnShare = 0.3f;
    private const float TurnSeconds = 0.25f;

    private DelegateCellsFading? fading;
    private DelegateOnPageChanged? pageChanged;
    private Tween? turning;
    private float dragStart;
    private int page;

    /// <summary>Which share of the first and of the last visible cell can be seen.</summary>
    public delegate void DelegateCellsFading(
        Internal_TableView tableView,
        int minVisibleIndex,
        float minVisiblePercent,
        int maxVisibleIndex,
        float maxVisiblePercent
    );

    public delegate void DelegateOnPageChanged(int pageIndex);

    /// <summary>Asks for the number of cells again. All are placed anew in the next frame.</summary>
    public void ReAllocateCellList()
    {
        foreach (var group in groups.Values)
            group.QueueInvisible();
        Measure();
        MinVisibleIndex = 0;
        MaxVisibleIndex = -1;
        followed = float.NaN;
    }

    public void SetCellFadingDelegate(DelegateCellsFading listener) => fading = listener;

    public void SetOnPageChangedDelegate(DelegateOnPageChanged listener) => pageChanged = listener;

    public List<TableViewCell?> GetVisibleCells() =>
        [.. Enumerable.Range(MinVisibleIndex, MaxVisibleIndex - MinVisibleIndex + 1).Select(GetCell)];

    internal void OnBeginDrag()
    {
        turning?.Kill();
        dragStart = Scrolled;
    }

    internal void OnEndDrag()
    {
        if (!owner.PageScroll || Count == 0 || IsAutoMoving)
            return;
        var way = Scrolled - dragStart;
        var before = page;
        var turns = Math.Abs(way) * Count >= TurnShare * MostScrolled;
        page = InList(turns ? page + Math.Sign(way) : page);
        owner.ScrollRect.Halt();
        var goal = Count > 1 ? MostScrolled * page / (Count - 1) : 0;
        turning = ScrollTween(goal, TurnSeconds);
        if (page != before)
            pageChanged?.Invoke(page);
    }

    partial void OnShown()
    {
        if (owner.ArcCell)
            BendCells();
    }

    partial void OnMoved(int first, int last) =>
        fading?.Invoke(
            this,
            first,
            Share(starts[first + 1] - Scrolled, first),
            last,
            Share(Scrolled + ViewLength - starts[last], last)
        );

    private void BendCells()
    {
        var radius = ViewLength * owner.ArcRadiusScale;
        if (radius <= 0)
            return;
        for (var i = MinVisibleIndex; i <= MaxVisibleIndex; i++)
        {
            var node = GetCell(i)!.Node;
            var middle = Middle(i);
            var angle = MathF.Asin(Math.Clamp((Scrolled + ViewLength / 2 - middle.X) / radius, -1, 1));
            node.Rotation = float.RadiansToDegrees(angle);
            node.Anchored = middle - Vector2.UnitY * radius * (1 - MathF.Cos(angle));
        }
    }

    private float Share(float seen, int index) => Length(index) > 0 ? Math.Clamp(seen / Length(index), 0, 1) : 1;
}
