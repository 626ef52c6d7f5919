namespace Engine.Animation;

/// <summary>The values of a node that a clip can change.</summary>
internal enum ClipValue
{
    At,
    Scale,
    Rotation,
    Alpha,
    Color,
    Size,
    Active,
    Sprite,
    Fill,
    Lean,
}
