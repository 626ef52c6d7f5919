using Engine;

namespace Game.Common;

/// <summary>Goes through everything below a node: each child before its own children, the node itself never.</summary>
public static partial class GameObjectVisitor
{
    public static void VisitChildren(this GameObject? root, Action<GameObject> fn)
    {
        foreach (var node in Below(root).ToArray())
            fn(node);
    }

    private static IEnumerable<GameObject> Below(GameObject? root)
    {
        if (root is null)
            yield break;
        foreach (var child in root.Children)
        {
            yield return child;
            foreach (var node in Below(child))
                yield return node;
        }
    }
}
