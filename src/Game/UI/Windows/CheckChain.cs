using Engine;
using Game.Frame;

namespace Game.UI;

/// <summary>The back key: the front-most window takes it, and where none does, the game asks whether to leave.</summary>
public sealed class CheckChain : Component
{
    protected override void Awake()
    {
        BackEventManager.Subscribe(static () => UIRoot.Instance.Shield.Active, BackEventManager.First, "shield");
        BackEventManager.Subscribe(
            static () =>
                UIRoot.Instance.CutCanvas.Children.Any(static each => each.Active && each.Get<Curtain>() is { IsInTheWay: true }),
            BackEventManager.First,
            "curtain"
        );
        BackEventManager.Subscribe(static () => UIManager.Instance.OnBackKey(), BackEventManager.Windows, "windows");
        BackEventManager.Subscribe(BackButtonCallBack, BackEventManager.Last, "quit");
    }

    /// <summary>Asks whether to leave the game; the key is used up by that.</summary>
    public static bool AskToQuit()
    {
        CommonUtils.OpenCommonConfirmWindow(
            new NoticeUIData
            {
                DescString = "UI_quit_game_tips_text",
                OKButtonText = Engine.UI.Label.Translate("UI_button_yes"),
                OKLeaves = true,
                HasCancelButton = true,
                OKCallback = Host.Quit,
            }
        );
        return true;
    }

    // The loading screen knows for itself when to ask.
    private static bool BackButtonCallBack() =>
        SceneFsm.mInstance.GetCurrSceneType() is not (SceneType.Loading or SceneType.Login) && AskToQuit();
}
