using Engine;

namespace Game.Common;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public static partial class GameObjectVisitor
{
    public static GameObject? FindChild(this GameObject? root, string name) => root?.FindDeep(name);

    public static GameObject? FindChildInCondition(this GameObject? root, Func<GameObject, bool> condition) =>
        Below(root).FirstOrDefault(condition);

    public static void FindChildren(this GameObject? root, string name, List<GameObject> objs) =>
        root.FindChildrenInCondition(objs, node => node.Name == name);

    public static void FindChildrenInCondition(this GameObject? root, List<GameObject> objs, Func<GameObject, bool> condition) =>
        objs.AddRange(Below(root).Where(condition));

    public static void RemoveAllChildren(this GameObject? root) => root?.DestroyChildren();

    /// <summary>The first component of that type below the node.</summary>
    public static T? FindComponentInChildren<T>(this GameObject? root)
        where T : class => Below(root).Select(static node => node.Get<T>()).FirstOrDefault(static found => found is not null);
}
