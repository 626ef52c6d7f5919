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
    private long begun = -1;
    private object[] way = [];

    public override void Enter(object[] args)
    {
        hiding?.Kill();
        // The game may restart from any screen, whose sounds must stop here.
        AudioManager.Instance.StopAllSound();
        UiLoadingController.Show();
        // Of two ways through the loading screen that begin at once, the first is taken.
        if (begun == Time.Frame)
            Log.Warning("SceneFsmLoading:LoadScene  other loading is in progress!");
        else
        {
            begun = Time.Frame;
            way = args;
        }
        // Made at once: the tables are read while the picture is drawn.
        loader = new GameObject("LoadingCtr");
        loader.Add<LoadingController>().SetThroughParm(way);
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
}
