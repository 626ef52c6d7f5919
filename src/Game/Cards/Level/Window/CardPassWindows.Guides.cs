using System.Collections;
using Engine;
using Game.Cards.Rules;
using Game.Config;
using Game.Frame;
using Game.Guide;
using Game.UI;
using Game.Wallet;

namespace Game.Cards.Level;

// The lessons of a level: each is offered as soon as the thing it explains can be seen. The tutorial knows which ones are new.
public sealed partial class CardPassWindows
{
    // The pelican shows the player this many cards; later ones are only lit as a hint.
    private const int FirstCards = 3;

    // The lessons on cards. When several are due, they come in this order.
    private static readonly (QZ7GameGuideType Guide, CardType About, Func<CardPassWindows, GameObject?> Target)[] CardGuides =
    [
        Open(QZ7GameGuideType.ShowCardIce, CardType.Ice),
        Open(QZ7GameGuideType.ShowCardLock, CardType.KeyCard),
        Open(QZ7GameGuideType.ShowCardUp, CardType.UpCard),
        Open(QZ7GameGuideType.ShowCardBomb, CardType.BombCard),
        Open(QZ7GameGuideType.ShowCardBig, CardType.BigCard),
        Open(QZ7GameGuideType.CardSameColorShow, CardType.CardColor),
        (QZ7GameGuideType.ShowPadLock, CardType.PadLock, static window => window.GetCurPadLockTransform),
        (QZ7GameGuideType.RopeCardSolitaireShow, CardType.RopeCard, static window => window.FindUnlockCanSolitaireRopeCard),
        (QZ7GameGuideType.RopeCardLockShow, CardType.RopeCard, static window => window.FindLockNormalRopeCard),
        Open(QZ7GameGuideType.ShowCardLightning, CardType.LightningCard),
        Open(QZ7GameGuideType.ShowShovelCard, CardType.ShovelCard),
    ];

    // The event sent when a card of the kind turns up in play, for lessons that wait for it.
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

    private GameObject openGlow = null!;

    // The item that a lesson gives to the player when she uses the button it points at.
    private CardItemType? treat;

    private static QZ7GameGuideManager Guides => QZ7GameGuideManager.Instance;

    /// <summary>The text of the first lesson at its second and third card; at the first card it explains the rule.</summary>
    public string? SolitaireWords =>
        Cleared switch
        {
            0 => null,
            1 => "UI_guide_solitaire_ace",
            _ => "UI_guide_solitaire_goal",
        };

    private int Cleared => Pass.CardDataList.Count(static card => card.Kind.IsLaid) - level.LayoutLeft;

    /// <summary>Whether no window but a lesson's is open over the table.</summary>
    private bool LiesOpen => tips.Open is null && UIManager.Instance.Stack.All(static window => window is GameGuideWindow);

    /// <summary>Whether this is the level in which the lesson is given.</summary>
    private bool IsLevelOf(QZ7GameGuideType guide) => Guides.GetGuideConfig(guide)?.Param1 == Pass.Id;

    // A lesson that points at an open card of the kind.
    private static (QZ7GameGuideType, CardType, Func<CardPassWindows, GameObject?>) Open(
        QZ7GameGuideType guide,
        CardType about
    ) => (guide, about, window => window.FindNormalCardByCardType(about));

    /// <summary>The level begins: its own lessons, then those of the cards that lie open.</summary>
    private void TeachAtStart()
    {
        ShowOpenGlow();
        Guides.BeginVisit();
        Teach(TeachFirst);
        EventDispatcher.Announce(EventEnum.CardPass_EnterChapterDialogue, ChapterTriggerType.FristEnterPassId, Pass.Id);
        Notice(GameGuideConditionTypeEnum.CardPassStart, Pass.Id);

        void TeachFirst()
        {
            if (IsLevelOf(QZ7GameGuideType.Solitaire))
                Guides.DoGuide(QZ7GameGuideType.Solitaire);
            if (IsLevelOf(QZ7GameGuideType.ShowCombineReward))
                Guides.DoGuide(QZ7GameGuideType.ShowCombineReward);
            if (IsLevelOf(QZ7GameGuideType.BuyCardWild))
                TeachAid(QZ7GameGuideType.BuyCardWild, CardItemType.WildCard, FindBuyWildCardBtn);
            TeachCards(static _ => true);
        }
    }

