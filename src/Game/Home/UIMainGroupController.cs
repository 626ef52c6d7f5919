/*
 * Shows the next level's name on a window opened and closed by its path, and leads on to that
 * level or to the settings. PrivateAwake finds the label and binds both buttons; OnOpenWindow then
 * fills that label, so it relies on PrivateAwake having run. The text is set only there and does
 * not follow a change of level while the bar stays open.
 */
using Engine;
using Engine.Animation;
using Engine.UI;
using Game.App;
using Game.Config;
using Game.UI;

namespace Game.Home;

/// <summary>The home bar: the way into the next level, and the buttons about it.</summary>
[WindowPath(Path)]
public sealed class UIMainGroupController : UIWindow
{
    private const string Path = "Osk3UI/MainUI/UIMainGroup";

    private Label level = null!;

    /// <summary>The home bar while it is open.</summary>
    public static UIMainGroupController? Instance => UIManager.Instance.GetOpenedWindowByPath(Path) as UIMainGroupController;

    public static UIMainGroupController? Show() => UIManager.Instance.OpenWindow<UIMainGroupController>(UIWindowType.Fixed);

    public static void Close() => UIManager.Instance.CloseWindow(Path);

    protected override void PrivateAwake()
    {
        isPlayDefaultOpenAudio = PopsIn = false;
        level = GetItem<Label>("Root/Bottom/MsgUI/BtnNextGo/BtnNextGoToLevel/LevelText");
        BindClick("Root/Bottom/MsgUI/BtnNextGo/BtnNextGoToLevel", GotoCardPassBattle, "Solitaire_Click01");
        BindClick("Root/IntegrationButton", () => UIManager.Instance.OpenWindow("Osk3UI/Setting/Setting", UIWindowType.Normal));
    }

    protected override void OnOpenWindow(object[] objs)
    {
        CurrencyUtils.Show(TopCurrencyType.Coin | TopCurrencyType.Star);
        level.Text = LocalizationManager.Instance.GetLocalizedStringWithFormat("UI_mainUI_level_x", QZ7Utils.GetCurrentSolitaireLevelName());
        Node.GetOrAdd<Animator>().Play("appear");
    }

    /// <summary>
    /// The level id is fetched at the tap, whereas the label keeps the name fetched when the bar
    /// opened.
    /// </summary>
    private void GotoCardPassBattle() =>
        CommonCutSceneCtrl.Instance.OpenCutSceneWithPreload(SceneType.CardPass, QZ7Utils.GetSolitaireLevelId(), 1, new List<int>(), new List<int>(), 1);
}
