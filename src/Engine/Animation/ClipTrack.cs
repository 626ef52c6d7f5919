using Engine.Drawing;

namespace Engine.Animation;

/// <summary>
/// One value of one node over time. Between two keys it runs on a soft line that never overshoots, or on the ease of the second.
/// </summary>
internal sealed class ClipTrack
{
    private readonly float[] times;
    private readonly Vector4[] values;
    private readonly Vector4[] slopes;
    private readonly Ease?[] eases;

    public ClipTrack(string path, ClipValue value, float[] times, Vector4[] values, Ease?[] eases, Sprite?[] sprites, bool loop)
    {
        Path = path;
        Value = value;
        this.times = times;
        this.values = values;
        this.eases = eases;
        Sprites = sprites;
        slopes = new Vector4[times.Length];
        for (var i = 0; i < times.Length; i++)
        for (var axis = 0; axis < 4; axis++)
            slopes[i][axis] = Slope(i, axis, loop);
    }

    /// <summary>The node, from the one that carries the clip.</summary>
    public string Path { get; }

    public ClipValue Value { get; }

    /// <summary>The pictures of a sprite track; its values are their numbers.</summary>
    public Sprite?[] Sprites { get; }

    private bool IsStep => Value is ClipValue.Active or ClipValue.Sprite;

    public Vector4 At(float time)
    {
        var i = 0;
        while (i < times.Length && times[i] <= time)
            i++;
        if (i == 0)
            return values[0];
        if (i == times.Length || IsStep)
            return values[i - 1];
        var span = times[i] - times[i - 1];
        var t = (time - times[i - 1]) / span;
        var from = values[i - 1];
        var to = values[i];
        if (eases[i] is { } ease)
            return from + (to - from) * Eases.At(ease, t);
        // The soft line: a cubic that has the keys' slopes at its ends.
        var t2 = t * t;
        var t3 = t * t * t;
        return from * (2 * t3 - 3 * t2 + 1)
            + to * (3 * t2 - 2 * t3)
            + slopes[i - 1] * ((t3 - 2 * t2 + t) * span)
            + slopes[i] * ((t3 - t2) * span);
    }

    /// <summary>Flat at turning points, else the harmonic mean of both sides; a closed loop runs through its seam.</summary>
    private float Slope(int i, int axis, bool loop)
    {
        float Rise(int a) => (values[a + 1][axis] - values[a][axis]) / Math.Max(times[a + 1] - times[a], 1e-5f);

        var last = times.Length - 1;
        if (last == 0)
            return 0;
        if (i > 0 && i < last)
            return Mean(Rise(i - 1), Rise(i));
        if (loop && values[0] == values[last])
            return Mean(Rise(last - 1), Rise(0));
        if (last == 1)
            return Rise(0);
        return i == 0 ? End(Rise(0), Rise(1)) : End(Rise(last - 1), Rise(last - 2));
    }

    private static float Mean(float a, float b) => a * b <= 0 ? 0 : 2 * a * b / (a + b);

    /// <summary>The slope at the first or last key, no steeper than a line without overshooting can be.</summary>
    private static float End(float own, float next) =>
        Math.Clamp(1.5f * own - 0.5f * Mean(own, next), Math.Min(0, 3 * own), Math.Max(0, 3 * own));
}
