using Engine;
using Game.Guide;

namespace Game.Hotel;

public sealed partial class HotelGuideMask
{
    private const int RectGradient = 15;
    private const int RoundGradient = 20;

    // The hole by the names that the hotel's lessons have for it.

    public float targetRadius
    {
        get => targetRadius1;
        set => targetRadius1 = value;
    }

    public float currentRadius
    {
        get => currentRadius1;
        set => currentRadius1 = value;
    }

    public float currentGradient
    {
        get => currentGradient1;
        set => currentGradient1 = value;
    }

    private bool HasRing => Node.TryFind("Circle") is { Active: true };

    /// <summary>Opens a hole about an element: its radius is the offset and so many times the element's longer side.</summary>
    public void ChangeTarget(
        GameObject target,
        float radiusOffset,
        float radiusScale,
        bool isTransparent,
        bool isRect,
        Vector2 rectSize,
        Vector2 holeMargin
    )
    {
        var box = GuideBox.Of(target);
        var radius = radiusOffset + Math.Max(box.Size.X, box.Size.Y) * radiusScale;
        var gradient = isRect ? RectGradient : RoundGradient;
        ChangeTarget(box.Middle + holeMargin, radius, gradient, isTransparent, HasRing, isRect ? rectSize : null);
    }

    public void ChangeTarget(Vector2 uiPoint, float radius, int gradient, bool isTransparent) =>
        ChangeTarget(uiPoint, radius, gradient, isTransparent, HasRing);

    /// <summary>Closes the hole, and leaves the rest as it is.</summary>
    public void HideMaskHole()
    {
        targetRadius = 0;
        currentRadius = 0;
    }

    public void SetGradient(int val) => SetGradient1(val);

    public void OffsetCircle(float x, float y) => OffsetCircle(new Vector2(x, y));
}
