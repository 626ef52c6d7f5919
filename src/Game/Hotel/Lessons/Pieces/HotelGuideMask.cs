using Engine;
using Engine.Animation;
using Game.Config.General;
using Game.Guide;

namespace Game.Hotel;

/// <summary>The mask of the hotel's lessons, which set the place and size of the hole themselves.</summary>
public sealed partial class HotelGuideMask : GuideMask
{
    /// <summary>The hole is this much larger than a rectangular target, on each side.</summary>
    public const float Rim = 16;

    private const int UsualGradient = 24;

    // The ring is so much larger when it appears.
    private const float RingGrowth = 1.5f;
    private const float RingSeconds = 0.33f;

    // Canvas units by which a target moves and grows without going anywhere.
    private const float Breath = 12;

    private readonly GuideConfig shape = new();
    private GameObject hole = null!;
    private float holeRadius;

    protected override bool TakesOneAtATime => false;

    /// <summary>Called for each press: in the hole with its pixel, outside with its place on the mask.</summary>
    public Action<HotelGGTouchMaskEnum, Vector2>? OnTouchMaskEvent { get; set; }

    /// <summary>Opens a hole, a rectangle if one is given. A gradient of 0 is the usual soft edge.</summary>
    public void ChangeTarget(
        Vector2 uiPoint,
        float radius,
        int gradient,
        bool isTransparent,
        bool hasCircle,
        Vector2? rectSize = null
    )
    {
        shape.MaskShape = (int)(rectSize is null ? GameGuideMaskShapeEnum.Circle : GameGuideMaskShapeEnum.Square);
        shape.IsCircle1 = hasCircle;
        Place(uiPoint, radius, rectSize);
        ChangeTarget(hole, shape, isTransparent);
        SetGradient1(gradient > 0 ? gradient : UsualGradient);
        if (radius > 0)
            CloseRing();
    }

    /// <summary>Moves the hole that is open. It stays about a button that only breathes, because each new hole is slow to draw.</summary>
    public void Follow(Vector2 uiPoint, float radius, Vector2? rectSize = null)
    {
        if (Vector2.Distance(uiPoint, hole.CanvasPosition) < Breath && Math.Abs(radius - holeRadius) < Breath)
            return;
        Place(uiPoint, radius, rectSize);
        Follow(hole, shape);
    }

    /// <summary>Closes the hole, so that the mask covers everything.</summary>
    public void HideMaskHole(bool isTransparent) => ChangeTarget(Vector2.Zero, 0, isTransparent: isTransparent);

    protected override void Awake()
    {
        base.Awake();
        hole = new GameObject("Hole", Node);
    }

    /// <summary>Only the circle counts, whatever the hole's shape.</summary>
    protected override bool IsInside(Vector2 place) => IsInCircle(place);

    protected override void Report(bool isHit, Vector2 pixel)
    {
        if (isHit)
            OnTouchMaskEvent?.Invoke(HotelGGTouchMaskEnum.Within, pixel);
        else
            OnTouchMaskEvent?.Invoke(
                HotelGGTouchMaskEnum.Outside,
                holeRadius > 0 ? Local(Camera.Interface.ScreenToCanvas(pixel)) : Vector2.Zero
            );
    }

    protected override float RadiusFor(Vector2 size) => holeRadius;

    protected override (Vector2 Rect, Vector2 Light) SquareFor(Vector2 size)
    {
        var square = size + new Vector2(2 * Rim);
        return (square, square);
    }

    // On a node of its own, because the ring itself follows the hole.
    private void CloseRing()
    {
        var rim = Node.Find("Circle/Rim")!;
        rim.KillTweens();
        rim.Scale = new Vector2(1 + RingGrowth / rim.Parent!.Scale.X);
        rim.ScaleTo(1, RingSeconds);
    }

    private void Place(Vector2 uiPoint, float radius, Vector2? rectSize)
    {
        holeRadius = radius;
        hole.CanvasPosition = uiPoint;
        hole.Size = rectSize ?? Vector2.Zero;
    }
}
