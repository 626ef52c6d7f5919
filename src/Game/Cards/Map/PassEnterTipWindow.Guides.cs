/*
 * Chooses at most one booster lesson per opening of the window and carries out the taps that
 * lessons ask for. Teach runs at the end of OnOpenWindow, when level, bet and slots are set. It
 * may begin the lesson on the bet, then lets TeachBooster look for a booster. The answers come
 * back as events to TapForLesson, which presses the real buttons, so a lesson takes the same path
 * as a player's tap.
 */
using System.Collections;
using Engine;
using Engine.UI;
using Game.Cards.Level;
using Game.Config;
using Game.Frame;
using Game.Guide;
using Game.Wallet;
using static Game.Guide.QZ7GameGuideType;

namespace Game.Cards.Map;

// Lessons before a level: the larger bet, and each booster once. The tutorial points at the button; this window does what the tap
// would.
public sealed partial class PassEnterTipWindow
{
    private static readonly BoosterLesson[] Lessons =
    [
        new(CardItemType.CollectNormalCard, UseCollectNormalCard, EnterUseCollectNormalCard),
        new(CardItemType.ClearAllSpecialCard, UseCleanDebuffItem, EnterCleanDebuffItem),
        new(CardItemType.CurrencyDouble, UseCurrencyDoubleItem, EnterCurrencyDoubleItem),
        new(CardItemType.AllCardToBlack, UseAllToSpadesItem, EnterAllToSpadesItem),
    ];

    private static QZ7GameGuideManager Guides => QZ7GameGuideManager.Instance;

    private void Teach()
    {
        // Without a config the left side is null, which equals no level id, so no lesson begins.
        if (Guides.GetGuideConfig(GuideUseDoubleBtn)?.Param1 == cardPassData.Id)
            Guides.DoGuide(GuideUseDoubleBtn);
        StartRoutine(TeachBooster());
    }

    /// <summary>Teaches the first booster that is new to the player. If she has none, the lesson gives her one.</summary>
    private IEnumerator TeachBooster()
    {
        yield return Wait.EndOfFrame;
        // A lesson already running, such as the one on the bet, takes precedence over boosters.
        if (Guides.IsRunning)
            yield break;
        foreach (var id in enterPassItemIdList)
        {
            var type = CardPassItemModle.ItemIdToItemType(id);
            if (Array.Find(Lessons, each => each.Type == type) is not { } lesson)
                continue;
            if (GetPassFrontItemByItemId(id) is not { IsOpen: true } item || !Guides.CheckDoGuide(lesson.Use))
                continue;
            var isEquipped = Guides.Equip(lesson.Use, UserData.Instance.GetRes(id) > 0, () =>
            {
                var why = CardPassCtrl.Why(ItemChangeReason.GuiideFree, cardPassData);
                why.boostId = (int)type;
                Gifts.Grant(id, 1, why);
            });
            // The lesson could not be equipped, so the next offered booster gets its turn.
            if (!isEquipped)
                continue;
            Guides.DoGuide(lesson.Use);
            TellLesson("send", type);
            yield break;
        }
    }

    private void TapForLesson(GameGuideTypeEnum tap)
    {
        if (tap == GameGuideTypeEnum.GuideUseDoubleBtn)
            more.Tap();
        if (tap == GameGuideTypeEnum.EnterCardPass || Array.Exists(Lessons, each => Shows(each.Enter, tap)))
            GetStartGameBtn.Get<Button>()!.Tap();
        if (Array.Find(Lessons, each => Shows(each.Use, tap)) is not { } lesson)
            return;
        if (GetPassFrontItemByItemId(CardPassItemModle.ItemTypeToItemId(lesson.Type)) is not { } item)
            return;
        // OnPassFrontItemUse is a toggle: called for a booster already chosen, it would take it
        // off again.
        if (!sureEnterPassItemIdList.Contains(item.ItemId))
            OnPassFrontItemUse(item);
        Guides.DoGuide(lesson.Enter, lesson.Use);
        TellLesson("play", lesson.Type);
    }

    /// <summary>
    /// Compares by the config's GuideType, not by the lesson's own enum value; a missing config
    /// matches no tap.
    /// </summary>
    private static bool Shows(QZ7GameGuideType guide, GameGuideTypeEnum tap) =>
        Guides.GetGuideConfig(guide)?.GuideType == (int)tap;

    private static void TellLesson(string step, CardItemType type) =>
        new LessonNews("boost_guide", step, ("boost_id", $"{(int)type}")).Send();

    /// <summary>The lesson on a booster: first the player takes it along, then she enters the level.</summary>
    private sealed record BoosterLesson(CardItemType Type, QZ7GameGuideType Use, QZ7GameGuideType Enter);
}
