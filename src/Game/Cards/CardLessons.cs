using Engine;
using Game.Cards.Level;
using Game.Cards.Map;
using Game.Guide;
using Game.Home;
using Game.UI;
using static Game.Guide.GameGuideTypeEnum;

namespace Game.Cards;

/// <summary>The places that the lessons of the card game point at.</summary>
internal static class CardLessons
{
    // Until the entry window has popped in.
    private const float EntryStands = 0.3f;

    public static LessonTarget[] Targets =>
        [
            new(CardPass, static () => UIMainGroupController.Instance?.GoTinyGame) { Delay = 0.2f },
            // The winnings fly first, and then the button springs up.
            new(HavestBtn, static () => UIMainGroupController.Instance?.GetHavrestBtn) { Delay = 1.6f },
            new(EnterCardPass, static () => Map.FindPassEnterTipStartGameBtn()),
            new(GuideUseDoubleBtn, static () =>
                UIManager.Instance.GetOpenedWindowByPath<PassEnterTipWindow>(PassEnterTipWindow.Path)?.GetAddButton
            )
            {
                Delay = EntryStands,
            },
            .. Booster(
                static () => Map.GetPassFrontItemCleanProp(),
                ShowCollectNormalCard,
                UseCollectNormalCard,
                EnterUseCollectNormalCard
            ),
            .. Booster(
                static () => Map.GetPassFrontItemCleanDebuffItem(),
                ShowCleanDebuffItem,
                UseCleanDebuffItem,
                EnterUseCleanDebuffItem
            ),
            .. Booster(
                static () => Map.GetPassFrontItemCurrencyDouble(),
                ShowCurrencyDoubleItem,
                UseCurrencyDoubleItem,
                EnterUseCurrencyDoubleItem
            ),
            .. Booster(
                static () => Map.GetPassFrontItemAllToSpades(),
                ShowAllToSpadesItem,
                UseAllToSpadesItem,
                EnterUseAllToSpadesItem
            ),
            new(Solitaire, static () => Map.FindSolitaireCard())
            {
                Words = static () =>
                    UIManager.Instance.GetOpenedWindowByPath<CardPassWindows>(CardPassCtrl.Window)?.SolitaireWords,
            },
            new(TurnHandCard, static () => Map.FindHandCardLastCard()),
            new(ShowCombineReward, static () => Map.FindCombinePanel()),
            new(ReturnOpt, static () => Map.FindReturnBtn()),
            new(BuyCardWild, static () => Map.FindBuyWildCardBtn()),
            new(ShowCardIce, static () => Map.FindNormalCardIce()),
            new(UseCardIce, static () => Map.FindCanSolitaireCardIce()),
            new(ShowCardBomb, static () => Map.FindNormalCardBomb()),
            new(ShowCardUp, static () => Map.FindNormalCardUp()),
            new(ShowCardLock, static () => Map.FindNormalCardKey()),
            new(UseCardLock, static () => Map.FindNormalCardKey()),
            new(ShowBigCard, static () => Map.FindNormalBigCard()),
            new(ShowPadLock, static () => Map.FindPadLockTransform()),
            new(ShowCardSameColor, static () => Map.FindNormalCardSameColor()),
            new(RopeCardSolitaireShow, static () => Map.FindUnlockSolitaireRopeCard()),
            new(RopeCardLockShow, static () => Map.FindLockNormalRopeCard()),
            new(JackPotCardShow, static () => Map.FindCardJockPotVariant()),
            new(JackPotCardReward, static () => Map.FindCardJockPotVariant()),
            new(FlyBallonBoxShow, static () => Map.FindFlyBubbleBox()),
            new(ShowCardLightning, static () => Map.FindNormalCardLightning()),
            new(ShowShovelCard, static () => Map.FindNormalShovelCard()),
            new(SolitarieShovelCard, static () => Map.FindCanSolitaireCardShovel()),
        ];

    private static CardPassMapUtils Map => CardPassMapUtils.Instance;

    private static LessonTarget[] Booster(
        Func<GameObject?> findSlot,
        GameGuideTypeEnum show,
        GameGuideTypeEnum use,
        GameGuideTypeEnum enter
    )
    {
        var slot = new LessonTarget(show, findSlot) { Delay = EntryStands };
        return [slot, slot with { Type = use }, new(enter, static () => Map.FindPassEnterTipStartGameBtn())];
    }
}
