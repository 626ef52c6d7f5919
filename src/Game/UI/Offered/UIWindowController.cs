using Engine;
using Engine.Input;
using Engine.UI;

namespace Game.UI;

/// <summary>The base of partners' windows, whose trees may lack a part.</summary>
public abstract class UIWindowController : UIWindow
{
    /// <summary>False, and null, when there is no such node.</summary>
    protected bool TryGetItem(string key, out GameObject? go, GameObject? parObj = null)
    {
        go = (parObj ?? Node).TryFind(key);
        return go is not null;
    }

    /// <summary>The component of a node, added when the node has none; null without a node.</summary>
    protected static T? GetItem<T>(GameObject? go)
        where T : Component, new() => go?.GetOrAdd<T>();

    /// <summary>Makes the node at a path a switch with this one listener; null when there is no such node.</summary>
    protected Toggle? BindValueChange(string key, Action<bool> onValueChanged, GameObject? parObj = null)
    {
        if (!TryGetItem(key, out var go, parObj))
            return null;
        var toggle = GetItem<Toggle>(go)!;
        toggle.OnChange(onValueChanged);
        return toggle;
    }

    /// <summary>Hears each move of a drag that began on the node at a path.</summary>
    protected void BindDrag(string target, Action<PointerEvent> action) => GetItem(target).Listen().On(PointerKind.Drag, action);

    /// <summary>Whether no window that lies below this one in the same layer is shown.</summary>
    protected bool IsFirstActiveUI() => !Node.Parent!.Children.Take(Node.SiblingIndex).Any(static each => each.Active);
}
