namespace Engine.Animation;

/// <summary>A method that a clip calls on its way: with nothing, a number or a text.</summary>
internal sealed record ClipEvent(float At, string Call, string? Value);
