using System.Collections;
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
    private Tween? hiding;
    private bool isLoading;

    public override void Enter(object[] args)
    {
        hiding?.Kill();
        // The game may restart from any screen, whose sounds must stop here.
        AudioManager.Instance.StopAllSound();
        UiLoadingController.Show();
        mTarget.StartRoutine(Load(args));
    }

    public override void Exit()
    {
        loader?.Destroy();
        loader = null;
        hiding = Tweens.Delay(TitleStays, static () =>
        {
            // The sign-in shows the title as well.
            if (SceneFsm.mInstance.GetCurrSceneType() != SceneType.Login)
                UiLoadingController.Hide();
        });
    }

    // Of two ways through the loading screen that begin at once, the first is taken.
    private IEnumerator Load(object[] args)
    {
        if (isLoading)
        {
            Log.Warning("SceneFsmLoading:LoadScene  other loading is in progress!");
            yield break;
        }
        isLoading = true;
        yield return null;
        isLoading = false;
        if (mTarget.GetCurrSceneType() != SceneType.Loading)
            yield break;
        loader = new GameObject("LoadingCtr");
        loader.Add<LoadingController>().SetThroughParm(args);
    }
}
