/*
 * Translates what happens in a level into guide events. Listen connects it once: two dispatcher
 * events report the level's start and the end of a chain check, and CardPassCtrl hands each batch
 * of steps to Tell. Tell first announces what single steps mean and then what the batch as a whole
 * means, later if a stock card has to turn first.
 */
using Engine.Animation;
using Game.Cards.Map;
using Game.Cards.Rules;
using Game.Frame;
using Game.Guide;

namespace Game.Cards.Level;

/// <summary>
/// Tells the triggered lessons and chapters, which only the developer menu starts, what happens in a level. The lessons that players
/// get stand in <see cref="LevelLessons"/> and need nothing from here; nor does a new kind of card.
/// </summary>
internal static class LevelTriggers
{
    /// <summary>
    /// A kind that is not listed here announces nothing when it turns up.
    /// </summary>
    private static readonly Dictionary<CardType, GameGuideConditionTypeEnum> TurnTriggers = new()
    {
        [CardType.Ice] = GameGuideConditionTypeEnum.CardIceNormal,
        [CardType.LockCard] = GameGuideConditionTypeEnum.CardLockNormal,
        [CardType.UpCard] = GameGuideConditionTypeEnum.CardUpNormal,
        [CardType.BombCard] = GameGuideConditionTypeEnum.CardBombNormal,
        [CardType.BigCard] = GameGuideConditionTypeEnum.BigCardNormal,
        [CardType.CardColor] = GameGuideConditionTypeEnum.ShowCardColor,
        [CardType.RopeCard] = GameGuideConditionTypeEnum.RopeCardShow,
        [CardType.LightningCard] = GameGuideConditionTypeEnum.CardLightningNormal,
        [CardType.ShovelCard] = GameGuideConditionTypeEnum.ShowShovelCard,
    };

    /// <summary>
    /// Looked up at each use, so a delayed trigger names the level that is current by then; 0 when
    /// there is none.
    /// </summary>
    private static int PassId => CardPassMapUtils.Instance.FindCardPassData()?.Id ?? 0;

    /// <summary>Called once, at the launch.</summary>
    public static void Listen()
    {
        var events = EventDispatcher.Instance;
        events.AddEventListener(EventEnum.CardPass_OnCardPassFrontShowComplete, static _ => TellStart());
        events.AddEventListener(EventEnum.CardPass_OnCardPassCheckChainComplete, static _ =>
            Trigger(GameGuideConditionTypeEnum.HandCardSolitaireCardIce)
        );
        // An assignment, not a subscription: it replaces an earlier handler, and a later
        // assignment would cut Tell off.
        CardPassCtrl.Instance.StepsTaken = Tell;
    }

    private static void TellStart()
    {
        // The chapter's dialogue is announced before the lesson's trigger.
        EventDispatcher.Announce(EventEnum.CardPass_EnterChapterDialogue, ChapterTriggerType.FristEnterPassId, PassId);
        Trigger(GameGuideConditionTypeEnum.CardPassStart, PassId);
    }

    private static void Tell(ArraySegment<Step> steps)
    {
        foreach (var step in steps)
            switch (step.Kind)
            {
                // A step that turns a card up must carry that card.
                case StepKind.TurnedUp when TurnTriggers.TryGetValue(step.Card!.Type, out var trigger):
                    Trigger(trigger);
                    break;
                case StepKind.IceBroken:
                    EventDispatcher.Announce(new GameGuideCompleteEvent(GameGuideCompleteConditionEnum.CardIceSolitaire));
                    break;
                case StepKind.ShovelUsed:
                    EventDispatcher.Announce(new GameGuideCompleteEvent(GameGuideCompleteConditionEnum.CardShovelSolitaire));
                    break;
            }
        // Worked out now and not in the delayed call, because the segment is only a view of an
        // array whose content may have changed by then.
        var hasMissed = steps.Any(static step => step.Kind == StepKind.Missed);
        // However many stock cards the batch turns, there is one delayed call, after the time a
        // turn takes. Other batches trigger at once, unless they begin with a refused step. The
        // batch must not be empty, as steps[0] is read.
        if (steps.Any(static step => step.Kind == StepKind.StockTurned))
            Tweens.Delay(LevelFeel.Turn.Seconds, () => TellTurned(hasMissed));
        else if (steps[0].Kind != StepKind.Refused)
            Trigger(GameGuideConditionTypeEnum.HandCardSolitaireCardIce);
    }

    /// <summary>The card from the stock lies on the pile.</summary>
    private static void TellTurned(bool hasMissed)
    {
        if (hasMissed)
            Trigger(GameGuideConditionTypeEnum.TurnFault);
        // Told after every turn of the stock, missed or not; the level goes along as the
        // parameter.
        Trigger(GameGuideConditionTypeEnum.CanotSolitaire, PassId);
        Trigger(GameGuideConditionTypeEnum.HandCardSolitaireCardIce);
    }

    private static void Trigger(GameGuideConditionTypeEnum condition, int param = 0) =>
        EventDispatcher.Announce(new GameGuideTiggerEvent(condition, param));
}
