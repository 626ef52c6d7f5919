using Engine;
using Engine.Animation;
using Engine.Input;
using Engine.UI;

namespace Game.Hotel;

/// <summary>
/// An open book whose leaves fold over, by call or under a finger. Its pages hang by the spine, which is the node's middle.
/// </summary>
public sealed class PageBook : Component
{
    // How far the fold leans half way, in radians, and the share of the way from which on a pulled leaf turns by itself.
    private const float Lean = 0.3f;
    private const float FarEnough = 0.15f;

    private GameObject fold = null!;
    private GameObject shadow = null!;
    private GameObject bend = null!;
    private IReadOnlyList<Paper> papers = [];
    private int target;
    private float turned;
    private bool isHeld;

    public event Action? Flipped;

    /// <summary>The number of the open paper: on the left the back of the one before, on the right its own front.</summary>
    public int CurrentPaper { get; private set; }

    public int FirstPaper { get; set; }

    public int LastPaper { get; set; }

    public float FlipSeconds { get; set; } = 0.4f;

    public bool IsFlipping => target != CurrentPaper;

    // What folds over: all papers between the two places, as if they were one.
    private Paper Leaf => new(papers[Math.Min(CurrentPaper, target)].Front, papers[Math.Max(CurrentPaper, target) - 1].Back);

    public void Init(IReadOnlyList<Paper> all, int start)
    {
        Node.KillTweens();
        papers = all;
        CurrentPaper = start;
        target = start;
        isHeld = false;
        foreach (var list in Node.GetBelow<ScrollView>())
            Follow(list.Node);
        Lay();
    }

    public void FlipForward() => FlipTo(CurrentPaper + 1);

    public void FlipBack() => FlipTo(CurrentPaper - 1);

    public void FlipTo(int paper)
    {
        if (Lift(paper))
            Drop(goesOver: true);
    }

    protected override void Awake()
    {
        fold = Node.Find("Fold")!;
        shadow = Node.Find("Shadow")!;
        bend = Node.Find("Fold/Bend")!;
        Follow(Node);
    }

    private void Follow(GameObject node) =>
        node.Listen().On(PointerKind.BeginDrag, Grip).On(PointerKind.Drag, Pull).On(PointerKind.EndDrag, LetGo);

    private void Grip(PointerEvent press)
    {
        var way = press.Position - press.PressPosition;
        if (Math.Abs(way.X) <= Math.Abs(way.Y))
            return;
        if (Lift(CurrentPaper - Math.Sign(way.X)))
            isHeld = true;
    }

    private void Pull(PointerEvent press)
    {
        if (isHeld)
            Turn(Math.Clamp((press.PressPosition.X - press.Position.X) * (target - CurrentPaper) / Node.Size.X, 0, 1));
    }

    private void LetGo(PointerEvent press)
    {
        if (!isHeld)
            return;
        isHeld = false;
        Drop(turned > FarEnough);
    }

    // Begins to turn to a paper; false when the book has none there, or is turning already.
    private bool Lift(int paper)
    {
        if (IsFlipping || paper == CurrentPaper || paper < FirstPaper || paper > LastPaper)
            return false;
        target = paper;
        Lay();
        Turn(0);
        return true;
    }

    private void Drop(bool goesOver) =>
        Tweens
            .Number(turned, goesOver ? 1 : 0, FlipSeconds, Turn, Node)
            .SetEase(Ease.InOutSine)
            .OnComplete(() =>
            {
                if (goesOver)
                    CurrentPaper = target;
                else
                    target = CurrentPaper;
                Lay();
                Flipped?.Invoke();
            });

    private void Lay()
    {
        var left = papers.ElementAtOrDefault(Math.Min(CurrentPaper, target) - 1)?.Back;
        var right = papers[Math.Max(CurrentPaper, target)].Front;
        GameObject[] moving = IsFlipping ? [Leaf.Front, Leaf.Back] : [];
        foreach (var page in papers.SelectMany(static paper => (GameObject[])[paper.Front, paper.Back]))
        {
            var parent = moving.Contains(page) ? fold : Node;
            if (page.Parent != parent)
                page.SetParent(parent);
            page.Position = Vector2.Zero;
            page.Rotation = 0;
            page.Active = page == left || page == right || parent == fold;
        }
        foreach (var node in (GameObject[])[shadow, fold, .. moving, bend])
            node.SetLast();
        shadow.Active = IsFlipping;
        fold.Active = IsFlipping;
    }

    // The fold cuts off what lies to its right; the leaf's back is the cut part, mirrored in the fold.
    private void Turn(float share)
    {
        turned = share;
        // 0: the leaf lies on the right, 1: on the left.
        var over = target > CurrentPaper ? share : 1 - share;
        var half = Node.Size / 2;
        var leaf = Leaf;
        var at = half.X * (1 - over);
        var raised = MathF.Sin(over * MathF.PI);
        // Less near the spine, so that the fold does not cross it.
        var lean = -Math.Min(Lean * raised, MathF.Atan(at / half.Y));
        var degrees = float.RadiansToDegrees(lean);
        fold.Position = new Vector2(at, 0);
        fold.Rotation = degrees;
        shadow.Position = fold.Position;
        shadow.Rotation = degrees;
        // The fold leans, and its pages count from it: the front hangs at the spine, the back at the spine's mirror image.
        leaf.Front.Position = new Vector2(-MathF.Cos(lean), MathF.Sin(lean)) * at;
        leaf.Front.Rotation = -degrees;
        leaf.Back.Position = new Vector2(MathF.Cos(lean), MathF.Sin(lean)) * at;
        leaf.Back.Rotation = degrees;
        shadow.Get<Image>()!.Alpha = 0.7f * raised;
        bend.Get<Image>()!.Alpha = 0.4f * raised;
    }

    /// <summary>A leaf: its front is a right page, its back the next left one.</summary>
    public sealed record Paper(GameObject Front, GameObject Back);
}
