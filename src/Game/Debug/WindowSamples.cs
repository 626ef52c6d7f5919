using Engine;
using Game.App;
using Game.Cards.Level;
using Game.Cards.Map;
using Game.Cards.Rules;
using Game.Startup;
using Game.UI;

namespace Game.Debug;

/// <summary>Opens any window by path as a player would see it: for tools, and for the test that looks at all windows.</summary>
public static class WindowSamples
{
    /// <summary>Windows that need more than their path: one line each, with typical data.</summary>
    private static readonly Dictionary<string, Action> Typical = new()
    {
        ["Osk3UI/Common/Notice"] = static () => CommonUtils.OpenCommonConfirmWindow(new NoticeUIData
        {
            DescString = "UI_quit_game_tips_text",
            HasCancelButton = true,
        }),
        [CardPassCtrl.Window] = static () => LevelSamples.Open("peaks"),
        ["Osk3UI/Common/UICurrencyGroup"] = static () =>
        {
            UserData.Instance.SetRes(ResourceId.Gold, 12450);
            UserData.Instance.SetRes(ResourceId.Star, 37);
            UserData.Instance.SetRes(ResourceId.Diamond, 120);
            UserData.Instance.SetRes(ResourceId.Energy, 5);
            CurrencyUtils.Show(TopCurrencyType.AllExceptWand);
        },
        ["CardCommonUI/Prefabs/RewardPanel"] = static () =>
            CommonRewardCtrl.Instance.OpenReward(["50006|500", "50007|3", "50003|1"], "UI_reward_congratulations"),
        ["CardCommonUI/Prefabs/NewRewardPanel"] = static () =>
            CommonRewardCtrl.Instance.OpenSignReward(["53001|1", "53002|1"], "UI_reward_congratulations"),
        ["Osk3UI/ClaimReward/ClaimReward"] = static () =>
            UIManager.Instance.OpenWindow<ClaimRewardWindow>(UIWindowType.PopupTip, new[] { 50006, 50007, 50003, 50006 }, new[] { 500, 3, 1, 250 }, 3),
        ["CardPassUI/CardPassEffects/Cutscene_Ani"] = static () =>
            CommonCutSceneCtrl.Instance.OpenCutScene(static () => CommonCutSceneCtrl.Instance.CloseCutScene()),
        ["CardPassUI/CardPassEffects/Cutscene_ship"] = static () =>
            CommonCutSceneCtrl.Instance.OpenShipCutScene(static () => CommonCutSceneCtrl.Instance.CloseShipCutScene()),
        ["Osk3UI/UILoading/Loading"] = static () => CutSceneCtrl.Instance.Play(CutSceneCtrl.CutSceneType.Normal, static _ => { }),
        ["Osk3UI/UILoading/UILoading_Sakura"] = static () => CutSceneCtrl.Instance.Play(CutSceneCtrl.CutSceneType.Sakura, static _ => { }),
        [PassFrontItemBuyWindow.Path] = static () =>
            UIManager.Instance.OpenWindow(PassFrontItemBuyWindow.Path, UIWindowType.PopupTip, CardPassModle.Instance.GetFirstPassData()!, new PassFrontItem(), 51001),
        [UINameConst.UIMsgBoxWithTexture] = static () => UIMsgBoxWithTextureController.Popup(new PopupInfo
        {
            title = UIMsgBoxController.UI_HOME_LACKCOINS_Title, content = UIMsgBoxController.UI_HOME_LACKCOINS_Content,
            txtOk = UIMsgBoxController.UI_HOME_LACKCOINS_BUTTON_StartLevel, showCancel = true,
        }),
        ["PrivacyPolicy/LegalText"] = static () => LegalTextController.Open("UI_privacy_policy", "legal/privacy"),
        ["CardCommonUI/Prefabs/TipBoxItems"] = static () => TipBoxItemsController.ShowTip("", [new(50006, 300), new(50007, 2)], UIRoot.Instance.EffectRoot),
        ["CardCommonUI/Prefabs/HorizontalTip"] = static () => CommonTipsCtrl.Instance.OpenTips("UI_SuccessfulPurchase"),
        ["CardCommonUI/Prefabs/CommonTopTip"] = static () => CommonTipsCtrl.Instance.OpenTopTip("UI_cardskin_unlock_level"),
    };

    /// <summary>All trees of windows, by the path that opens them.</summary>
    public static IEnumerable<string> Paths => Resources.FilesIn("UI").Select(static file => file[3..^4]).Where(static path => WindowClasses.Find(path) is not null);

    /// <summary>Opens a window with typical data; a tree that is no window is shown as it is.</summary>
    public static void Open(string path)
    {
        if (Typical.TryGetValue(path, out var open)) open();
        else if (WindowClasses.Find(path) is not null) UIManager.Instance.OpenWindow(path);
        else if (Resources.Load<GameObject>(Resources.Has<GameObject>("UI/" + path) ? "UI/" + path : path) is { } tree) GameObject.Instantiate(tree, UIRoot.Instance.EffectRoot);
    }
}
