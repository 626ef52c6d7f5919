namespace Engine.UI;

/// <summary>One hole in a <see cref="Spotlight"/>.</summary>
/// <param name="Center">Its middle.</param>
/// <param name="Size">Its width and height.</param>
/// <param name="Round">An ellipse instead of a rectangle with round corners.</param>
/// <param name="Edge">How wide its soft edge is, when not as wide as the others'.</param>
public readonly record struct SpotlightHole(Vector2 Center, Vector2 Size, bool Round = true, float? Edge = null);
