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
public record struct MinMaxCurve(
    int m_Mode,
    float m_CurveMultiplier,
    JsonNode? m_CurveMin,
    JsonNode? m_CurveMax,
    float m_ConstantMin,
    float m_ConstantMax
)
{
    private const int Constant = 0;
    private const int OneCurve = 1;
    private const int TwoCurves = 2;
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

    public readonly bool IsCurve() => m_Mode is OneCurve or TwoCurves;

    /// <summary>Its value at a share of the time; luck chooses between the lower and the upper.</summary>
    public readonly float At(float share, float luck)
    {
        if (!IsCurve())
            return float.Lerp(ToRange().X, ToRange().Y, luck);
        var upper = m_CurveMultiplier * Along(m_CurveMax?["keys"], share, Value);
        if (m_Mode == OneCurve)
            return upper;
        var lower = m_CurveMultiplier * Along(m_CurveMin?["keys"], share, Value);
        return float.Lerp(lower, upper, luck);
    }

    /// <summary>The value on the straight line between the keys around a share of the time; 1 without keys.</summary>
    internal static float Along(JsonNode? keys, float share, Func<JsonNode, JsonNode?> part)
    {
        (float Time, float Value)? before = null;
        foreach (var key in (keys as JsonArray ?? []).OfType<JsonObject>())
        {
            var time = (float?)key["time"] ?? 0;
            var value = (float?)part(key) ?? 0;
            if (time > share)
                return before is { } last ? float.Lerp(last.Value, value, (share - last.Time) / (time - last.Time)) : value;
            before = (time, value);
        }
        return before?.Value ?? 1;
    }

    private static JsonNode? Value(JsonNode key) => key["value"];
}

/// <summary>One or two colours, or gradients: "colorKeys" with "time" and "color", "alphaKeys" with "time" and "alpha".</summary>
public record struct MinMaxGradient(
    int m_Mode,
    JsonNode? m_GradientMin,
    JsonNode? m_GradientMax,
    Rgba m_ColorMin,
    Rgba m_ColorMax
)
{
    public const int OneColour = 0;
    private const int OneGradient = 1;
    private const int TwoColours = 2;
    private const int TwoGradients = 3;
    private const int AnyOfGradient = 4;

    public readonly Vector4 At(float share, float luck) =>
        m_Mode switch
        {
            OneGradient => Along(m_GradientMax, share),
            TwoColours => Vector4.Lerp(Shares(m_ColorMin), Shares(m_ColorMax), luck),
            TwoGradients => Vector4.Lerp(Along(m_GradientMin, share), Along(m_GradientMax, share), luck),
            AnyOfGradient => Along(m_GradientMax, luck),
            _ => Shares(m_ColorMax),
        };

    private static Vector4 Shares(Rgba colour) => new(colour.r, colour.g, colour.b, colour.a);

    private static Vector4 Along(JsonNode? gradient, float share)
    {
        return new(
            Channel("r"),
            Channel("g"),
            Channel("b"),
            MinMaxCurve.Along(gradient?["alphaKeys"], share, static key => key["alpha"])
        );

        float Channel(string name) => MinMaxCurve.Along(gradient?["colorKeys"], share, key => key["color"]?[name]);
    }
}

/// <summary>A colour in shares from 0 to 1.</summary>
public record struct Rgba(float r, float g, float b, float a);

/// <summary>A number of particles at once, repeated for a number of cycles; 0 cycles repeat for ever.</summary>
public record struct PSBurst(float time, MinMaxCurve count, int cycleCount, float repeatInterval, float probability)
{
    /// <summary>True for one burst at the start that always happens, which needs no rule of its own.</summary>
    public readonly bool IsPlain() => time <= 0 && cycleCount == 1 && probability >= 1;
}
