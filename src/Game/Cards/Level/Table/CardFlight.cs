namespace Game.Cards.Level;

/// <summary>How a card moves: it lifts off along an arc, leans into the way, grows as it comes nearer, and settles.</summary>
/// <param name="Seconds">Time in the air.</param>
/// <param name="Lift">Height of the arc over the straight way.</param>
/// <param name="Lean">Degrees it turns on the way.</param>
/// <param name="Grow">Share by which it is larger at the top.</param>
internal sealed record CardFlight(float Seconds, float Lift = 0, float Lean = 0, float Grow = 0)
{
    /// <summary>Flies like a stone, at an even pace, instead of gliding to rest.</summary>
    public bool IsThrown { get; init; }

    /// <summary>Whole turns on the way, clockwise; below 0 the other way.</summary>
    public int Turns { get; init; }

    /// <summary>A place on the canvas to which the card flies first, and how it gets there.</summary>
    public (Vector2 At, CardFlight How)? Via { get; init; }

    /// <summary>The card fades away on the way.</summary>
    public bool Fades { get; init; }

    /// <summary>Seconds in the air, with the way to the first place.</summary>
    public float Whole => Seconds + (Via?.How.Seconds ?? 0);

    /// <summary>Heard when the card touches what it flies to; "" is silent.</summary>
    public string Touch { get; init; } = "";

    /// <summary>The sprite drawn behind the flying card; "" is none.</summary>
    public string Trail { get; init; } = "";

    /// <summary>The trail at its longest, as a multiple of the sprite.</summary>
    public float TrailLength { get; init; } = 1;
}
