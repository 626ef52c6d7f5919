/*
 * Ties each guide step of the card game to a function that finds the thing to point at. The
 * functions look through Table for steps within a level and through Entry for steps in the window
 * before it; the steps at home ask the home's own controls. OpenCard and Booster build the entries
 * that follow a common pattern. CardsFeature hands the whole list to the game once, while plugging
 * in, so whatever can change later has to be looked up inside the functions.
 */
using Game.Cards.Level;
using Game.Cards.Map;
using Game.Cards.Rules;
using Game.Config;
using Game.Guide;
using Game.Homecoming;
using static Game.Guide.GameGuideTypeEnum;

namespace Game.Cards;

/// <summary>What the lessons of the card game point at. Null while it is not there: then the lesson is not given.</summary>
internal static class CardLessons
{
    // Until the entry window has popped in.
    private const float EntryStands = 0.3f;

    /// <summary>
    /// The order follows the player's way from home through the entry window into a level.
    /// ShowCardLock and UseCardLock find the same key and differ only in their step; both are
    /// marked as moves.
    /// </summary>
    public static LessonTarget[] Targets =>
        [
            // At home
            new(CardPass, static () => HomeBar.Instance?.GoTinyGame) { Delay = 0.2f },
            // The winnings fly first, and then the button springs up.
            new(HavestBtn, static () => HarvestButton.AtHome) { Delay = 0.9f },
            // Before a level
            new(EnterCardPass, static () => Entry?.GetStartGameBtn),
            new(GuideUseDoubleBtn, static () => Entry?.GetAddButton) { Delay = EntryStands },
            .. Booster(CardItemType.CollectNormalCard, ShowCollectNormalCard, UseCollectNormalCard, EnterUseCollectNormalCard),
            .. Booster(CardItemType.ClearAllSpecialCard, ShowCleanDebuffItem, UseCleanDebuffItem, EnterUseCleanDebuffItem),
            .. Booster(CardItemType.CurrencyDouble, ShowCurrencyDoubleItem, UseCurrencyDoubleItem, EnterUseCurrencyDoubleItem),
            .. Booster(CardItemType.AllCardToBlack, ShowAllToSpadesItem, UseAllToSpadesItem, EnterUseAllToSpadesItem),
            // In a level
            new(Solitaire, static () => Table?.FindSolitaireCard) { Words = static () => Table?.SolitaireWords },
            new(TurnHandCard, static () => Table?.FindHandCardLastCard),
            new(ShowCombineReward, static () => Table?.FindCombinePanel),
            new(ReturnOpt, static () => Table?.FindReturnBtn),
            new(BuyCardWild, static () => Table?.FindBuyWildCardBtn),
            OpenCard(ShowCardIce, CardType.Ice),
            new(UseCardIce, static () => Table?.FindCanSolitaireCardIce) { IsMove = true },
            OpenCard(ShowCardBomb, CardType.BombCard),
            OpenCard(ShowCardUp, CardType.UpCard),
            new(ShowCardLock, static () => Table?.FindKeyToUse) { IsMove = true },
            new(UseCardLock, static () => Table?.FindKeyToUse) { IsMove = true },
            OpenCard(ShowBigCard, CardType.BigCard),
            new(ShowPadLock, static () => Table?.GetCurPadLockTransform),
            OpenCard(ShowCardSameColor, CardType.CardColor),
            new(RopeCardSolitaireShow, static () => Table?.FindUnlockCanSolitaireRopeCard) { IsMove = true },
            new(RopeCardLockShow, static () => Table?.FindLockNormalRopeCard),
            new(JackPotCardShow, static () => Table?.FindCardJockPotVariant),
            new(JackPotCardReward, static () => Table?.FindCardJockPotVariant),
            new(FlyBallonBoxShow, static () => Table?.FindFlyBubbleBox),
            OpenCard(ShowCardLightning, CardType.LightningCard),
            OpenCard(ShowShovelCard, CardType.ShovelCard),
            new(SolitarieShovelCard, static () => Table?.FindCanSolitaireCardShovel) { IsMove = true },
        ];

    /// <summary>
    /// Read anew at each call, so a target follows the table that is open at that moment and is
    /// null when there is none.
    /// </summary>
    private static CardPassWindows? Table => CardPassMapUtils.Table;

    /// <summary>
    /// As with Table, a closed entry window makes its targets null and raises no error.
    /// </summary>
    private static PassEnterTipWindow? Entry => CardPassMapUtils.Entry;

    /// <summary>
    /// The function keeps the kind of card and searches when it is called, since no card need be on
    /// the table when the list is built.
    /// </summary>
    private static LessonTarget OpenCard(GameGuideTypeEnum step, CardType kind) =>
        new(step, () => Table?.FindNormalCardByCardType(kind));

    /// <summary>
    /// Gives three targets for one booster, in the order show, use, enter. CollectNormalCard, for
    /// example, yields ShowCollectNormalCard and UseCollectNormalCard on its slot, then
    /// EnterUseCollectNormalCard on the start button. The four boosters thus add twelve entries to
    /// the list.
    /// </summary>
    private static LessonTarget[] Booster(
        CardItemType booster,
        GameGuideTypeEnum show,
        GameGuideTypeEnum use,
        GameGuideTypeEnum enter
    )
    {
        var slot = new LessonTarget(show, () => Entry?.SlotOf(booster)) { Delay = EntryStands };
        // The copy changes only the step, so it keeps the slot's function and its delay of 0.3.
        // The start button gets no delay of its own, as the window already stands by then.
        return [slot, slot with { Type = use }, new(enter, static () => Entry?.GetStartGameBtn)];
    }
}
