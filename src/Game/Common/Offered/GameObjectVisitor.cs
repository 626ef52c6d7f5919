/*
 * Walks the tree below a node and serves searches by name, by condition or by component type. Most
 * methods filter the lazy sequence from Below, so a search for the first match stops walking
 * there. FindChild and RemoveAllChildren hand their work to the engine's node instead. A null root
 * counts as an empty tree.
 */
using Engine;

namespace Game.Common;

/// <summary>Goes through everything below a node: each child before its own children, the node itself never.</summary>
public static class GameObjectVisitor
{
    public delegate bool @condition(GameObject obj);

    public static void VisitChildren(this GameObject? root, Action<GameObject> fn)
    {
        // The array is complete before the first call, so fn may add or move nodes without
        // disturbing the walk; nodes it adds are not visited.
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
            // With children A and B, and A1 below A, the order is A, A1, B.
            foreach (var node in Below(child))
                yield return node;
        }
    }

    public static GameObject? FindChild(this GameObject? root, string name) => root?.FindDeep(name);

    public static GameObject? FindChildInCondition(this GameObject? root, condition cond) =>
        Below(root).FirstOrDefault(node => cond(node));

    public static void FindChildren(this GameObject? root, string name, List<GameObject> objs) =>
        root.FindChildrenInCondition(objs, node => node.Name == name);

    /// <summary>
    /// Matches are appended in walking order; what objs already holds stays.
    /// </summary>
    public static void FindChildrenInCondition(this GameObject? root, List<GameObject> objs, condition cond) =>
        objs.AddRange(Below(root).Where(node => cond(node)));

    public static void RemoveAllChildren(this GameObject? root) => root?.DestroyChildren();

    /// <summary>The first component of that type below the node.</summary>
    public static T? FindComponentInChildren<T>(this GameObject? root)
        where T : class => Below(root).Select(static node => node.Get<T>()).FirstOrDefault(static found => found is not null);
}
