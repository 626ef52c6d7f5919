using Engine;
using Engine.Animation;
using Engine.Input;
using Engine.UI;
using Game.Common;
using Game.Config.General;

namespace Game.Guide;

/// <summary>
/// Darkens the screen except for a hole, which closes in on its target and follows it. Reports whether a press hit it.
/// </summary>
public abstract partial class GuideMask : GuidePiece
{
    /// <summary>
    /// The radius of a round hole as a share of its target's longer side. In a square one, presses count on this share of the
    /// target.
    /// </summary>
    private const float Share = 0.8f;

    // A square hole shows all of its target: with this margin around it, and no softer an edge.
    private const float Rim = 6;
    private const float ClearEdge = 14;

    private const float LargestRadius = 200;

    private const string AppearState = "GuideArrow_appear";

    // The radius of a hole as a share of its ring's size.
    private const float RadiusInRing = 0.6f;
    private const float OpensWider = 1.5f;

    // The width of the soft edge, as a share of a round hole's first radius, or of a square one's shorter side.
    private const float RoundEdge = 0.2f;
    private const float SquareEdge = 0.6f;

    private readonly GuideHole hole1 = new();

    // Further holes: partners may open a second one.
    private readonly List<GuideHole> others = [];
    private Spotlight cover = null!;
    private Color originColor;
    private bool isSquare;
    private long pressed = long.MinValue;
    private Vector2 circleOffset;
    private Vector2 effectOffset;

    public bool IsTransparent
    {
        set => cover.Color = value ? originColor.WithAlpha(0) : originColor;
    }

    /// <summary>The part of the first hole in which a press counts, as it will come to rest.</summary>
    public GuideBox Box => GuideBox.About(hole1.Middle, SizeOf(hole1));

    protected override string CloseState => "GuideArrow_disappear";

    public void ChangeTarget(GameObject target, GuideConfig row, bool isTransparent = false)
    {
        CloseOthers();
        circleOffset = effectOffset = Vector2.Zero;
        // Words that any tap ends are not read yet by whoever goes on drumming.
        cover.Node.Listen().Careful = row.IsAddTapCountinue;
        Follow(target, row);
        Open(isTransparent, row.IsCircle1);
    }

    /// <summary>A hole with a hard edge and without a ring.</summary>
    public void ChangeTarget(
        Vector2 worldPoint,
        float radius,
        GameGuideMaskShapeEnum shapeEnum = GameGuideMaskShapeEnum.Circle,
        Vector2 rect = default,
        bool isTransparent = false
    )
    {
        isSquare = shapeEnum == GameGuideMaskShapeEnum.Square;
        hole1.Place(worldPoint * GameObject.WorldUnit, radius, rect, light: rect);
        CloseOthers();
        PlaceRing("Circle", hole1.Middle, 2 * radius);
        Node.TryFind("vfx_guide")?.CanvasPosition = hole1.Middle;
        Open(isTransparent, hasRing: false);
        hole1.Edge = 0;
        LateUpdate(0);
    }

    /// <summary>Moves hole and ring to where the target is now.</summary>
    public void Follow(GameObject target, GuideConfig row)
    {
        isSquare = row.MaskShape == (int)GameGuideMaskShapeEnum.Square;
        Cut(hole1, target, row.MaskPos, "Circle", Pair(row.Circle1Pos) + circleOffset);
        Node.TryFind("vfx_guide")?.CanvasPosition = GuideBox.Of(target).Middle + Pair(row.Circle1Pos) + effectOffset;
    }

    /// <summary>Grows dark again while it fades out, for a step that follows at once.</summary>
    public void Stay()
    {
        SetCircleVisible(false);
        var motion = Node.Get<Animator>()!;
        var darkness = motion.Current == CloseState ? 1 - motion.Position / motion.Length(CloseState) : 1;
        motion.Play(AppearState, from: darkness * motion.Length(AppearState));
    }

    public override void Hide()
    {
        base.Hide();
        Node.TryFind("vfx_guide")?.Active = false;
        pressed = long.MinValue;
    }

    /// <summary>Moves the ring off its target, until the next target.</summary>
    public void OffsetCircle(Vector2 offset)
    {
        circleOffset += offset;
        Shift("Circle", offset);
    }

    /// <summary>How wide the hole's soft edge is, until the next target; never wider than its radius.</summary>
    public void SetGradient1(int gradientValue) => hole1.Edge = CorrectGradient(gradientValue, hole1.Current);

    /// <summary>An edge is never wider than its hole's radius.</summary>
    public static float CorrectGradient(float gradient, float currentRadius) => Math.Min(gradient, currentRadius);

    public void SetCircleVisible(bool visible) => ShowRing("Circle", visible);

