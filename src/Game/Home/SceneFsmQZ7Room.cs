using System.Collections;
using Engine;
using Engine.Input;
using Game.App;
using Game.Startup;
using Game.UI;

namespace Game.Home;

/// <summary>The home screen. Its arguments after a level: the scene itself, the level's id, whether it was won, and the index of a level to enter next, -1 for none.</summary>
public sealed class SceneFsmQZ7Room : FsmState<SceneFsm>, IResPreload
{
    // Sea and clouds need no more pictures a second; whoever touches something gets them all.
    private const int RestingRate = 30, FullRate = 60;
    private const float RestAfter = 3;

    private Routine? arriving;
    private Vector2 pointer;
    private float rested;

    /// <summary>The level that the player left last.</summary>
    public int lastPassDataId { get; private set; }

    public void Preload()
    {
        UIRoot.LoadPrefab("Osk3UI/MainUI/UIMainGroup");
        UIRoot.LoadPrefab("Osk3UI/Common/UICurrencyGroup");
    }

    public override void Enter(object[] args)
    {
        if (args.Length > 1) lastPassDataId = int.TryParse(args[1].ToString(), out var passId) ? passId : 0;
        (ClientMgr.Instance.IsStartPlay, ClientMgr.Instance.IsInTheGame) = (false, false);
        UIRoot.Instance.InitCanvasesOrder();
        SeaView.Show();
        var bar = UIMainGroupController.Show();
        if (ClientMgr.Instance.ShouldShowLevelReward) bar?.SetAllUIToOut();
        UiLoadingController.Hide();
        arriving = mTarget.StartRoutine(Arrive(next: args is [_, _, _, int index] ? index : -1));
    }

    public override void Update(float dt)
    {
        var isUsed = Pointer.IsDown || Pointer.ScreenPosition != pointer || UIManager.Instance.Stack.Count > 0;
        pointer = Pointer.ScreenPosition;
        rested = isUsed ? 0 : rested + dt;
        Time.TargetFrameRate = rested > RestAfter ? RestingRate : FullRate;
    }

    public override void Exit()
    {
        (rested, Time.TargetFrameRate) = (0, FullRate);
        arriving?.Stop();
        ClientMgr.Instance.LeaveHome();
        UIMainGroupController.Close();
        UIManager.Instance.CloseWindow("Osk3UI/Common/UICurrencyGroup");
        SeaView.Hide();
    }

    private static IEnumerator Arrive(int next)
    {
        yield return null;
        CommonCutSceneCtrl.Instance.CloseCutScene();
        if (next >= 0) UIMainGroupController.GotoCardPassBattle(next);
        yield return Wait.Seconds(0.5f);
        WorldCheckModel.Instance.RestartCheck();
    }
}
