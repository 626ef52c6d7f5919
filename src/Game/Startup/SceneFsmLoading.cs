using Engine;
using Engine.Animation;
using Game.Common;
using Game.Frame;
using Game.Homecoming;

namespace Game.Startup;

/// <summary>Shows the title picture while the next scene is prepared. The first argument is that scene.</summary>
public sealed class SceneFsmLoading : FsmState<SceneFsm>
{
    private const float TitleStays = 0.2f;

    private GameObject? loader;

    public override void Enter(object[] args)
    {
        // The game may restart from any screen, whose sounds must stop here.
        AudioManager.Instance.StopAllSound();
        UiLoadingController.Show();
        loader = new GameObject("LoadingCtr");
        loader.Add<LoadingController>().SetThroughParm(args);
    }

    public override void Exit()
    {
        loader?.Destroy();
        loader = null;
        Tweens.Delay(TitleStays, static () =>
        {
            // The sign-in shows the title as well, and so does the next loading.
            if (SceneFsm.mInstance.GetCurrSceneType() is not (SceneType.Login or SceneType.Loading))
                UiLoadingController.Hide();
        });
    }
}
