using Engine;
using Engine.Animation;
using Engine.UI;
using static Game.UI.Internal_TableView;

namespace Game.UI;

/// <summary>
/// A list of any length with cells of any size and kind, of which only the visible ones exist. It stands on a scroll view
/// and can move one cell to another place, as a rank climbs a leaderboard.
/// </summary>
public sealed partial class TableView : Component
{
    // The content has stopped when it has not moved for this many seconds.
    private const float RestAfter = 0.2f;

    private Internal_TableView? table;
    private OnStopMove? onStopMove;
    private Vector2 lastPlace;
    private float sinceLook;
    private bool isMoving;

    public delegate void OnStopMove();

    /// <summary>Where the list stands after a reload.</summary>
    public enum ReloadType
    {
        Start = 0,
        ScrollTo = 1,
        Keep = 2,
    }

    /// <summary>More room after the last cell of a sideways list.</summary>
    public float AppendWidthAdEnd { get; set; }

    /// <summary>Margins: left, top, right, bottom.</summary>
    public Vector4 Offset { get; set; }

    public ScrollView ScrollRect { get; set; } = null!;

    public GameObject content
    {
        get => ScrollRect.Content!;
        set
        {
            ScrollRect.Content = value;
            HangContent();
        }
    }

    public bool vertical
    {
        get => ScrollRect.Vertical;
        set
        {
            ScrollRect.Vertical = value;
            ScrollRect.Horizontal = !value;
        }
    }

    /// <summary>False while the list moves by itself.</summary>
    public bool ScrollEnable
    {
        get => ScrollRect.Interactable;
        set => ScrollRect.Interactable = value;
    }

    public int MinVisibleIndex => Core.MinVisibleIndex;

    public int MaxVisibleIndex => Core.MaxVisibleIndex;

    /// <summary>Layout and cells.</summary>
    public Internal_TableView Core => table ?? throw new InvalidOperationException($"'{Node.PathInTree}' has no data source yet");

    /// <summary>Names the data source. A size includes the gap to the next cell; a short list can stand in the middle.</summary>
    public void Init(
        DelegateNumberOfCells numberOfCells,
        DelegateSizeOfIndex sizeOfIndex,
        DelegateTransformOfIndex transformOfIndex,
        DelegateOnInitCell onInitCell,
        DelegateIdentifierOfIndex? identifierOfIndex = null,
        DelegateOnCellMove? onCellMove = null,
        OnStopMove? onStopMove = null,
        bool centralized = false
    )
    {
        table = new Internal_TableView(
            this,
            numberOfCells,
            sizeOfIndex,
            transformOfIndex,
            onInitCell,
            identifierOfIndex,
            onCellMove,
            centralized
        );
        this.onStopMove = onStopMove;
    }

    /// <summary>
    /// Asks the data source anew. With <paramref name="clearCell"/> the old cells are the caller's to destroy. The start index
    /// comes to the middle, whatever <paramref name="indexAtCenter"/> says.
    /// </summary>
    public void ReloadData(ReloadType reloadType, int startIndex = 0, bool indexAtCenter = true, bool clearCell = false) =>
        Core.ReloadData(reloadType, startIndex, indexAtCenter, clearCell);

    /// <summary>Keeps a copy of one row at the upper or lower edge while the row itself is out of sight.</summary>
    public void SetFloatingTransformAndIndex(DelegateFloatingCell template, DelegateFloatingIndex index) =>
        Core.SetFloatingTransformAndIndex(template, index);

    /// <summary>
    /// Lets a cell travel to another index, then reloads: the data are in the new order, the cells still show the old one.
    /// </summary>
    public void MoveCellToTargetIndex(int moveIndex, int targetIndex, Action? callback = null) =>
        Core.MoveCellToTargetIndex(moveIndex, targetIndex, callback);

    /// <summary>
    /// Scrolls from where the list stands until the target is in the middle; <paramref name="currentIndex"/> changes nothing.
    /// </summary>
    public void ScrollToTargetIndex(
        int currentIndex,
        int targetIndex,
        Ease easeType,
        float duration,
        Action? onScrollFinish = null
    ) => Core.ScrollToTargetIndex(currentIndex, targetIndex, easeType, duration, onScrollFinish);

    public TableViewCell? GetCell(int index) => Core.GetCell(index);

    /// <summary>For lists that are turned page by page.</summary>
    partial void OnMade();

    protected override void Awake()
    {
        ScrollRect = Get<ScrollView>() ?? throw new InvalidOperationException($"'{Node.PathInTree}' has no scroll view");
        // The owner may also name the content later.
        if (ScrollRect.Content)
            HangContent();
        OnMade();
    }

    // The list places the cells itself, from the content's upper left.
    private void HangContent()
    {
        content.AnchorMin = content.AnchorMax = content.Pivot = Vector2.UnitY;
        content.Anchored = Vector2.Zero;
        lastPlace = Vector2.Zero;
        if (content.Get<SizeFitter>() is { } fitter)
            fitter.Enabled = false;
        if (content.Get<Layout>() is { } layout)
            layout.Enabled = false;
    }

    protected override void LateUpdate(float dt)
    {
        if (!ScrollRect.Content)
            return;
        table?.Follow();
        sinceLook += Time.RealDelta;
        if (sinceLook <= RestAfter)
            return;
        var wasMoving = isMoving;
        sinceLook = 0;
        isMoving = content.Anchored != lastPlace;
        lastPlace = content.Anchored;
        if (wasMoving && !isMoving)
            onStopMove?.Invoke();
    }
}
