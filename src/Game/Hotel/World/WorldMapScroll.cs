using Engine;
using Engine.Animation;
using Engine.Input;
using Engine.UI;
using Game.Frame;

namespace Game.Hotel;

/// <summary>Makes a scroll view come to rest on pages.</summary>
public sealed partial class WorldMapScroll : Component
{
    // A drag shorter than this many seconds is a swipe; it turns the page from this share of the whole way on.
    private const float SwipeTimeLimit = 0.3f;
    private const float SwipeChangeLimit = 0.04f;

    // A drag up or down counts as if it went on until it is this many times as long.
    private const float CarriedOn = 2.5f;

    // Each frame goes a larger share of the way that is left, by this much times the speed: at the usual speed the fifth arrives.
    private const float StepShare = 0.05f;
    private const float UsualSpeed = 4;
    private const float AtOnce = 100;

    // One turn of the wheel comes as many small ones.
    private const float WheelSeconds = 0.4f;

    private IReadOnlyList<Vector2> pages = [];
    private ScrollView? view;
    private Tween? following;
    private bool isMoving;
    private bool reports;
    private float steps;
    private double wheelTurned;
    private Vector2 grabbedAt;
    private float dragFrom;
    private double dragStart;

    public float DragMaxDeltaOfScreen { get; set; } = 0.3f;

    /// <summary>The speed of the present move; the next one begins at the usual speed again.</summary>
    public float Smooting { get; set; } = UsualSpeed;

    public Action? OnBeginDragDelegate { get; set; }

    public Action? OnEndDragDelegate { get; set; }

    public Action<int>? DelegatePageChanged { get; set; }

    public int CurrentPage { get; private set; }

    public bool IsDragged { get; private set; }

    public bool Moving => IsDragged || isMoving || following is { IsActive: true };

    public void Init(ScrollView scrollRect, IReadOnlyList<Vector2> posList, int initIndex, bool report = true)
    {
        view = scrollRect;
        CurrentPage = Math.Clamp(initIndex, 0, posList.Count - 1);
        SetPages(posList);
        if (report)
            GotoPage(CurrentPage, AtOnce, invokePageChanged: true);
    }

    /// <summary>The pages lie elsewhere now; the content goes to its own at once.</summary>
    public void SetPages(IReadOnlyList<Vector2> posList)
    {
        pages = posList;
        following?.Kill();
        view?.Content!.Anchored = pages[CurrentPage];
    }

    /// <summary>A speed of -1 is the usual one.</summary>
    public void GotoPage(int index, float smooting, bool invokePageChanged)
    {
        CurrentPage = Math.Clamp(index, 0, pages.Count - 1);
        following?.Kill();
        view!.Halt();
        Smooting = smooting == -1 ? UsualSpeed : smooting;
        reports = invokePageChanged;
        steps = 0;
        IsDragged = false;
        isMoving = true;
    }

    /// <summary>Moves slowly and evenly, so that something can be watched on the way.</summary>
    public void Follow(int index, float seconds)
    {
        CurrentPage = Math.Clamp(index, 0, pages.Count - 1);
        isMoving = false;
        view!.Halt();
        following = view.Content!.AnchoredTo(pages[CurrentPage], seconds).SetEase(Ease.InOutSine);
    }

    protected override void Awake() =>
        Node.Listen()
            .On(PointerKind.BeginDrag, _ => BeginDrag())
            .On(PointerKind.EndDrag, drag => EndDrag(drag.Position - drag.PressPosition))
            .On(PointerKind.Wheel, turn =>
            {
                view?.Halt();
                if (Moving || Time.RealNow - wheelTurned < WheelSeconds)
                    return;
                wheelTurned = Time.RealNow;
                GotoPage(CurrentPage + Math.Sign(turn.Delta.X - turn.Delta.Y), -1, invokePageChanged: true);
            });

    protected override void Update(float dt)
    {
        if (!isMoving || IsDragged)
            return;
        steps += StepShare;
        var share = steps * Smooting;
        var content = view!.Content!;
        content.Anchored = Vector2.Lerp(content.Anchored, pages[CurrentPage], Math.Min(share, 1));
        if (share < 1)
            return;
        isMoving = false;
        Smooting = UsualSpeed;
        if (reports)
            DelegatePageChanged?.Invoke(CurrentPage);
    }

    private void BeginDrag()
    {
        following?.Kill();
        IsDragged = true;
        dragFrom = view!.Normalised.X;
        dragStart = Time.RealNow;
        grabbedAt = view.Content!.Anchored;
        OnBeginDragDelegate?.Invoke();
        EventDispatcher.Queue(EventEnum.StartDragWorldBg);
    }

    private void EndDrag(Vector2 way)
    {
        OnEndDragDelegate?.Invoke();
        GotoPage(PageAfterDrag(way), -1, invokePageChanged: true);
    }

    // The way is the finger's: at its edge the map does not follow.
    private int PageAfterDrag(Vector2 way)
    {
        // Pages also lie above each other: a drag up or down leads to the nearest one.
        if (Math.Abs(way.Y) > Math.Abs(way.X))
            return Nearest(page => Vector2.Distance(page, grabbedAt + way * CarriedOn));
        var share = view!.Normalised.X - dragFrom;
        if (Time.RealNow - dragStart < SwipeTimeLimit)
            return Math.Abs(share) >= SwipeChangeLimit ? CurrentPage + Math.Sign(share) : CurrentPage;
        // Too short a slow drag leads to the first page, not to the present one. That is how the pages are meant to turn.
        return share == 0 || Math.Abs(share) * pages.Count >= DragMaxDeltaOfScreen
            ? Nearest(page => Math.Abs(page.X - view.Content!.Anchored.X))
            : 0;
    }

    // Of two pages equally near, the later one.
    private int Nearest(Func<Vector2, float> distance) =>
        Enumerable.Range(0, pages.Count).Reverse().MinBy(i => distance(pages[i]));
}
