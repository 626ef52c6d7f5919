using Engine;
using Engine.UI;

namespace Game.Common;

/// <summary>
/// A small part of a window that is no window itself: a cell, a bubble, a bar. It looks its nodes up once, in its constructor, by
/// paths from its own node on; "" is the node itself. The window keeps it in a field. A part that is found by its node, or named
/// in a tree's XML, is a <see cref="Component"/> instead.
/// </summary>
public partial class UIGameObjectWrapper(GameObject? gameObject) : GameObjectWrapper(gameObject)
{
    /// <summary>The node at the path; null and one log line when missing.</summary>
    public GameObject? GetItem(string? key)
    {
        if (key is not null)
            return GameObject?.Find(key);
        Log.Warning($"{GetType().Name}: no path is given");
        return null;
    }

    /// <summary>The component at the path; null and one log line when missing.</summary>
    public T? GetItem<T>(string? key = "")
        where T : class => GetItem(key)?.Find<T>("");

    /// <summary>The node at the path, or null, silently.</summary>
    public GameObject? TryGetItem(string? key) => key is null ? null : GameObject?.TryFind(key);

    /// <summary>The component at the path, or null, silently.</summary>
    public T? TryGetItem<T>(string? key = "")
        where T : class => TryGetItem(key)?.Get<T>();

    /// <summary>Makes the node at the path a button whose only listener is the action.</summary>
    public Button? BindButton(string key, Action action)
    {
        var button = GetItem(key)?.GetOrAdd<Button>();
        button?.OnClick(action);
        return button;
    }
}