    /// <summary>In the very first level the open card glows, because the lesson is about it.</summary>
    private void ShowOpenGlow() =>
        openGlow.Active = isDealt && level.State == LevelState.Playing && IsLevelOf(QZ7GameGuideType.Solitaire);

    /// <summary>After a move: the cards that it uncovered may be new to the player.</summary>
    private void TeachAfter(ArraySegment<Step> steps)
    {
        if (isUndo)
            return;
        var turned = new HashSet<CardType>();
        foreach (var step in steps)
            switch (step.Kind)
            {
                case StepKind.TurnedUp:
                    // The lesson on keys covers locks too.
                    turned.Add(step.Card!.Type == CardType.LockCard ? CardType.KeyCard : step.Card.Type);
                    if (TurnTriggers.TryGetValue(step.Card.Type, out var trigger))
                        Notice(trigger, 0);
                    break;
                case StepKind.IceBroken:
                    EventDispatcher.Announce(new GameGuideCompleteEvent(GameGuideCompleteConditionEnum.CardIceSolitaire));
                    break;
                case StepKind.ShovelUsed:
                    EventDispatcher.Announce(new GameGuideCompleteEvent(GameGuideCompleteConditionEnum.CardShovelSolitaire));
                    break;
                case StepKind.Played when Cleared == FirstCards && IsLevelOf(QZ7GameGuideType.Solitaire):
                case StepKind.LayoutCleared when Pass.Id == CardPassDefine.InitCardPassId:
                    Guides.EndGuide(QZ7GameGuideType.Solitaire);
                    break;
            }
        var missed = Has(StepKind.Missed);
        if (missed)
            Notice(GameGuideConditionTypeEnum.TurnFault, 0);
        if (Has(StepKind.StockTurned))
            Notice(GameGuideConditionTypeEnum.CanotSolitaire, Pass.Id);
        if (!Has(StepKind.Refused))
            Notice(GameGuideConditionTypeEnum.HandCardSolitaireCardIce, 0);
        var cameInReach = Has(StepKind.GroupOpened) || Has(StepKind.Scrolled);
        var moves = level.UndoCount;
        // Waits until the cards lie still and no payout is shown: the lesson points at them.
        Teach(TeachNew, after: Math.Max(cue + LevelFeel.LessonAfter, (float)(busyUntil - Time.Now)));

        bool Has(StepKind kind) => steps.Any(step => step.Kind == kind);

        void TeachNew()
        {
            // Undo is taught only while it would take back that very turn, and no card can be played.
            if (missed && moves == level.UndoCount && !level.CanPlayAny())
                TeachAid(QZ7GameGuideType.ReturnOpt, CardItemType.CancelOption, FindReturnBtn);
            TeachTable(about => cameInReach || turned.Contains(about));
        }
    }

    /// <summary>Starts a lesson after so many seconds, and not before the table is free of other windows.</summary>
    private void Teach(Action lesson, float after = 0)
    {
        var due = Time.Now + after;
        if (Guides.IsGuide)
            StartRoutine(InTime());

        IEnumerator InTime()
        {
            yield return Wait.Until(() => Time.Now >= due && LiesOpen);
            if (!isLeaving && level.State is LevelState.New or LevelState.Playing)
                lesson();
        }
    }

    /// <summary>One lesson at a time: the next one is looked for when it has ended.</summary>
    private void TeachTable(Func<CardType, bool> isNew)
    {
        if (!isDealt)
            return;
        if (IsLevelOf(QZ7GameGuideType.Solitaire) && FindSolitaireCard is not null)
            Guides.DoGuide(QZ7GameGuideType.Solitaire);
        TeachCards(isNew);
        if (!Guides.IsRunning && FindCanSolitaireCardIce is not null)
            Guides.DoGuide(QZ7GameGuideType.UseCardIce, QZ7GameGuideType.ShowCardIce);
        if (!Guides.IsRunning && FindCanSolitaireCardShovel is not null)
            Guides.DoGuide(QZ7GameGuideType.SolitaireShovelCard, QZ7GameGuideType.ShowShovelCard);
        TeachTurn();
    }

    private void TeachCards(Func<CardType, bool> isNew)
    {
        foreach (var (guide, about, target) in CardGuides)
            if (!Guides.IsRunning && isNew(about) && Guides.CheckDoGuide(guide) && target(this) is not null)
                Guides.DoGuide(guide);
    }

