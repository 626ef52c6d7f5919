using Engine;

namespace Sdk.Core;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public static partial class GameObject_ZephraSubject
{
    public static bool Notification<T>(this GameObject? node, T message)
        where T : class => With(node, hub => hub.Trigger(message));
}
