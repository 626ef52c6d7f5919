using Engine;

namespace Sdk.Core;

/// <summary>The events of a node that has a <see cref="ZephraSubject"/>. Without one each call warns and does nothing.</summary>
public static class GameObject_ZephraSubject
{
    /// <summary>A new event for all who hear its class at this node.</summary>
    public static T Notification<T>(this GameObject? _this)
        where T : Subject<T>, new() => Of(_this)?.Notification<T>() ?? new T();

    public static bool Subscribe<T>(this GameObject? _this, IEventHandler<T> handler)
        where T : Subject<T>, new() => Of(_this)?.Subscribe(handler) ?? false;

    public static bool Unsubscribe<T>(this GameObject? _this, IEventHandler<T> handler)
        where T : Subject<T>, new() => Of(_this)?.Unsubscribe(handler) ?? false;

    private static ZephraSubject? Of(GameObject? node)
    {
        if (node && node.Get<ZephraSubject>() is { } subject)
            return subject;
        Log.Warning(
            "[GameObject_ZephraSubject] "
                + (node ? $"This game object does not have ZephraSubject component. {node}" : "The game object is null.")
        );
        return null;
    }
}
