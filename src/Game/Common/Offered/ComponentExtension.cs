using Engine;

namespace Game.Common;

/// <summary>Uses a component as if it were its node; a missing one answers nothing.</summary>
public static class ComponentExtension
{
    /// <summary>Adds one more component of that type.</summary>
    public static T? AddComponent<T>(this Component? component)
        where T : Component, new() => component ? component.Node.Add<T>() : null;

    public static T? GetComponent<T>(this Component? component)
        where T : class => component ? component.Node.Get<T>() : null;
}
