namespace Engine.Input;

/// <summary>A node under a pointer, and the camera that shows it there.</summary>
internal readonly record struct PointerHit(GameObject? Node, Camera? Camera);
