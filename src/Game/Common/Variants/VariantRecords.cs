// The values in the text of a particle variant. They stand together because this file is the description of that text: a member
// is a key.

using System.Text.Json.Nodes;

namespace Game.Common.Variants;

/// <summary>The particles on one node of an effect, and the text of what is different about them.</summary>
public sealed class ParticleSystemVariant
{
    public string path = "";
    public string json = "{}";
}

/// <summary>One setting of a variant; it is applied when it is in use.</summary>
public sealed class VariantMember<T>
{
    public bool use;
    public T? value;
}

/// <summary>A number, a range to choose from, or one or two curves: "keys" with "time" from 0 to 1 and "value".</summary>
public partial record struct MinMaxCurve(
    int m_Mode,
    float m_CurveMultiplier,
    JsonNode? m_CurveMin,
    JsonNode? m_CurveMax,
    float m_ConstantMin,
    float m_ConstantMax
)
{
    private const int Constant = 0;
    private const int TwoConstants = 3;

    public static MinMaxCurve Of(Vector2 range) =>
        new(range.X == range.Y ? Constant : TwoConstants, 1, null, null, range.X, range.Y);

    public readonly Vector2 ToRange() =>
        m_Mode switch
        {
            Constant => new Vector2(m_ConstantMax),
            TwoConstants => new Vector2(m_ConstantMin, m_ConstantMax),
            _ => new Vector2(m_CurveMultiplier),
        };
}

/// <summary>One or two colours, or gradients: "colorKeys" with "time" and "color", "alphaKeys" with "time" and "alpha".</summary>
public partial record struct MinMaxGradient(
    int m_Mode,
    JsonNode? m_GradientMin,
    JsonNode? m_GradientMax,
    Rgba m_ColorMin,
    Rgba m_ColorMax
);

/// <summary>A colour in shares from 0 to 1.</summary>
public record struct Rgba(float r, float g, float b, float a);

/// <summary>A number of particles at once, repeated for a number of cycles; 0 cycles repeat for ever.</summary>
public record struct PSBurst(float time, MinMaxCurve count, int cycleCount, float repeatInterval, float probability)
{
    /// <summary>True for one burst at the start that always happens, which needs no rule of its own.</summary>
    public readonly bool IsPlain() => time <= 0 && cycleCount == 1 && probability >= 1;
}
