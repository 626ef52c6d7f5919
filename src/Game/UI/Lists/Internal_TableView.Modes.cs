using Engine;
using Engine.Animation;

namespace Game.UI;

// Other ways to show the list: on an arc, with one row pinned to the edge, with fading ends, page by page.
public sealed partial class Internal_TableView
{
    // A drag by this share of a page goes to the next one.
    private const float TurnShare = 0.3f;
    private const float TurnSeconds = 0.25f;

    private DelegateFloatingCell? pinTemplate;
    private DelegateFloatingIndex? pinIndex;

    // Listeners for partners' lists; the game's own have none.
    private DelegateCellsFading? fading;
    private DelegateOnPageChanged? pageChanged;

    private TableViewCell? pinnedTop;
    private TableViewCell? pinnedBottom;
    private Tween? turning;
    private float dragStart;
    private int page;

    public delegate TableViewCell DelegateFloatingCell();

    public delegate int DelegateFloatingIndex();

    /// <summary>Which share of the first and of the last visible cell can be seen.</summary>
    public delegate void DelegateCellsFading(
        Internal_TableView tableView,
        int minVisibleIndex,
        float minVisiblePercent,
        int maxVisibleIndex,
        float maxVisiblePercent
    );

    public delegate void DelegateOnPageChanged(int pageIndex);

    /// <summary>
    /// Keeps a copy of the row at that index at the edge of the list while the row itself is out of sight. The list is therefore
    /// not elastic.
    /// </summary>
    public void SetFloatingTransformAndIndex(DelegateFloatingCell template, DelegateFloatingIndex index)
    {
        pinTemplate = template;
        pinIndex = index;
        owner.ScrollRect.Elastic = false;
    }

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

    private void ShowEdges(int first, int last)
    {
        fading?.Invoke(
            this,
            first,
            Share(starts[first + 1] - Scrolled, first),
            last,
            Share(Scrolled + ViewLength - starts[last], last)
        );
        if (pinIndex?.Invoke() is not { } index)
            return;
        Pin(ref pinnedTop, isNeeded: first >= index, side: 1);
        Pin(ref pinnedBottom, isNeeded: last <= index, side: -1);
    }

    private float Share(float seen, int index) => Length(index) > 0 ? Math.Clamp(seen / Length(index), 0, 1) : 1;

    private void Pin(ref TableViewCell? pinned, bool isNeeded, int side)
    {
        if (isNeeded && pinned is null)
        {
            var node = GameObject.Instantiate(pinTemplate!().Node, owner.Node);
            node.AnchorMin = node.AnchorMax = node.Pivot = new Vector2(0.5f);
            node.Size = node.Size with { X = owner.Node.Size.X };
            node.Anchored = new Vector2(0, side * (owner.Node.Size.Y - node.Size.Y) / 2);
            pinned = node.Get<TableViewCell>()!;
            onInitCell(pinned, pinIndex!());
        }
        pinned?.Node.Active = isNeeded && !IsAutoMoving;
    }

    private void FillPinned()
    {
        if (pinnedTop is not null)
            onInitCell(pinnedTop, pinIndex!());
        if (pinnedBottom is not null)
            onInitCell(pinnedBottom, pinIndex!());
    }
}
