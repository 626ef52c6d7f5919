using Engine;
using Game.Common;
using Game.Frame;
using Game.Homecoming;
using Game.UI;

namespace Game.Hotel;

/// <summary>The scene of a hotel level, on the prepared map. Its argument: the ids of the boosters taken.</summary>
public sealed class SceneFsmHotelGame : FsmState<SceneFsm>
{
    private readonly EventListeners events = new();
    private GameObject? mHomeMain;
    private List<int>? boosters;

    private static ClientMgr Hub => ClientMgr.Instance;

    public override void Enter(object[] args)
    {
        // The level's starter has prepared the map, but scripts may come without it.
        if (!Hub.MapBaseController)
            Hub.EnterMap(Hub.CurMapId, cache: true);
        if (Hub.MapBaseController is not { } map)
        {
            SceneFsm.mInstance.ChangeScene(SceneType.Home);
            return;
        }
        Hub.CheckLevelCahce();
        foreach (var vehicle in map.Floor.Vehicles)
        {
            (vehicle as HotelCableCar)?.CableCarStart();
            (vehicle as HotelElevator)?.ElevatorStart();
        }
        boosters = args is [List<int> taken, ..] ? taken : null;
        events.Add<SceneType>(EventEnum.OnTransSceneEnd, OnTransSceneEnd);
        events.Add<SceneType>(EventEnum.OnTransSceneEffectEnd, OnTransSceneEnd);
        BackEventManager.Subscribe(IgnoresBackKey, BackEventManager.First, "hotel level");
        UIRoot.Instance.InitCanvasesOrder();
        map.TryChangeBg();
        UIManager.Instance.OpenMap<HotelMapBaseController>(map.WindowName, UIWindowType.Fixed);
        map.SetToOutView();
        AudioManager.Instance.PlayMusic(map.Config.MapMusic, loop: true);
        CommonCutSceneCtrl.Instance.CloseCutScene();
        UiLoadingController.Hide();
        SeaView.Hide();
        mHomeMain = Root.TryFind("HomeMain");
        if (mHomeMain)
            mHomeMain.Active = false;
    }

    public override void Exit()
    {
        if (mHomeMain)
            mHomeMain.Active = true;
        events.RemoveAll();
        BackEventManager.UnSubscribe(IgnoresBackKey, BackEventManager.First);
        Hub.LeaveMap();
        // A partner may have closed the map before.
        Hub.HotelGameUIController?.CloseWindowWithinUIMgr();
        Whereabouts.Instance.IsInTheGame = false;
    }

    // Until the level is left, whatever window is open.
    private static bool IgnoresBackKey() => Whereabouts.Instance.IsInTheGame;

    // Which of the two events ends a change of scene depends on its curtain.
    private void OnTransSceneEnd(SceneType scene)
    {
        if (scene != SceneType.HotelGame)
            return;
        events.RemoveAll();
        Hub.MapBaseController?.InHotelView(() => Hub.LevelCollection?.Start(boosters));
    }
}
