/*
 * Evaluates curves and gradients kept as JSON keys. Both At methods take a share of the time and a
 * luck from 0 to 1, and choose by m_Mode between fixed values and keys. MinMaxCurve.Along does the
 * interpolation for both types, with a function that picks the wanted number out of a key.
 */
using System.Text.Json.Nodes;

namespace Game.Common.Variants;

// For the rooms of partners: values that change with the time.
public partial record struct MinMaxCurve
{
    private const int OneCurve = 1;
    private const int TwoCurves = 2;

    public readonly bool IsCurve() => m_Mode is OneCurve or TwoCurves;

    /// <summary>Its value at a share of the time; luck chooses between the lower and the upper.</summary>
    public readonly float At(float share, float luck)
    {
        // Without a curve the share plays no part: a range of 2 to 6 with luck 0.25 gives 3.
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
        // Keys must be in order of time, as the first one later than the share ends the search.
        // Keys 0 to 2 and 0.5 to 4 give 3 at share 0.25. Outside the keys the nearest end holds,
        // and the divisor stays above zero because the earlier key is never later than the share.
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

public partial record struct MinMaxGradient
{
    public const int OneColour = 0;
    private const int OneGradient = 1;
    private const int TwoColours = 2;
    private const int TwoGradients = 3;
    private const int AnyOfGradient = 4;

    /// <summary>
    /// AnyOfGradient uses luck as the place in the gradient, so a particle that keeps its luck
    /// keeps its colour.
    /// </summary>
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
        // Alpha has keys of its own, whose times may differ from those of the colours. Without a
        // gradient the result is opaque white.
        return new(
            Channel("r"),
            Channel("g"),
            Channel("b"),
            MinMaxCurve.Along(gradient?["alphaKeys"], share, static key => key["alpha"])
        );

        float Channel(string name) => MinMaxCurve.Along(gradient?["colorKeys"], share, key => key["color"]?[name]);
    }
}
