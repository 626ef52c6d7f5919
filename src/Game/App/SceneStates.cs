namespace Game.App;

/// <summary>Which state shows which scene: one line a scene, in order of <see cref="SceneType"/>.</summary>
internal static class SceneStates
{
    public static void Register(SceneFsm scenes)
    {
        _ = scenes;
    }
}
