/*
 * Registers what the shared windows need with the game's Sockets: a subsystem, two start steps, a
 * debug command and samples. Plug is the entry and hands the same Sockets to one method per group
 * of windows. Each sample pairs a window's path with an action that opens it on fixed data, so
 * nothing is opened while plugging; the actions are static lambdas or methods that capture nothing
 * and reach the game through its singletons.
 */
using Game.Frame;
using static Game.Frame.DebugCfg;

namespace Game.UI;

/// <summary>The windows that all features share, each with typical data to look at.</summary>
public sealed partial class KitFeature : Feature
{
    public override void Plug(Sockets game)
    {
        game.SubSystem<BackEventManager>();
        game.AtStart("red dots", static () => RedPointCenter.Instance.Init());
        game.AtStart("curtains", static () => CommonCutSceneCtrl.Instance.Init());
        // The second argument of Number is the fallback that the label promises in brackets: coins
        // for the id, 1 for the count.
        game.Commands("Common", static () =>
            [
                Closes("Fly a reward\nitem id (coins), count (1)", static (id, count) =>
                    EffectManager.Instance.FlyRewards(Number(id, ResourceId.Gold), Number(count, 1), default)
                ),
            ]
        );
        Messages(game);
        Rewards(game);
        Curtains(game);
        Offered(game);
    }

    private static void Messages(Sockets game)
    {
        game.Sample(NoticeController.Path, static () => CommonUtils.OpenCommonConfirmWindow(
                new NoticeUIData
                {
                    DescString = "UI_quit_game_tips_text",
                    OKButtonText = "UI_button_yes",
                    OKLeaves = true,
                    HasCancelButton = true,
                }
            ));
        game.Sample("PrivacyPolicy/LegalText", LegalTextController.OpenPrivacy);
        game.Sample("CardCommonUI/Prefabs/TipBoxItems", static () =>
            TipBoxItemsController.ShowTip("", [new(50006, 300), new(50007, 2)], UIRoot.Instance.EffectRoot)
        );
        // The method names do not follow the prefab names: TipBoxTop goes with ShowTip, TipBox
        // with ShowTopTip and TipBoxRight with ShowTipTop. Go by the path when changing one of
        // them.
        game.Sample("CardCommonUI/Prefabs/TipBoxTop", static () =>
            TipBoxController.ShowTip("UI_cardskin_unlock_level", UIRoot.Instance.EffectRoot)
        );
        game.Sample("CardCommonUI/Prefabs/TipBox", static () =>
            TipBoxController.ShowTopTip("UI_cardskin_unlock_level", UIRoot.Instance.EffectRoot)
        );
        game.Sample("CardCommonUI/Prefabs/TipBoxRight", static () =>
            TipBoxController.ShowTipTop("UI_cardskin_unlock_level", UIRoot.Instance.EffectRoot)
        );
        game.Sample("CardCommonUI/Prefabs/HorizontalTip", static () => CommonTipsCtrl.Instance.OpenTips("UI_SuccessfulPurchase"));
        game.Sample("CardCommonUI/Prefabs/CommonTopTip", static () =>
            CommonTipsCtrl.Instance.OpenTopTip("UI_cardskin_unlock_level")
        );
    }

    private static void Rewards(Sockets game)
    {
        // The group is shown with amounts from UserData, so they are set there first. This changes
        // the running game's own amounts, not a copy made for the sample.
        game.Sample("Osk3UI/Common/UICurrencyGroup", static () =>
        {
            UserData.Instance.SetRes(ResourceId.Gold, 12450);
            UserData.Instance.SetRes(ResourceId.Star, 37);
            UserData.Instance.SetRes(ResourceId.Diamond, 120);
            UserData.Instance.SetRes(ResourceId.Energy, 5);
            CurrencyUtils.Show(TopCurrencyType.AllExceptWand);
        });
        game.Sample("CardCommonUI/Prefabs/RewardPanel", static () =>
            CommonRewardCtrl.Instance.OpenReward(["50006|500", "50007|3", "50003|1"], "UI_reward_congratulations")
        );
        game.Sample("CardCommonUI/Prefabs/NewRewardPanel", static () =>
            CommonRewardCtrl.Instance.OpenSignReward(["53001|1"], "UI_box_portraits")
        );
        // The two arrays belong together by position, so they must stay equally long: 50006 comes
        // with 500, 50007 with 3, 50003 with 1. The id 50006 appears a second time, with 250, to
        // show a repeated item.
        game.Sample("Osk3UI/ClaimReward/ClaimReward", static () =>
            UIManager.Instance.OpenWindow<ClaimRewardWindow>(
                UIWindowType.PopupTip,
                new[] { 50006, 50007, 50003, 50006 },
                new[] { 500, 3, 1, 250 },
                ClaimRewardWindow.PurpleType
            )
        );
    }

    private static void Curtains(Sockets game)
    {
        // A curtain of CommonCutSceneCtrl waits to be told to open, so the callback closes it
        // again; without that call the sample would leave it to others to take away. The ship
        // curtain has its own pair of calls.
        game.Sample("CardPassUI/CardPassEffects/Cutscene_Ani", static () =>
            CommonCutSceneCtrl.Instance.OpenCutScene(static () => CommonCutSceneCtrl.Instance.CloseCutScene())
        );
        game.Sample("CardPassUI/CardPassEffects/Cutscene_ship", static () =>
            CommonCutSceneCtrl.Instance.OpenShipCutScene(static () => CommonCutSceneCtrl.Instance.CloseShipCutScene())
        );
        // CutSceneCtrl opens by itself after its default stay of 1 and drops the curtain at the
        // end, so the stage listener can be empty. With no map given, it takes the pictures of the
        // current one. The normal type also pauses all music; Sakura below does neither.
        game.Sample("Osk3UI/UILoading/Loading", static () =>
            CutSceneCtrl.Instance.Play(CutSceneCtrl.CutSceneType.Normal, static _ => { })
        );
        game.Sample("Osk3UI/UILoading/UILoading_Sakura", static () =>
            CutSceneCtrl.Instance.Play(CutSceneCtrl.CutSceneType.Sakura, static _ => { })
        );
    }
}
