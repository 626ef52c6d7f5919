using Engine;
using Game.App;
using Game.Cards.Map;
using Game.Cards.Rules;
using Game.Cards.Wallet;
using Game.Guide;
using static Game.Cards.Wallet.SolitaireBIManager;

namespace Game.Cards.Level;

// The lessons of a level: each is offered as soon as what it explains can be seen. The tutorial decides which are still new.
public sealed partial class CardPassWindows
{
    // When several are due, in this order.
    private static readonly (QZ7GameGuideType Guide, CardType About)[] CardGuides =
    [
        (QZ7GameGuideType.ShowCardIce, CardType.Ice),
        (QZ7GameGuideType.ShowCardLock, CardType.KeyCard),
        (QZ7GameGuideType.ShowCardUp, CardType.UpCard),
        (QZ7GameGuideType.ShowCardBomb, CardType.BombCard),
        (QZ7GameGuideType.ShowCardBig, CardType.BigCard),
        (QZ7GameGuideType.CardSameColorShow, CardType.CardColor),
        (QZ7GameGuideType.ShowPadLock, CardType.PadLock),
        (QZ7GameGuideType.RopeCardSolitaireShow, CardType.RopeCard),
        (QZ7GameGuideType.RopeCardLockShow, CardType.RopeCard),
        (QZ7GameGuideType.ShowCardLightning, CardType.LightningCard),
        (QZ7GameGuideType.ShowShovelCard, CardType.ShovelCard),
    ];

    private GameObject openGlow = null!;

    private static QZ7GameGuideManager Guides => QZ7GameGuideManager.Instance;

    /// <summary>Whether this is the level in which the lesson is given.</summary>
    private bool IsLevelOf(QZ7GameGuideType guide) => Guides.GetGuideConfig(guide)?.Param1 == Pass.Id;

    /// <summary>The card or padlock that a lesson is about, while it can be seen; null else.</summary>
    internal Card? CardOf(QZ7GameGuideType guide) => guide switch
    {
        QZ7GameGuideType.ShowPadLock => level.FirstPadLock,
        QZ7GameGuideType.RopeCardSolitaireShow => Shown(CardType.RopeCard, card => level.CanPlay(card)),
        QZ7GameGuideType.RopeCardLockShow => Shown(CardType.RopeCard, card => level.IsRopeLocked(card)),
        QZ7GameGuideType.UseCardIce => Shown(CardType.Ice, card => level.CanPlay(card)),
        QZ7GameGuideType.SolitaireShovelCard => Shown(CardType.ShovelCard, card => level.CanPlay(card)),
        _ => Array.Find(CardGuides, each => each.Guide == guide) is { Guide: not 0, About: var about } ? Shown(about, static _ => true) : null,
    };

    private Card? Shown(CardType type, Func<Card, bool> fits) =>
        level.Cards.FirstOrDefault(card => card.Type == type && card is { FaceUp: true, Place: CardPlace.Layout } && level.InArea(card) && fits(card));

    /// <summary>The level begins: its own lessons, then those of the cards that lie open.</summary>
    private void TeachAtStart()
    {
        ShowOpenGlow();
        if (Guides.IsGuide)
        {
            foreach (var guide in (ReadOnlySpan<QZ7GameGuideType>)[QZ7GameGuideType.Solitaire, QZ7GameGuideType.ShowCombineReward, QZ7GameGuideType.BuyCardWild])
                if (IsLevelOf(guide)) Guides.DoGuide(guide);
            TeachCards(static _ => true);
        }
        EventDispatcher.Instance.DispatchEventImmediately(new BaseEvent(EventEnum.CardPass_EnterChapterDialogue, ChapterTriggerType.FristEnterPassId, Pass.Id));
        Notice(GameGuideConditionTypeEnum.CardPassStart, Pass.Id);
    }

    /// <summary>In the very first level the open card shines: everything is about it.</summary>
    private void ShowOpenGlow() => openGlow.Active = isDealt && level.State == LevelState.Playing && IsLevelOf(QZ7GameGuideType.Solitaire);