    private void TeachTurn()
    {
        // The bubble after a wrong tap stands in the same place, and asks again when it goes.
        if (level.CanPlayAny() || guideBubble.Active)
            return;
        // In the very first level no card fits only after the player turned one too early. The pelican then points at the stock,
        // as often as needed.
        var isFirstLevel = IsLevelOf(QZ7GameGuideType.Solitaire);
        var isItsLevel = IsLevelOf(QZ7GameGuideType.TurnHandCard);
        if (isFirstLevel || isItsLevel && !Guides.CheckGuideIsRunning())
            Guides.DoGuide(QZ7GameGuideType.TurnHandCard);
    }

    /// <summary>The lesson on turning a card is done once the player turns one.</summary>
    private void EndTurnLesson()
    {
        if (IsLevelOf(QZ7GameGuideType.TurnHandCard) && Guides.GetState(QZ7GameGuideType.TurnHandCard) != QZ7GuideState.Over)
            EventDispatcher.Announce(EventEnum.NoticeSpecialGuideEnd, Guides.GetGuideConfig(QZ7GameGuideType.TurnHandCard)!);
    }

    /// <summary>
    /// A lesson that asks the player to use an aid gives her the item or its price, before she uses it or as she does.
    /// </summary>
    private void TeachAid(QZ7GameGuideType guide, CardItemType aid, GameObject? button)
    {
        if (button is null || Guides.IsRunning || !Guides.CheckDoGuide(guide))
            return;
        var hasOwn = CardPlayerModle.Instance.GetItemCountByItemType(aid) > 0;
        treat = hasOwn && Guides.GetState(guide) == QZ7GuideState.Lock ? aid : null;
        var isEquipped = Guides.Equip(guide, hasOwn, () => Give(aid));
        if (!isEquipped)
            return;
        ShowAids();
        Guides.DoGuide(guide);
    }

    private void Give(CardItemType aid)
    {
        var why = Why(ItemChangeReason.GuiideFree);
        why.boostId = (int)aid;
        CardPlayerModle.Instance.AddItemCount(aid, 1, why);
    }

    private void OnGuideEnded(QZ7GameGuideType guide) => Teach(TeachWhatLiesOpen, LevelFeel.LessonAfter);

    private void TeachWhatLiesOpen() => TeachTable(static _ => true);

    /// <summary>After a lesson has shown a move, the level makes it for the player, as a tap would.</summary>
    private void PlayForLesson(GameGuideTypeEvent lesson)
    {
        if (!isDealt || isLeaving)
            return;
        var isHere = lesson.guideConfig.Param1 == Pass.Id;
        if (treat is { } aid && lesson.guideType is GameGuideTypeEnum.ReturnOpt or GameGuideTypeEnum.BuyCardWild)
            Give(aid);
        treat = null;
        switch (lesson.guideType)
        {
            case GameGuideTypeEnum.TurnHandCard when isHere:
                Turn();
                break;
            case GameGuideTypeEnum.BuyCardWild when isHere:
                OnWildCardBtn();
                break;
            case GameGuideTypeEnum.ReturnOpt:
                OnReturnBtnClick();
                break;
            case GameGuideTypeEnum.UseCardIce:
                TapFor(FindCanSolitaireCardIce);
                break;
            case GameGuideTypeEnum.UseCardLock:
                TapFor(FindNormalCardByCardType(CardType.KeyCard));
                break;
            case GameGuideTypeEnum.RopeCardSolitaireShow:
                TapFor(FindUnlockCanSolitaireRopeCard);
                break;
            case GameGuideTypeEnum.SolitarieShovelCard:
                TapFor(FindCanSolitaireCardShovel);
                break;
            case GameGuideTypeEnum.ShowShovelCard when FindCanSolitaireCardShovel is not null:
                Guides.DoGuide(QZ7GameGuideType.SolitaireShovelCard, QZ7GameGuideType.ShowShovelCard);
                break;
        }
    }

    private void TapFor(GameObject? card)
    {
        if (card?.Get<CardNormal>() is { } view)
            Follow(level.Tap(view.Card));
    }

    private static void Notice(GameGuideConditionTypeEnum condition, int param) =>
        EventDispatcher.Announce(new GameGuideTiggerEvent(condition, param));
}
