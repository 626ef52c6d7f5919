using Engine;
using Game.Frame;
using Sdk.Assets;

namespace Game.Startup;

/// <summary>Looks for the files that a scene cannot do without. Features name theirs with <see cref="Sockets.Need"/>.</summary>
public static class NextSceneResources
{
    /// <summary>The files that the scene needs and the player lacks.</summary>
    public static List<string> FindMissing(SceneType scene) =>
        [
            .. Sockets
                .Instance.SceneFiles.Where(need => need.Scene == scene)
                .SelectMany(static need => need.Files())
                .Distinct()
                .Where(static file => Resources.FindFile(file) is null),
        ];

    /// <summary>Looks through the resources folder again, for what was put there meanwhile.</summary>
    public static void LookAgain()
    {
        Resources.Use();
        MountedBundles.Instance.LayAgain();
    }
}
