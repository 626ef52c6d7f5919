using Engine.Animation;

namespace Game.Common;

/// <summary>Points of bent lines, with one pull on them or two.</summary>
public static class BezierUtils
{
    /// <summary>Quadratic in spite of the name: one pull.</summary>
    public static Vector2 CalculateCubicBezierPoint(float t, Vector2 p0, Vector2 p1, Vector2 p2) => Curve.Bend(p0, p1, p2, t);

    public static Vector2 CalculateCubicBezierPoint3(float t, Vector2 p0, Vector2 p1, Vector2 p2, Vector2 p3) =>
        Curve.Bend(p0, p1, p2, t) * (1 - t) + Curve.Bend(p1, p2, p3, t) * t;

    private static Vector2[] Points(int count, Func<float, Vector2> at) =>
        [.. Enumerable.Range(1, count).Select(k => at(k / (float)count))];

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
