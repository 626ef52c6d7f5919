using Game.Cards.Level;
using Game.Home;
using Game.Startup;

namespace Game.App;

/// <summary>Which state shows which scene: one line a scene, in order of <see cref="SceneType"/>.</summary>
internal static class SceneStates
{
    public static void Register(SceneFsm scenes)
    {
        scenes.Register(SceneType.Login, new SceneFsmLogin());
        scenes.Register(SceneType.Loading, new SceneFsmLoading());
        scenes.Register(SceneType.Home, new SceneFsmQZ7Room());
        scenes.Register(SceneType.CardPass, new SceneFsmSolitaire());
    }
}
