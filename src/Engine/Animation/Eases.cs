namespace Engine.Animation;

/// <summary>The curves behind <see cref="Ease"/>.</summary>
public static class Eases
{
    private const float Back = 1.70158f;

    /// <summary>The share of the way (0 to 1, springs go beyond) at the share <paramref name="t"/> of the time.</summary>
    public static float At(Ease ease, float t)
    {
        if (ease == Ease.Linear)
            return t;
        // Behind Linear the list has each curve three times: slow at the start, at the end, at both ends.
        var kind = ((int)ease - 1) % 3;
        var curve = ((int)ease - 1) / 3;
        return kind switch
        {
            0 => In(curve, t),
            1 => 1 - In(curve, 1 - t),
            _ => t < 0.5f ? In(curve, 2 * t) / 2 : 1 - In(curve, 2 - 2 * t) / 2,
        };
    }

    /// <summary>The curves with a slow start, in the order of <see cref="Ease"/>.</summary>
    private static float In(int curve, float t) =>
        curve switch
        {
            0 => 1 - MathF.Cos(t * MathF.PI / 2),
            1 => t * t,
            2 => t * t * t,
            3 => t * t * t * t,
            4 => t * t * t * t * t,
            5 => t <= 0 ? 0
            : t >= 1 ? 1
            : MathF.Pow(2, 10 * (t - 1)),
            6 => 1 - MathF.Sqrt(Math.Max(0, 1 - t * t)),
            7 => t * t * ((Back + 1) * t - Back),
            8 => t <= 0 ? 0
            : t >= 1 ? 1
            : -MathF.Pow(2, 10 * (t - 1)) * MathF.Sin((t - 1.075f) * (2 * MathF.PI) / 0.3f),
            _ => 1 - Bounce(1 - t),
        };

    private static float Bounce(float t)
    {
        const float Width = 2.75f;
        if (t < 1 / Width)
            return Arc(t, 0, 0);
        if (t < 2 / Width)
            return Arc(t, 1.5f / Width, 0.75f);
        if (t < 2.5f / Width)
            return Arc(t, 2.25f / Width, 0.9375f);
        return Arc(t, 2.625f / Width, 0.984375f);
    }

    /// <summary>One jump of a bounce, turned upside down: its top lies at <paramref name="middle"/>.</summary>
    private static float Arc(float t, float middle, float top) => 7.5625f * (t - middle) * (t - middle) + top;
}
