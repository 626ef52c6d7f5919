using Engine;
using Game.Config.General;
using Game.Guide;

namespace Game.Hotel;

/// <summary>The mask of the hotel's lessons, which set the place and size of the hole themselves.</summary>
public sealed class HotelGuideMask : GuideMask
{
    // The hole is this much larger than a rectangular target, on each side.
    private const float Rim = 16;
    private const int UsualGradient = 24;

    private readonly GuideConfig shape = new();
    private GameObject hole = null!;

    protected override bool TakesOneAtATime => false;

    /// <summary>Called for each press: whether it hit the hole, and its pixel.</summary>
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
    }

    /// <summary>Moves the hole that is open.</summary>
    public void Follow(Vector2 uiPoint, float radius, Vector2? rectSize = null)
    {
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

    protected override void Report(bool isHit, Vector2 pixel) =>
        OnTouchMaskEvent?.Invoke(isHit ? HotelGGTouchMaskEnum.Within : HotelGGTouchMaskEnum.Outside, pixel);

    protected override (Vector2 Rect, Vector2 Light) SquareFor(Vector2 size)
    {
        var square = size + new Vector2(2 * Rim);
        return (square, square);
    }

    private void Place(Vector2 uiPoint, float radius, Vector2? rectSize)
    {
        hole.CanvasPosition = uiPoint;
        // The mask makes a round hole's radius this share of its target's size.
        hole.Size = rectSize ?? new Vector2(radius / Share);
    }
}
