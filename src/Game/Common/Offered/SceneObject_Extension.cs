using Engine;

namespace Game.Common;

/// <summary>Finds and adds components of a node that may be missing.</summary>
public static class SceneObject_Extension
{
    /// <summary>The component of that type, added when the node has none.</summary>
    public static T? GetOrCreateComponent<T>(this GameObject? obj)
        where T : Component, new() => obj ? obj.GetOrAdd<T>() : null;

    public static T? SafeGetComponent<T>(this GameObject? obj)
        where T : class => obj ? obj.Get<T>() : null;
}
