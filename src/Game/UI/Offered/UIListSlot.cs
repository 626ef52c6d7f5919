using Engine;
using Game.Common;

namespace Game.UI;

/// <summary>The place of one entry in a list's layout. It holds an item only while it is near the view.</summary>
public sealed class UIListSlot<T>(GameObject go) : UIGameObjectWrapper(go)
    where T : class
{
    private T? item;

    public Vector2 LocalPosition => GetPosition(Space.Self);

    public bool HasItem() => item is not null;

    public T? GetItem() => item;

    internal void AddItem(T added, GameObject node)
    {
        item = added;
        node.SetParent(GameObject);
        node.Stretch();
        node.Active = true;
    }

    internal T? RemoveItem()
    {
        var held = item;
        item = null;
        return held;
    }
}
