namespace Game.Cards.Level;

/// <summary>How a card moves: it lifts off along an arc, leans into the way, grows as it comes nearer, and settles.</summary>
/// <param name="Seconds">Time in the air.</param>
/// <param name="Lift">Height of the arc over the straight way.</param>
/// <param name="Lean">Degrees it turns on the way.</param>
/// <param name="Grow">Share by which it is larger at the top.</param>
internal sealed record CardFlight(float Seconds, float Lift = 0, float Lean = 0, float Grow = 0);
