using Engine;
using Game.Cards.Rules;
using Game.Common;
using Game.Frame;
using Game.Homecoming;
using Game.UI;

namespace Game.Cards.Level;

/// <summary>
/// The scene of a card level. Its arguments are what <see cref="LevelEntry.From"/> reads, or a level to try out and its entry.
/// </summary>
public sealed class SceneFsmSolitaire : FsmState<SceneFsm>, IResPreload
{
    // The cards begin to come behind the curtain.
    private const float CurtainSeconds = 1;

    // Sounds of the first taps. They are loaded ahead, because a tap must be heard at once.
    private static readonly string[] TapSounds =
    [
        "Solitaire_cardFlip",
        "Solitaire_onlyHandCardSend",
        "Solitaire_onlySceneCardSend",
        "Solitaire_turnCardFail",
        "Solitaire_cardLand",
        .. CardPassWindows.SolitaireCardSoundList,
    ];

    private GameObject? home;

    public void Preload() => UIRoot.LoadPrefab(CardPassCtrl.Window);

    public override void Enter(object[] args)
    {
        SolitaireClientManager.Instance.IsPassLevel = false;
        foreach (var sound in TapSounds)
            ResourceUtil.Instance.PreLoadSoundResToCache(AudioType.SOUND, sound);
        // A level given as an argument is being tried out, and costs nothing.
        if (args is [CardPassData pass, LevelEntry entry])
            CardPassCtrl.Instance.Open(pass, entry);
        else if (!CardPassCtrl.Instance.EnterCardPass(LevelEntry.From(args)))
        {
            GoHomeAndShop();
            return;
        }
        Whereabouts.Instance.BeginLevel();
        Whereabouts.Instance.IsInTheGame = true;
        CommonCutSceneCtrl.Instance.CloseCutScene(CurtainSeconds);
        // Still open when the player comes from the loading screen.
        UiLoadingController.Hide();
        SeaView.Hide();
        home = Root.TryFind("HomeMain");
        if (home)
            home.Active = false;
    }

    public override void Exit()
    {
        CardPassCtrl.Instance.ExitCardPass();
        foreach (var sound in TapSounds)
            ResourceUtil.Instance.RemoveSoundResFromCache(AudioType.SOUND, sound);
        if (home)
            home.Active = true;
        Whereabouts.Instance.IsInTheGame = false;
    }

    private static void GoHomeAndShop()
    {
        Whereabouts.WhenHome(CardPassCtrl.OpenShop);
        SceneFsm.mInstance.ChangeScene(SceneType.Home);
    }
}
