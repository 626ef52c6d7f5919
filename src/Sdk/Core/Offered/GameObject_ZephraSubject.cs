using Engine;

namespace Sdk.Core;

/// <summary>The events of a node that has a <see cref="ZephraSubject"/>. Without one each call warns and answers false.</summary>
public static class GameObject_ZephraSubject
{
    public static bool Subscribe<T>(this GameObject? node, Action<T> handler)
        where T : class => With(node, hub => hub.Subscribe(handler));

    public static bool Unsubscribe<T>(this GameObject? node, Action<T> handler)
        where T : class => With(node, hub => hub.Unsubscribe(handler));

    public static bool Notification<T>(this GameObject? node, T message)
        where T : class => With(node, hub => hub.Trigger(message));

    private static bool With(GameObject? node, Action<SubjectAggregation> work)
    {
        if (node && node.Get<ZephraSubject>() is { } subject)
        {
            work(subject.container);
            return true;
        }
        Log.Warning(
            "[GameObject_ZephraSubject] "
                + (node ? $"This game object does not have ZephraSubject component. {node}" : "The game object is null.")
        );
        return false;
    }
}
