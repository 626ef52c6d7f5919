/*
 * Ties the skins to the rest of the game through the sockets. At the start the model gets its free
 * skins and the wallet a way to give skins by item id. Later hooks add skins for levels reached,
 * and the one at home also announces them. The lessons find their targets when asked, so a closed
 * wardrobe simply yields null.
 */
using Game.Cards.Rules;
using Game.Config.General;
using Game.Frame;
using Game.Guide;
using Game.Homecoming;
using Game.UI;
using Game.Wallet;

namespace Game.Cards.Skins;

/// <summary>Fronts and backs for the cards.</summary>
[After("Cards", because: "The player's level says which skins she has earned.")]
public sealed class SkinsFeature : Feature
{
    // A skin that was earned this many levels ago is no news: it is simply there.
    private const int NewsForLevels = 3;

    private const float PopSeconds = 0.35f;

    private static CardSkinModel Model => CardSkinModel.Instance;

    public override void Plug(Sockets game)
    {
        game.AtStart("card skins", static () =>
        {
            Model.Init();
            // The wallet knows skins only by item id; the answer is false when no skin has that id
            // or she owns it already.
            CardPlayerModle.Instance.SkinGiven = static (itemId, args) => Model.AddSkinWithItemId(itemId, args);
        });
        game.AtHome("CheckNewCardSkin", ShowEarned);
        // The returned list is dropped, so skins added here are not announced, and ShowEarned will
        // not get them as new later.
        game.Past(static _ => Model.AddEarnedSkins());
        game.Lessons(
            new LessonTarget(GameGuideTypeEnum.CardSkinSetting, static () => HomeBar.Instance?.IntegrationBtn),
            new LessonTarget(GameGuideTypeEnum.CardSkinSetting2, static () => HomeBar.Instance?.IntegrationBtn),
            new LessonTarget(GameGuideTypeEnum.CardSkinSwitch, static () => ChooseSkinController.Opened?.GetButtonRoot())
            {
                Delay = PopSeconds,
            },
            new LessonTarget(GameGuideTypeEnum.CardSkinChoose, static () =>
                ChooseSkinController.Opened?.GetLastAvailableItem()?.GameObject
            ),
            new LessonTarget(GameGuideTypeEnum.CardSkinEnd, static () => ChooseSkinController.Opened?.Node)
        );
        game.Command("Profile", "Own all card skins", static (_, _) =>
            QZ7CfgGameConfigManager.Instance.CardSkinList.ForEach(static row => Model.AddSkin(row.Id))
        );
        game.Command("Profile", "Own a card skin\nid", static (id, _) => Model.AddSkin(SkinId(id)));
        game.Command("Profile", "Wear a card skin\nid", static (id, _) => Model.UseSkin(SkinId(id)));
        game.Command("Profile", "Store over the card skins\nwhile they are open", static (_, _) =>
            ChooseSkinController.Opened?.OpenShop()
        );
        game.Command("Profile", "Forget card skins", static (_, _) =>
        {
            // The order matters: Init does nothing while any skin is owned, so the data must be
            // cleared before the free skins are given again.
            Model.ClearData();
            Model.Init();
        });
    }

    // An unknown skin changes nothing.
    private static int SkinId(string input) => DebugCfg.Number(input, least: int.MinValue);

    private static bool ShowEarned()
    {
        // All earned skins are added, but only recent ones are announced: one for level id 20030
        // is news until 20033 is reached. The first parameter exists, because AddEarnedSkins
        // returns only rows that have a level id there.
        var news = Model
            .AddEarnedSkins()
            .FindAll(static row => !CardPassModle.Instance.IsReached(row.UnlockParameters[0] + NewsForLevels));
        // Each reward is written as item id and count, so item 812 becomes "812|1".
        return NewLooks.Show("card skins", news.ConvertAll(static row => row.ItemId), static ids =>
            CommonRewardCtrl.Instance.OpenSignReward(ids.ConvertAll(static id => $"{id}|1"), "UI_cardskin_new")
        );
    }
}
