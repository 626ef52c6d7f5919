using Engine;

namespace Game.Common;

/// <summary>Moves nodes between parents and back to their plain place.</summary>
public static class TransformExtension
{
    /// <summary>Hangs the node elsewhere; it stays where it is on the screen, unless it is reset.</summary>
    public static void ChangeParent(this GameObject? node, GameObject? parent, bool resetMat)
    {
        if (!node)
            return;
        node.SetParent(parent, keepPlace: !resetMat);
        if (resetMat)
            node.Reset();
    }

    /// <summary>Unscaled, not turned, at the parent's pivot.</summary>
    public static void Reset(this GameObject? node)
    {
        if (node)
        {
            node.Scale = Vector2.One;
            node.Rotation = 0;
            node.Position = Vector2.Zero;
        }
    }

    /// <summary>How many direct children are switched on themselves.</summary>
    public static int GetActiveChildCount(this GameObject node) => node.Children.Count(static child => child.Active);
}
