using Engine;
using Engine.Input;
using Engine.UI;

namespace Game.Common;

/// <summary>Turns a sideways scroll view into pages: let go, it comes to rest on the nearest one asked for.</summary>
public sealed class UIPageable : Component
{
    // Share of the way that a snap of speed 1 takes in a frame.
    private const float Pace = 0.05f;

    private const float DefaultSpeed = 4;
    private const float AtOnce = 100;

    // Every view it was ever given, because a listener cannot be taken back.
    private readonly HashSet<ScrollView> heard = [];

    private ScrollView? scroll;
    private IReadOnlyList<float> pages = [];
    private float dragStart;
    private float startTime;
    private float target;
    private bool dragging;
    private bool moving;
    private bool turned;

    /// <summary>How far a page must be dragged to turn it, as a share of it.</summary>
    public float DragMaxDeltaOfScreen { get; set; } = 0.3f;

    /// <summary>Speed of the present snap.</summary>
    public float Smooting { get; set; } = DefaultSpeed;

    /// <summary>A finger has taken hold of the pages.</summary>
    public Action? OnBeginDragDelegate { get; set; }

    /// <summary>The finger let go.</summary>
    public Action? OnEndDragDelegate { get; set; }

    /// <summary>Another page has come to rest; not told when the same one came back.</summary>
    public Action<int>? DelegatePageChanged { get; set; }

    /// <summary>Number of the page that is shown or on its way.</summary>
    public int CurrentPage { get; private set; }

    /// <summary>True while a finger or a snap moves the pages.</summary>
    public bool Moving => dragging || moving;

    /// <summary>Spreads pages of equal width and shows one of them.</summary>
    public void Init(ScrollView scrollRect, int cellCount, int initIndex) =>
        Init(scrollRect, [.. Enumerable.Range(0, cellCount).Select(i => cellCount > 1 ? i / (cellCount - 1f) : 0)], initIndex);

    /// <summary>Takes the pages' places, as shares of the way from left to right, and shows one of them.</summary>
    public void Init(ScrollView scrollRect, IReadOnlyList<float> posList, int initIndex)
    {
        if (heard.Add(scrollRect))
            scrollRect
                .Node.Listen()
                .On(PointerKind.BeginDrag, _ => BeginDrag(scrollRect))
                .On(PointerKind.EndDrag, _ => EndDrag(scrollRect));
        scroll = scrollRect;
        pages = posList;
        GotoPage(initIndex, AtOnce);
    }

    /// <summary>Moves to a page, or to the last one there is.</summary>
    public void GotoPage(int index, float smooting = -1)
    {
        index = Math.Max(0, Math.Min(index, pages.Count - 1));
        target = pages[index];
        turned = index != CurrentPage;
        CurrentPage = index;
        startTime = 0;
        dragging = false;
        moving = true;
        Smooting = smooting < 0 ? DefaultSpeed : smooting;
    }

    protected override void Update(float dt)
    {
        if (dragging || !moving || !scroll)
            return;
        startTime += Pace;
        // A little more, so that rounding adds no frame.
        var progress = Math.Min(1, startTime * Smooting + 1e-4f);
        var place = scroll.Normalised;
        scroll.Normalised = place with { X = float.Lerp(place.X, target, progress) };
        if (progress < 1)
            return;
        moving = false;
        Smooting = DefaultSpeed;
        if (turned)
            DelegatePageChanged.Run(CurrentPage);
    }

    private void BeginDrag(ScrollView view)
    {
        // The view left this drag to a list around or behind it.
        if (view != scroll || !view.IsMoving)
            return;
        dragging = true;
        dragStart = view.Normalised.X;
        OnBeginDragDelegate.Run();
    }

    private void EndDrag(ScrollView view)
    {
        if (view != scroll)
            return;
        OnEndDragDelegate.Run();
        var way = view.Normalised.X - dragStart;
        GotoPage(Math.Abs(way) * pages.Count < DragMaxDeltaOfScreen ? CurrentPage : CurrentPage + (way < 0 ? -1 : 1));
    }
}
