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
        var found = TryGetItem(key);
        if (found is null)
            Log.Error($"{GetType().Name}: no node '{key ?? "null"}' below '{GameObject?.PathInTree}'");
        return found;
    }

    /// <summary>The component at the path; null and one log line when missing.</summary>
    public T? GetItem<T>(string? key)
        where T : class => GetItem<T>(GetItem(key));

    /// <summary>The component of a node; null without a node, and null and one log line when the node has none.</summary>
    public T? GetItem<T>(GameObject? obj)
        where T : class
    {
        var found = obj?.Get<T>();
        if (obj is not null && found is null)
            Log.Error($"{GetType().Name}: no {typeof(T).Name} on '{obj.PathInTree}'");
        return found;
    }

    /// <summary>The component of the node itself.</summary>
    public T? GetItem<T>()
        where T : class => GetItem<T>(GameObject);

    /// <summary>The node at the path, or null, silently.</summary>
    public GameObject? TryGetItem(string? key) => key is null ? null : GameObject?.TryFind(key);

    /// <summary>The component at the path, or null, silently.</summary>
    public T? TryGetItem<T>(string? key = "")
        where T : class => TryGetItem(key)?.Get<T>();

    /// <summary>Makes the node at the path a button whose only listener is the action.</summary>
    public Button? BindButton(string key, Action action)
    {
        var node = GetItem(key);
        var button = GetItem<Button>(node) ?? node?.Add<Button>();
        button?.OnClick(action);
        return button;
    }
}
