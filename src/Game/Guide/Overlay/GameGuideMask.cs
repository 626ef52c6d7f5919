using Engine;
using Engine.Input;
using Engine.UI;
using Game.Common;
using Game.Config.General;

namespace Game.Guide;

/// <summary>
/// Darkens the screen but for one or two holes, which close in on their targets and follow them. Tells whether a press met the
/// first.
/// </summary>
public partial class GameGuideMask : GuidePiece
{
    /// <summary>A round hole's radius, in its target's longer sides.</summary>
    protected const float Share = 0.8f;

    private const float LargestRadius = 200;
    private const float OpensWider = 1.5f;
    private const float SmoothDuration = 0.2f;
    private const float Rim = 16;

    private readonly List<Hole> holes = [];
    private Spotlight cover = null!;
    private Color originColor;
    private bool isSquare;
    private float widening;
    private Vector2 circleOffset;
    private Vector2 circle2Offset;
    private Vector2 effectOffset;

    public Action<GameGuideTouchMaskEnum, Vector2>? OnTouchMaskEvent { get; set; }

    public float targetRadius1 => holes.Count > 0 ? holes[0].Radius : 0;

    public float currentRadius1 => targetRadius1 * widening;

    public bool IsTransparent
    {
        set => cover.Color = value ? originColor.WithAlpha(0) : originColor;
    }

    /// <summary>The first hole as it will come to rest.</summary>
    public GuideBox Box => GuideBox.About(holes[0].Middle, SizeOf(holes[0]));

    protected override string CloseState => "GuideArrow_disappear";

    public void ChangeTarget(GameObject target, GuideConfig row, bool isTransparent = false) =>
        ChangeTarget(target, null, row, isTransparent);

    public void ChangeTarget(GameObject target, GameObject? target2, GuideConfig row, bool isTransparent = false)
    {
        circleOffset = circle2Offset = effectOffset = Vector2.Zero;
        Follow(target, target2, row);
        Open(
            isTransparent,
            !row.IsCircle1 ? 0
                : row.IsCircle2 && target2 ? 2
                : 1
        );
    }

    public void ChangeTarget(
        Vector2 worldPoint,
        float radius,
        GameGuideMaskShapeEnum shapeEnum = GameGuideMaskShapeEnum.Circle,
        Vector2 rect = default,
        bool isTransparent = false
    )
    {
        isSquare = shapeEnum == GameGuideMaskShapeEnum.Square;
        holes.Clear();
        holes.Add(new Hole(worldPoint * 100, radius, rect));
        Open(isTransparent, 0);
    }

    /// <summary>Moves holes and rings to where the targets are now.</summary>
    public void Follow(GameObject target, GameObject? target2, GuideConfig row)
    {
        isSquare = row.MaskShape == (int)GameGuideMaskShapeEnum.Square;
        holes.Clear();
        Cut(target, row.MaskPos, "Circle", Pair(row.Circle1Pos) + circleOffset);
        if (target2)
            Cut(target2, row.Mask2Pos, "Circle2", Pair(row.Circle2Pos) + circle2Offset);
        Node.TryFind("vfx_guide")?.CanvasPosition = GuideBox.Of(target).Middle + Pair(row.Circle1Pos) + effectOffset;
    }

    /// <summary>Moves the first ring off its target, until the next target.</summary>
    public void OffsetCircle(Vector2 offset) => circleOffset += Shift("Circle", offset);

    /// <summary>How wide the holes' soft edge is, until the next target; never wider than the first one's radius.</summary>
    public void SetGradient1(int gradientValue) => cover.Edge = Math.Min(gradientValue, currentRadius1);

    public void SetCircleVisible(bool visible) => ShowRing("Circle", visible);

    public void SetCircle2Visible(bool visible) => ShowRing("Circle2", visible);

    /// <summary>The circle of the first hole counts, and of a square one also its corners.</summary>
    public bool IsTouchMask(Vector2 screenPoint) => IsInside(Camera.Interface.ScreenToCanvas(screenPoint));

    protected override void Awake()
    {
        cover = Node.Find<Spotlight>("Mask")!;
        originColor = cover.Color;
        var listener = cover
            .Node.Listen()
            .On(PointerKind.Down, press =>
                OnTouchMaskEvent?.Invoke(
                    IsTouchMask(press.ScreenPosition) ? GameGuideTouchMaskEnum.Within : GameGuideTouchMaskEnum.Outside,
                    press.ScreenPosition
                )
            );
        (listener.Lifts, listener.Invites) = (false, IsInside);
    }

    protected override void LateUpdate(float dt)
    {
        widening = widening < 1.002f ? 1 : 1 + (widening - 1) * MathF.Exp(-2 * dt / SmoothDuration);
        var shown = holes.ConvertAll(hole => new SpotlightHole(
            cover.Node.FromCanvas(hole.Middle),
            SizeOf(hole) * widening,
            !isSquare
        ));
        if (shown.SequenceEqual(cover.Holes))
            return;
        cover.Holes.Clear();
        cover.Holes.AddRange(shown);
        cover.Redraw();
    }

    private bool IsInside(Vector2 place) =>
        targetRadius1 > 0 && (Vector2.Distance(place, holes[0].Middle) <= targetRadius1 || isSquare && Box.Holds(place));

    private Vector2 SizeOf(Hole hole) => isSquare ? hole.Rect + new Vector2(2 * Rim) : new Vector2(2 * hole.Radius);

    private void Open(bool isTransparent, int rings)
    {
        (IsTransparent, widening, cover.Edge) = (isTransparent, OpensWider, Spotlight.UsualEdge);
        SetCircleVisible(rings > 0);
        SetCircle2Visible(rings > 1);
        Show();
        LateUpdate(0);
    }

    private void Cut(GameObject target, List<int> offset, string ringName, Vector2 ringOffset)
    {
        var box = GuideBox.Of(target);
        var radius = Math.Min(Share * Math.Max(box.Size.X, box.Size.Y), LargestRadius);
        holes.Add(new Hole(box.Middle + Pair(offset), radius, box.Size));
        if (Node.TryFind(ringName) is { } ring)
            (ring.CanvasPosition, ring.Scale) = (
                box.Middle + ringOffset,
                new Vector2(radius / (0.6f * Math.Min(ring.Size.X, ring.Size.Y)))
            );
    }

    private Vector2 Shift(string name, Vector2 offset)
    {
        Node.TryFind(name)?.Position += offset;
        return offset;
    }

    private void ShowRing(string name, bool visible)
    {
        if (Node.TryFind(name) is not { } ring)
            return;
        ring.Active = visible;
        if (visible)
            AudioManager.Instance.PlaySound("sfx_ui_Common_Guide");
    }

    private readonly record struct Hole(Vector2 Middle, float Radius, Vector2 Rect);
}
