using Engine;

namespace Game.Common;

/// <summary>Finds and adds components beside another one, which may be missing.</summary>
public static class Component_Extension
{
    /// <summary>The component of that type, added when the node has none.</summary>
    public static T? GetOrCreateComponent<T>(this Component? component)
        where T : Component, new() => component ? component.Node.GetOrCreateComponent<T>() : null;

    public static T? SafeGetComponent<T>(this Component? component)
        where T : class => component ? component.Node.SafeGetComponent<T>() : null;
}
