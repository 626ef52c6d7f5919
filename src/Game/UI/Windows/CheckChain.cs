using Engine;
using Engine.Input;
using Game.Frame;

namespace Game.UI;

/// <summary>The back key: the front-most window takes it, and where none does, the game asks whether to leave.</summary>
public sealed class CheckChain : Component
{
    protected override void Awake() => Keys.Pressed += OnKey;

    protected override void OnDestroy() => Keys.Pressed -= OnKey;

    // In a moment there is more to leave than a title.
    private static bool IsLoading => SceneFsm.mInstance.GetCurrSceneType() is SceneType.Loading or SceneType.Login;

    private static void OnKey(string key)
    {
        if (key != "Escape" || UIRoot.Instance.Shield.Active || UIManager.Instance.OnBackKey() || IsLoading) return;
        CommonUtils.OpenCommonConfirmWindow(new NoticeUIData
        {
            DescString = "UI_quit_game_tips_text",
            OKButtonText = Engine.UI.Label.Translate("UI_button_yes"),
            HasCancelButton = true,
            OKCallback = Host.Quit,
        });
    }
}
