using Engine;

namespace Game.Common;

/// <summary>Copies nodes that may be missing.</summary>
public static class GameObject_Instantiate
{
    public static GameObject? Instantiate(this GameObject? original) => original ? GameObject.Instantiate(original) : null;

    /// <summary>Places and turns the copy, counted from its parent.</summary>
    public static GameObject? Instantiate(this GameObject? original, Vector2 position, float rotation)
    {
        var copy = original.Instantiate();
        copy?.Position = position;
        copy?.Rotation = rotation;
        return copy;
    }
}
