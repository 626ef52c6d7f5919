namespace Game.Cards.Rules;

/// <summary>A position or a rotation in a layout file; of a rotation only z, the tilt in degrees, is used.</summary>
public record struct LayoutPoint(float X, float Y, float Z);
