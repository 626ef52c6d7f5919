using Game.Guide;

namespace Game.Hotel;

/// <summary>The finger of the hotel's lessons, which also point at places without a node.</summary>
public sealed class HotelGuideArrow : GameGuideArrow
{
    // The finger points a little beside the middle, as if the target were this many radii wide.
    private const float Width = 1.25f;

    /// <summary>Points at a round hole on the canvas.</summary>
    public void PointTo(Vector2 pos, float radius, bool arrowPointFromLeft2Right = false) =>
        ArrowToBox(GuideBox.About(pos, new Vector2(radius * Width)), Vector2.Zero, arrowPointFromLeft2Right);
}
