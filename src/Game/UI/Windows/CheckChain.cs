using Engine;
using Game.Frame;

namespace Game.UI;

/// <summary>The back key: the front-most window takes it. If none does, the game asks whether to leave.</summary>
public sealed class CheckChain : Component
{
    // Quicker clicks on the window's cross are one: she cannot have read the question between them.
    private const double SecondsApart = 0.6;

    private static double lastTried = double.MinValue;

    /// <summary>
    /// The question before the game closes, when something would be lost, such as a level that is being played. Null when nothing
    /// would. The card game sets it.
    /// </summary>
    public static Func<string?> Warning { get; set; } = static () => null;

    protected override void Awake()
    {
        Host.MayClose = MayClose;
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

    /// <summary>Asks whether to leave the game. Always true: the back key is used up.</summary>
    public static bool AskToQuit()
    {
        CommonUtils.OpenCommonConfirmWindow(
            new NoticeUIData
            {
                DescString = Warning() ?? "UI_quit_game_tips_text",
                OKButtonText = Engine.UI.Label.Translate("UI_button_yes"),
                OKLeaves = true,
                HasCancelButton = true,
                OKCallback = Host.Quit,
            }
        );
        return true;
    }

    // Asks first when something would be lost. Closing the game again, while the question is open, ends it at once; so does a
    // question that cannot be shown.
    private static bool MayClose()
    {
        if (Warning() is not { } question)
            return true;
        var isHasty = Time.Wall - lastTried is >= 0 and < SecondsApart;
        lastTried = Time.Wall;
        if (UIManager.Instance.GetOpenedWindowByPath<NoticeController>(NoticeController.Path)?.Message == question)
            return !isHasty;
        AskToQuit();
        return !UIManager.Instance.IsWindowOpen(NoticeController.Path);
    }

    private static bool BackButtonCallBack()
    {
        // The loading screen asks by itself.
        if (SceneFsm.mInstance.GetCurrSceneType() is SceneType.Loading or SceneType.Login)
            return false;
        return AskToQuit();
    }
}
