using System.Collections;
using Engine;
using Game.Cards.Rules;
using Game.Config;
using Game.Frame;
using Game.Guide;
using Game.UI;
using Game.Wallet;

namespace Game.Cards.Level;

// The lessons of a level: each is offered as soon as the thing it explains can be seen. `QZ7GameGuideManager` knows which ones are
// new to the player, and `CardLessons` what each points at.
public sealed partial class CardPassWindows
{
    // The pelican shows the player this many cards; later ones are only lit as a hint.
    private const int FirstCards = 3;

    // The lessons on kinds of cards, each with the card that calls for it when one turns up. When several are due, they come in
    // this order.
    private static readonly (QZ7GameGuideType Guide, CardType Caller)[] CardGuides =
    [
        (QZ7GameGuideType.ShowCardIce, CardType.Ice),
        (QZ7GameGuideType.ShowCardLock, CardType.KeyCard),
        (QZ7GameGuideType.ShowCardLock, CardType.LockCard),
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

    // The player's own item, which she gets back when the lesson uses it up.
    private CardItemType? lent;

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

    /// <summary>Whether this is the level whose lesson is the game itself.</summary>
    private bool IsFirstLesson => IsLevelOf(QZ7GameGuideType.Solitaire);

    /// <summary>Whether this is the level in which the lesson is given.</summary>
    private bool IsLevelOf(QZ7GameGuideType guide) => Guides.GetGuideConfig(guide)?.Param1 == Pass.Id;

    /// <summary>Whether no other lesson is given now, and what this one points at can be seen.</summary>
    private static bool HasRoomFor(QZ7GameGuideType guide) =>
        !Guides.IsRunning && Guides.GetGuideConfig(guide) is { } row && LessonSocket.IsInSight(row);

    /// <summary>The level begins: its own lessons, then those of the cards that lie open.</summary>
    private void TeachAtStart()
    {
        ShowOpenGlow();
        Guides.BeginVisit();
        TeachWhenFree(() =>
        {
            if (IsLevelOf(QZ7GameGuideType.ShowCombineReward))
                Guides.DoGuide(QZ7GameGuideType.ShowCombineReward);
            if (IsLevelOf(QZ7GameGuideType.BuyCardWild))
                TeachAid(QZ7GameGuideType.BuyCardWild, CardAid.WildCard);
            TeachWhatLiesOpen();
        });
    }

    /// <summary>In the first lesson the open card glows, because the lesson is about it.</summary>
    private void ShowOpenGlow() => openGlow.Active = isDealt && level.State == LevelState.Playing && IsFirstLesson;

    /// <summary>After a move: what it has uncovered may be new to the player.</summary>
    private void TeachAfter(ArraySegment<Step> steps)
    {
        if (IsFirstLesson && Cleared >= FirstCards && Guides.GetState(QZ7GameGuideType.Solitaire) != QZ7GuideState.Over)
            Guides.EndGuide(QZ7GameGuideType.Solitaire);
        var hasMissed = steps.Any(static step => step.Kind == StepKind.Missed);
        var turnedUp = steps
            .Where(static step => step.Kind == StepKind.TurnedUp)
            .Select(static step => step.Card!.Type)
            .ToArray();
        // A wider area brings cards into reach that lay open before.
        var isAreaWider = steps.Any(static step => step.Kind is StepKind.GroupOpened or StepKind.Scrolled);
        var cardGuides = isAreaWider ? CardGuides : Array.FindAll(CardGuides, lesson => turnedUp.Contains(lesson.Caller));
        var moves = level.UndoCount;
        // Waits until the cards lie still: the lesson points at them.
        TeachWhenFree(TeachNow, cue + LevelFeel.LessonAfter);

        void TeachNow()
        {
            // Undo is taught only while it would take back that very turn, and no card can be played.
            if (hasMissed && moves == level.UndoCount && !level.CanPlayAny())
                TeachAid(QZ7GameGuideType.ReturnOpt, CardAid.Undo);
            TeachFirstOf(cardGuides);
        }
    }

    /// <summary>Calls for a lesson after so many seconds, and not before the table is free of other windows and payouts.</summary>
    private void TeachWhenFree(Action lesson, float after = 0)
    {
        var due = Time.Now + after;
        if (Guides.IsGuide)
            StartRoutine(InTime());

        IEnumerator InTime()
        {
            yield return Wait.Until(() => Time.Now >= Math.Max(due, busyUntil) && LiesOpen);
            if (!isLeaving && level.State is LevelState.New or LevelState.Playing)
                lesson();
        }
    }

    private void TeachWhatLiesOpen() => TeachFirstOf(CardGuides);

    /// <summary>
    /// Gives the first lesson that is due on what can be seen now; of those on kinds of cards, only the given ones. The next one is
    /// looked for when it has ended.
    /// </summary>
    private void TeachFirstOf((QZ7GameGuideType Guide, CardType Caller)[] cardGuides)
    {
        if (!isDealt)
            return;
        if (IsFirstLesson && FindSolitaireCard is not null)
            Guides.DoGuide(QZ7GameGuideType.Solitaire);
        foreach (var (guide, _) in cardGuides)
            if (HasRoomFor(guide))
                Guides.DoGuide(guide);
        if (HasRoomFor(QZ7GameGuideType.UseCardIce))
            Guides.DoGuide(QZ7GameGuideType.UseCardIce, QZ7GameGuideType.ShowCardIce);
        if (HasRoomFor(QZ7GameGuideType.SolitaireShovelCard))
            Guides.DoGuide(QZ7GameGuideType.SolitaireShovelCard, QZ7GameGuideType.ShowShovelCard);
        TeachTurn();
    }

    private void TeachTurn()
    {
        // The bubble after a wrong tap stands in the same place, and asks again when it goes.
        if (level.CanPlayAny() || guideBubble.Active)
            return;
        // In the very first level no card fits only after the player turned one too early. The pelican then points at the stock,
        // as often as needed.
        if (IsFirstLesson || IsLevelOf(QZ7GameGuideType.TurnHandCard) && !Guides.IsRunning)
            Guides.DoGuide(QZ7GameGuideType.TurnHandCard);
    }

    /// <summary>The lesson on turning a card is done once the player turns one.</summary>
    private void EndTurnLesson()
    {
        if (IsLevelOf(QZ7GameGuideType.TurnHandCard) && Guides.GetState(QZ7GameGuideType.TurnHandCard) != QZ7GuideState.Over)
            EventDispatcher.Announce(EventEnum.NoticeSpecialGuideEnd, Guides.GetGuideConfig(QZ7GameGuideType.TurnHandCard)!);
    }

    /// <summary>A lesson that makes the player use an aid gives her one, once.</summary>
    private void TeachAid(QZ7GameGuideType guide, CardAid aid)
    {
        if (!HasRoomFor(guide) || !Guides.CheckDoGuide(guide))
            return;
        var item = Of(aid).Item;
        var isFirst = Guides.GetState(guide) == QZ7GuideState.Lock;
        var hasOwn = CardPlayerModle.Instance.GetItemCountByItemType(item) > 0;
        // If she has her own, the gift comes when the lesson uses it; if she has none, it comes now.
        lent = hasOwn && isFirst ? item : null;
        var isEquipped = Guides.Equip(guide, hasOwn, () => Give(item));
        if (!isEquipped)
            return;
        ShowAids();
        Guides.DoGuide(guide);
    }

    private void Give(CardItemType item)
    {
        var why = Why(ItemChangeReason.GuiideFree);
        why.boostId = (int)item;
        CardPlayerModle.Instance.AddItemCount(item, 1, why);
    }

    private void OnGuideEnded(QZ7GameGuideType guide) => TeachWhenFree(TeachWhatLiesOpen, LevelFeel.LessonAfter);

    /// <summary>After a lesson has shown a move, the level makes it for the player, as a tap would.</summary>
    private void PlayForLesson(GameGuideTypeEvent lesson)
    {
        if (!isDealt || isLeaving)
            return;
        var isHere = lesson.guideConfig.Param1 == Pass.Id;
        if (lent is { } item && lesson.guideType is GameGuideTypeEnum.ReturnOpt or GameGuideTypeEnum.BuyCardWild)
            Give(item);
        lent = null;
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
}