    public bool IsTouchMask(Vector2 screenPoint) => IsInside(Camera.Interface.ScreenToCanvas(screenPoint));

    /// <summary>Whether a second press in the same frame or the next one is ignored.</summary>
    protected virtual bool TakesOneAtATime => true;

    /// <summary>The circle of the first hole counts, and of a square one also its corners.</summary>
    protected virtual bool IsInside(Vector2 place) => IsInCircle(place) || hole1.Radius > 0 && isSquare && Box.Holds(place);

    protected bool IsInCircle(Vector2 place) => hole1.Radius > 0 && Vector2.Distance(place, hole1.Middle) <= hole1.Radius;

    /// <summary>The radius of a hole about a target of this size.</summary>
    protected virtual float RadiusFor(Vector2 size) => Math.Min(Share * Math.Max(size.X, size.Y), LargestRadius);

    /// <summary>For a square hole about a target of this size: the part in which a press counts, and the part that is lit.</summary>
    protected virtual (Vector2 Rect, Vector2 Light) SquareFor(Vector2 size) => (Share * size, size + new Vector2(2 * Rim));

    /// <summary>Tells of a press, and whether it hit the first hole.</summary>
    protected abstract void Report(bool isHit, Vector2 pixel);

    protected override void Awake()
    {
        cover = Node.Find<Spotlight>("Mask")!;
        originColor = cover.Color;
        var listener = cover
            .Node.Listen()
            .On(PointerKind.Down, press =>
            {
                // Whoever is still tapping where the lesson came up has not read it.
                if (!press.IsLeftOver)
                    OnPressed(press.ScreenPosition);
            });
        listener.Lifts = false;
        listener.Invites = IsInside;
    }

    protected override void LateUpdate(float dt)
    {
        hole1.CloseIn(dt);
        foreach (var hole in others)
            hole.CloseIn(dt);
        SpotlightHole[] shown = others.Count == 0 ? [LightOf(hole1)] : [LightOf(hole1), .. others.Select(LightOf)];
        if (shown.SequenceEqual(cover.Holes))
            return;
        cover.Holes.Clear();
        cover.Holes.AddRange(shown);
        cover.Redraw();
    }

    private SpotlightHole LightOf(GuideHole hole)
    {
        var goal = isSquare ? hole.Light : SizeOf(hole);
        var size = hole.Radius > 0 ? goal * (hole.Current / hole.Radius) : Vector2.Zero;
        return new SpotlightHole(cover.Node.FromCanvas(hole.Middle), size, !isSquare, Math.Min(hole.Edge, ClearEdge));
    }

    // Two fingers, or two clicks within two frames, count as one press.
    private void OnPressed(Vector2 screenPoint)
    {
        if (TakesOneAtATime && Time.Frame <= pressed + 1)
            return;
        pressed = Time.Frame;
        Report(IsTouchMask(screenPoint), screenPoint);
    }

    private Vector2 SizeOf(GuideHole hole) => isSquare ? hole.Rect : new Vector2(2 * hole.Radius);

    private void Open(bool isTransparent, bool hasRing)
    {
        IsTransparent = isTransparent;
        Widen(hole1);
        SetCircleVisible(hasRing);
        Show();
        LateUpdate(0);
    }

    // From here the hole closes in on its target.
    private void Widen(GuideHole hole)
    {
        hole.Current = OpensWider * hole.Radius;
        var edge = isSquare ? SquareEdge * Math.Min(hole.Rect.X, hole.Rect.Y) : RoundEdge * hole.Current;
        hole.Edge = CorrectGradient(edge, hole.Current);
    }

    private void CloseOthers()
    {
        others.Clear();
        ShowRing("Circle2", visible: false);
    }

    private void Cut(GuideHole hole, GameObject target, List<int> offset, string ring, Vector2 ringOffset)
    {
        var box = GuideBox.Of(target);
        var radius = RadiusFor(box.Size);
        var (rect, light) = SquareFor(box.Size);
        hole.Place(box.Middle + Pair(offset), radius, rect, light);
        PlaceRing(ring, box.Middle + ringOffset, radius / RadiusInRing);
    }

    private void PlaceRing(string name, Vector2 at, float size)
    {
        if (Node.TryFind(name) is { } ring)
        {
            ring.CanvasPosition = at;
            ring.Scale = new Vector2(size / Math.Min(ring.Size.X, ring.Size.Y));
        }
    }

    private void Shift(string name, Vector2 offset) => Node.TryFind(name)?.Position += offset;

    private void ShowRing(string name, bool visible)
    {
        if (Node.TryFind(name) is not { } ring)
            return;
        ring.Active = visible;
        if (visible)
            AudioManager.Instance.PlaySound("sfx_ui_Common_Guide");
    }
}
