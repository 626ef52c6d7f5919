namespace Game.Common;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public static partial class BezierUtils
{
    /// <summary>Points of the line, as many as the segments; the last one is its end, and the start is not included.</summary>
    public static Vector2[] GetBeizerList(Vector2 startPoint, Vector2 controlPoint, Vector2 endPoint, int segmentNum) =>
        Points(segmentNum, t => CalculateCubicBezierPoint(t, startPoint, controlPoint, endPoint));

    public static Vector2[] GetBeizerList3(
        Vector2 startPoint,
        Vector2 controlPoint1,
        Vector2 controlPoint2,
        Vector2 endPoint,
        int segmentNum
    ) => Points(segmentNum, t => CalculateCubicBezierPoint3(t, startPoint, controlPoint1, controlPoint2, endPoint));
}