    /// <summary>Something was played or turned: what came to light may be new to the player.</summary>
    private void TeachAfter(ArraySegment<Step> steps)
    {
        var (kinds, all, missed, turned, refused) = (0, false, false, false, false);
        foreach (var step in steps)
            switch (step.Kind)
            {
                case StepKind.TurnedUp: kinds |= 1 << (int)(step.Card!.Type == CardType.LockCard ? CardType.KeyCard : step.Card.Type); break;
                case StepKind.GroupOpened or StepKind.Scrolled: all = true; break;
                case StepKind.Missed: missed = true; break;
                case StepKind.StockTurned: turned = true; break;
                case StepKind.Refused: refused = true; break;
                case StepKind.IceBroken: EventDispatcher.Instance.DispatchEventImmediately(new GameGuideCompleteEvent(GameGuideCompleteConditionEnum.CardIceSolitaire)); break;
                case StepKind.ShovelUsed: EventDispatcher.Instance.DispatchEventImmediately(new GameGuideCompleteEvent(GameGuideCompleteConditionEnum.CardShovelSolitaire)); break;
                case StepKind.LayoutCleared when Pass.Id == CardPassDefine.InitCardPassId: Guides.EndGuide(QZ7GameGuideType.Solitaire); break;
            }
        if (missed) Notice(GameGuideConditionTypeEnum.TurnFault, 0);
        if (turned) Notice(GameGuideConditionTypeEnum.CanotSolitaire, Pass.Id);
        if (!refused) Notice(GameGuideConditionTypeEnum.HandCardSolitaireCardIce, 0);
        if (!Guides.IsGuide || level.State != LevelState.Playing) return;
        // A lesson points at cards that lie still.
        After(cue + LevelFeel.LessonAfter, () =>
        {
            if (isLeaving || level.State != LevelState.Playing) return;
            if (IsLevelOf(QZ7GameGuideType.Solitaire)) Guides.DoGuide(QZ7GameGuideType.Solitaire);
            TeachCards(about => all || (kinds & 1 << (int)about) != 0);
            if (missed) TeachUndo();
            TeachTurn();
            if (CardOf(QZ7GameGuideType.UseCardIce) is not null) Guides.DoGuide(QZ7GameGuideType.UseCardIce, QZ7GameGuideType.ShowCardIce);
            if (CardOf(QZ7GameGuideType.SolitaireShovelCard) is not null) Guides.DoGuide(QZ7GameGuideType.SolitaireShovelCard, QZ7GameGuideType.ShowShovelCard);
        });
    }

    private void TeachCards(Func<CardType, bool> isNew)
    {
        foreach (var (guide, about) in CardGuides)
            if (isNew(about) && Guides.CheckDoGuide(guide) && CardOf(guide) is not null) Guides.DoGuide(guide);
    }

    private void TeachTurn()
    {
        if (IsLevelOf(QZ7GameGuideType.TurnHandCard) && !Guides.CheckGuideIsRunning() && !level.CanPlayAny()) Guides.DoGuide(QZ7GameGuideType.TurnHandCard);
    }

    /// <summary>Who overlooked a card learns to take the turn back, and gets what that costs.</summary>
    private void TeachUndo()
    {
        if (!Guides.CheckDoGuide(QZ7GameGuideType.ReturnOpt)) return;
        var wallet = CardPlayerModle.Instance;
        if (wallet.GetItemCountByItemType(CardItemType.CancelOption) < 1)
            wallet.AddItemCount(CardItemType.CancelOption, 1, new ItemChangeReasonArgs(ItemChangeReason.GuiideFree, Number(Pass.Id)) { boostId = (int)CardItemType.CancelOption });
        Guides.DoGuide(QZ7GameGuideType.ReturnOpt);
    }

    /// <summary>The lesson about keys ends with the key in its lock.</summary>
    private void OnGuideEnded(QZ7GameGuideType guide)
    {
        if (guide == QZ7GameGuideType.ShowCardLock && CardOf(guide) is { } key) Present(level.Tap(key));
    }

    private static void Notice(GameGuideConditionTypeEnum condition, int param) =>
        EventDispatcher.Instance.DispatchEventImmediately(new GameGuideTiggerEvent(condition, param));
}
