using Engine;

namespace Game.Common;

/// <summary>Searches below the node of a component, as <see cref="GameObjectVisitor"/> does.</summary>
public static class ComponentVisitor
{
    public static GameObject? FindChild(this Component component, string name) => component.Node.FindChild(name);

    public static void FindChildren(this Component component, string name, List<GameObject> objs) =>
        component.Node.FindChildren(name, objs);
}
