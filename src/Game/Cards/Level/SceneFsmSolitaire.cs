using Engine;
using Game.Cards.Rules;
using Game.Frame;
using Game.Home;
using Game.UI;

namespace Game.Cards.Level;

/// <summary>The scene of a card level. Arguments: index, bet, boosters taken, boosters offered, map, whether a video lowers the price; none play the next level.</summary>
public sealed class SceneFsmSolitaire : FsmState<SceneFsm>, IResPreload
{
    private GameObject? home;

    public void Preload() => UIRoot.LoadPrefab(CardPassCtrl.Window);

    public override void Enter(object[] args)
    {
        SolitaireClientManager.Instance.IsPassLevel = false;
        // A level that is handed in is being tried out, and costs nothing.
        if (args is [CardPassData pass, LevelEntry entry]) CardPassCtrl.Instance.Open(pass, entry);
        else if (!CardPassCtrl.Instance.EnterCardPass(LevelEntry.From(args)))
        {
            GoHomeAndShop();
            return;
        }
        ClientMgr.Instance.BeginLevel();
        ClientMgr.Instance.IsInTheGame = true;
        CommonCutSceneCtrl.Instance.CloseCutScene();
        // For who comes through the loading screen.
        Startup.UiLoadingController.Hide();
        SeaView.Hide();
        home = Root.TryFind("HomeMain");
        if (home) home.Active = false;
    }

    public override void Exit()
    {
        CardPassCtrl.Instance.ExitCardPass();
        if (home) home.Active = true;
        ClientMgr.Instance.IsInTheGame = false;
        WonLevel.Redeem();
    }

    // The home screen lifts the curtain; the store opens over it.
    private static void GoHomeAndShop()
    {
        EventDispatcher.Instance.AddEventListener(EventEnum.OnTransSceneEnd, Shop);
        SceneFsm.mInstance.ChangeScene(SceneType.Home);

        static void Shop(BaseEvent message)
        {
            if (message is CommonEvent<SceneType> { Data: not SceneType.Home }) return;
            EventDispatcher.Instance.RemoveEventListener(EventEnum.OnTransSceneEnd, Shop);
            CardPassCtrl.OpenShop();
        }
    }
}
