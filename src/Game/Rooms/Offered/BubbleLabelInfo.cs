using Engine;

namespace Game.Rooms.Decorating;

/// <summary>Where a bubble's label goes: away from the corner of the quarter that the bubble lies in.</summary>
public sealed class BubbleLabelInfo
{
    private const float LabelDistance = 300;

    public BubbleLabelInfo(GameObject ui, GameObject rootArea)
    {
        var place = rootArea.FromCanvas(ui.CanvasPosition);
        var half = rootArea.Size / 2;
        var (area, side) = place switch
        {
            { X: < 0, Y: > 0 } => (BubbleArea.LeftTop, new Vector2(-1, 1)),
            { X: > 0, Y: > 0 } => (BubbleArea.RightTop, new Vector2(1, 1)),
            { X: < 0, Y: < 0 } => (BubbleArea.LeftBottom, new Vector2(-1, -1)),
            _ => (BubbleArea.RightBottom, new Vector2(1, -1)),
        };
        Area = area;
        CornerPos = half * side;
        var distance = Math.Max(Vector2.Distance(place, CornerPos), 0.001f);
        LabelPos = -side * (half - Vector2.Abs(place)) * (LabelDistance / distance);
        var fromBelow = float.RadiansToDegrees(MathF.Acos(Math.Clamp((CornerPos.Y - place.Y) / distance, -1, 1)));
        Angle = side.X < 0 ? fromBelow : 360 - fromBelow;
    }

    public enum BubbleArea
    {
        LeftTop = 1,
        RightTop = 2,
        LeftBottom = 3,
        RightBottom = 4,
    }

    public BubbleArea Area { get; }

    public Vector2 CornerPos { get; }

    /// <summary>Direction of the label, in degrees.</summary>
    public float Angle { get; }

    /// <summary>The label's offset from the bubble.</summary>
    public Vector2 LabelPos { get; }
}
