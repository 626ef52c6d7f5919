namespace Engine.Animation;

/// <summary>Smooth lines through points.</summary>
public static class Curve
{
    /// <summary>The place at a share (0 to 1) of a soft curve that passes through all points.</summary>
    public static Vector2 Through(ReadOnlySpan<Vector2> points, float share)
    {
        if (points.Length == 0)
            return Vector2.Zero;
        if (points.Length == 1)
            return points[0];
        var spans = points.Length - 1;
        var at = Math.Clamp(share, 0, 1) * spans;
        var i = Math.Min((int)at, spans - 1);
        var t = at - i;
        // The place lies between b and c. Beside them lie a and d, at the curve's ends as mirror images.
        var b = points[i];
        var c = points[i + 1];
        var a = i > 0 ? points[i - 1] : b * 2 - c;
        var d = i + 2 < points.Length ? points[i + 2] : c * 2 - b;
        return 0.5f * (2 * b + (c - a) * t + (2 * a - 5 * b + 4 * c - d) * (t * t) + (3 * b - a - 3 * c + d) * (t * t * t));
    }

    /// <summary>The place on an arc pulled towards <paramref name="pull"/>.</summary>
    public static Vector2 Bend(Vector2 from, Vector2 pull, Vector2 to, float share)
    {
        var left = 1 - share;
        return from * (left * left) + pull * (2 * left * share) + to * (share * share);
    }
}
