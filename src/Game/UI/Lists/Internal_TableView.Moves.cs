using Engine;
using Engine.Animation;

namespace Game.UI;

// The list moves by itself: to an index, or along with one cell that changes its place.
public sealed partial class Internal_TableView
{
    private const float LiftSeconds = 0.1f;
    private const float LiftScale = 1.03f;

    private Status status;

    /// <summary>Whether the list moves by itself.</summary>
    public enum Status
    {
        None = 0,
        AutoMoving = 1,
    }

    private bool IsAutoMoving => status == Status.AutoMoving;

    /// <inheritdoc cref="TableView.ScrollToTargetIndex"/>
    public void ScrollToTargetIndex(int currentIndex, int targetIndex, Ease easeType, float duration, Action? onScrollFinish)
    {
        var scroll = ScrollTween(Count > 0 ? Centring(targetIndex) : 0, duration).SetEase(easeType);
        Run(scroll, static () => { }, onScrollFinish);
    }

    public void MoveCellToTargetIndex(int moveIndex, int targetIndex, Action? onMoveFinish)
    {
        if (Count == 0 || InList(moveIndex) == InList(targetIndex))
        {
            onMoveFinish?.Invoke();
            return;
        }
        var from = InList(moveIndex);
        var to = InList(targetIndex);
        var wasPlaced = GetCell(from) is not null;
        if (!wasPlaced)
        {
            Scrolled = Centring(from);
            Show();
        }
        var cell = GetCell(from)!;
        var copy = GameObject.Instantiate(cell.Node, owner.content).Get<TableViewCell>()!;
        // The data are in the new order already. Only a cell that was filled before still shows the moving row.
        if (!wasPlaced)
            onInitCell(copy, to);
        cell.Node.Active = false;
        // Filled on the way, the new place would show the moving row a second time.
        var isFilledAnew = !wasPlaced || GetCell(to) is null;
        var duration = TravelTime(Math.Abs(to - from));
        // The new place comes to the top, even of the last rows: afterwards the list glides back to its end.
        var goal = owner.vertical ? starts[to] : Centring(to);
        var travel = Tweens
            .Sequence(owner.Node)
            .Append(copy.Node.ScaleTo(LiftScale, LiftSeconds))
            .AppendCall(() => copy.OnUpdate(from, to, duration))
            .Append(copy.Node.AnchoredTo(Middle(to), duration).SetEase(Ease.InSine))
            .Join(ScrollTween(goal, duration).SetEase(Ease.InSine))
            .Append(copy.Node.ScaleTo(1, LiftSeconds))
            .OnUpdate(_ =>
            {
                copy.Node.SetLast();
                if (isFilledAnew && GetCell(to) is { } place)
                    place.Node.Active = false;
            });
        Run(
            travel,
            () =>
            {
                FillPinned();
                ReloadData(TableView.ReloadType.Keep, startIndex: 0, indexAtCenter: true, clearCell: false);
                copy.Node.Destroy();
            },
            onMoveFinish,
            // The callback may have filled the cells anew.
            () => GetCell(to)?.ShowComplete()
        );
    }

    private static float TravelTime(int steps) =>
        steps switch
        {
            <= 3 => steps * 0.3f,
            <= 6 => steps * 0.2f,
            _ => steps * 0.1f,
        };

    private Tween ScrollTween(float to, float seconds) => Tweens.Number(Scrolled, to, seconds, at => Scrolled = at, owner.Node);

    // The player can scroll again after the callback, which also comes when the list is destroyed on the way. Of two
    // motions at a time, each ends by itself.
    private void Run(Tween tween, Action arrive, Action? callback, Action? last = null)
    {
        owner.ScrollRect.Halt();
        owner.ScrollEnable = false;
        status = Status.AutoMoving;
        tween.OnKill(() =>
        {
            if (owner)
                arrive();
            status = Status.None;
            callback.Run();
            if (!owner)
                return;
            // The callback may have begun the next motion.
            owner.ScrollEnable = !IsAutoMoving;
            last?.Invoke();
        });
    }
}
