using Engine.Prefabs;
using Game.Debug;
using Game.Frame;
using Game.Startup;
using Sdk.Core;

namespace Game.App;

/// <summary>The components that a tree of the resources may name.</summary>
internal static class TreeParts
{
    /// <summary>Makes them known. A second call changes nothing.</summary>
    public static void Register() => Prefab.Register(typeof(TreeParts).Assembly, IsAllowed);

    // A tree may have been downloaded, so it must not contain a second program or manager, nor tools for developers that act by
    // themselves.
    private static bool IsAllowed(Type type)
    {
        for (var above = type.BaseType; above is not null; above = above.BaseType)
            if (above.IsGenericType && above.GetGenericTypeDefinition() == typeof(Manager<>))
                return false;
        if (type == typeof(DebugButtonController) || type == typeof(FpsButtonController) || type == typeof(TestRoom))
            return true;
        return type.Namespace is not ("Game.App" or "Game.Debug" or "Game.Downloads")
            && type != typeof(SceneFsm)
            && type != typeof(LoadingController);
    }
}
