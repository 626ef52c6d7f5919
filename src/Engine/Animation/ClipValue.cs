namespace Engine.Animation;

/// <summary>What a clip can move on a node.</summary>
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
}
