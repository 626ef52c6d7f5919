using System.Collections;
using Engine;
using Engine.Input;
using Game.Cards.Level;
using Game.Cards.Map;
using Game.Frame;
using Game.Guide;
using Game.Startup;
using Game.UI;

namespace Game.Home;

/// <summary>The home screen. Its arguments after a level: the scene itself, the level's id, whether it was won, and the index of a level to enter next, -1 for none.</summary>
public sealed class SceneFsmQZ7Room : FsmState<SceneFsm>, IResPreload
{
    // Sea and clouds need no more pictures a second; whoever touches something gets them all.
    private const int RestingRate = 30, FullRate = 60;
    private const float RestAfter = 3;

    // The level after which the player learns to harvest.
    private const int HarvestPassId = 20005;

    private Routine? arriving;
    private Vector2 pointer;
    private float rested;

    private static QZ7GameGuideManager Guides => QZ7GameGuideManager.Instance;

    /// <summary>The level that the player left last.</summary>
    public int lastPassDataId { get; private set; }

    public void Preload()
    {
        UIRoot.LoadPrefab(UINameConst.UIMainGroup);
        UIRoot.LoadPrefab(UINameConst.UICurrencyGroup);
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
        Guides.Ended += OnGuideEnded;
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
        Guides.Ended -= OnGuideEnded;
        UIMainGroupController.Close();
        UIManager.Instance.CloseWindow(UINameConst.UICurrencyGroup);
        SeaView.Hide();
    }

    private IEnumerator Arrive(int next)
    {
        yield return null;
        CommonCutSceneCtrl.Instance.CloseCutScene();
        if (next >= 0) UIMainGroupController.GotoCardPassBattle(next);
        yield return Wait.Seconds(0.5f);
        ClientMgr.Instance.IsFirstInRoom = false;
        if (lastPassDataId == HarvestPassId || Guides.GetState(QZ7GameGuideType.BuyNewNode) == QZ7GuideState.Over) Teach(QZ7GameGuideType.HavrestBtn);
        if (Guides.GetGuideConfig(QZ7GameGuideType.GuideShop)?.Param1 == lastPassDataId) Teach(QZ7GameGuideType.GuideShop);
        WorldCheckModel.Instance.RestartCheck();
    }

    private static void Teach(QZ7GameGuideType guide)
    {
        if (Guides.CheckDoMainUIGuide(guide)) Guides.DoGuide(guide);
    }

    // A lesson shows the button; what it opens follows.
    private static void OnGuideEnded(QZ7GameGuideType guide)
    {
        if (guide == QZ7GameGuideType.HavrestBtn) UIManager.Instance.OpenWindow(HavrestSureWindow.Path, UIWindowType.Normal);
        else if (guide == QZ7GameGuideType.GuideShop) CardPassCtrl.OpenShop();
    }
}
