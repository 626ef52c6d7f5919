using Engine;

namespace Game.Common;

/// <summary>Moves nodes between parents.</summary>
public static class GameObject_Hierarchy
{
    /// <inheritdoc cref="TransformExtension.ChangeParent"/>
    public static void ChangeParent(GameObject? node, GameObject? parent, bool resetMat) =>
        TransformExtension.ChangeParent(node, parent, resetMat);

    /// <summary>Hangs the node elsewhere, at a place counted from the new parent.</summary>
    public static void ChangeParent(this GameObject? node, GameObject? parent, Vector2 localPosition)
    {
        if (!node)
            return;
        node.ChangeParent(parent, resetMat: false);
        node.Position = localPosition;
    }
}
