using System.Collections;
using Engine;
using Game.Cards.Rules;
using Game.Config;
using Game.Frame;
using Game.Guide;
using Game.Wallet;

namespace Game.Cards.Level;

/// <summary>
/// The lessons of a level: each is offered as soon as the thing it explains can be seen. <see cref="QZ7GameGuideManager"/> knows
/// which ones are new to the player, and <see cref="CardLessons"/> what each points at.
/// </summary>
internal sealed class LevelLessons(CardPassWindows window, IdleHints hints)
{
    // The pelican shows the player this many cards; later ones are only lit as a hint.
    private const int FirstCards = 3;

    // The lessons on kinds of cards, each with the card that calls for it when one turns up. When several are due, they come in
    // this order.
    private static readonly (QZ7GameGuideType Guide, CardType Caller)[] CardGuides =
    [
        (QZ7GameGuideType.ShowCardIce, CardType.Ice),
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

    private readonly GameObject openGlow = window.Node.Find("Table/Hand/OpenGlow")!;
    private readonly MissBubble missBubble = new(window.Node);

    private static QZ7GameGuideManager Guides => QZ7GameGuideManager.Instance;

    private CardLevel Level => window.Level;

    private CardPassData Pass => Level.Pass;

    /// <summary>The text of the first lesson at its second and third card; at the first card it explains the rule.</summary>
    public string? SolitaireWords =>
        Cleared switch
        {
            0 => null,
            1 => "UI_guide_solitaire_ace",
            _ => "UI_guide_solitaire_goal",
        };

    private int Cleared => Pass.CardDataList.Count(static card => card.Kind.IsLaid) - Level.LayoutLeft;

    /// <summary>Whether this is the level whose lesson is the game itself.</summary>
    private bool IsFirstLesson => IsLevelOf(QZ7GameGuideType.Solitaire);

    /// <summary>Whether this is the level in which the lesson is given.</summary>
    private bool IsLevelOf(QZ7GameGuideType guide) => Guides.GetGuideConfig(guide)?.Param1 == Pass.Id;

    private static bool IsLearned(QZ7GameGuideType guide) => Guides.GetState(guide) == QZ7GuideState.Over;

    /// <summary>Whether no other lesson is given now, and what this one points at can be seen.</summary>
    private static bool HasRoomFor(QZ7GameGuideType guide) =>
        !Guides.IsRunning && Guides.GetGuideConfig(guide) is { } row && LessonSocket.IsInSight(row);

    /// <summary>Play begins: the level's own lessons, then those of the cards that lie open.</summary>
    public void TeachAtStart()
    {
        ShowOpenGlow();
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
    public void ShowOpenGlow() => openGlow.Active = Level.State == LevelState.Playing && IsFirstLesson;

    /// <summary>
    /// Called after a move, because it may have uncovered something new to the player. All of it is in sight after this many
    /// seconds.
    /// </summary>
    public void TeachAfter(ArraySegment<Step> steps, float seconds)
    {
        if (IsFirstLesson && Cleared >= FirstCards && !IsLearned(QZ7GameGuideType.Solitaire))
        {
            Guides.EndGuide(QZ7GameGuideType.Solitaire);
            TeachNext();
        }
        var hasMissed = steps.Any(static step => step.Kind == StepKind.Missed);
        var turnedUp = steps
            .Where(static step => step.Kind == StepKind.TurnedUp)
            .Select(static step => step.Card!.Type)
            .ToArray();
        // A wider area brings cards into reach that lay open before.
        var isAreaWider = steps.Any(static step => step.Kind is StepKind.GroupOpened or StepKind.Scrolled);
        var cardGuides = isAreaWider ? CardGuides : Array.FindAll(CardGuides, lesson => turnedUp.Contains(lesson.Caller));
        var scrolled = steps.Where(static step => step.Kind == StepKind.Scrolled).Sum(static step => -step.Amount);
        var turn = Level.LastAction;
        // Waits until the cards lie still: the lesson points at them.
        TeachWhenFree(TeachNow, seconds + scrolled / LevelFeel.ScrollSpeed + LevelFeel.LessonAfter);

        void TeachNow()
        {
            // Undo is taught only while it would take back that very turn.
            if (hasMissed && turn == Level.LastAction)
                TeachAid(QZ7GameGuideType.ReturnOpt, CardAid.Undo);
            TeachFirstOf(cardGuides);
        }
    }

    /// <summary>Gives a lesson after this many seconds, or later, when no other window or payout is shown.</summary>
    public void TeachWhenFree(Action lesson, float after = 0)
    {
        var due = Time.Now + after;
        if (Guides.IsGuide)
            window.StartRoutine(InTime());

        IEnumerator InTime()
        {
            yield return Wait.Until(() => Time.Now >= due && window.IsFree);
            if (Level.State is LevelState.New or LevelState.Playing)
                lesson();
        }
    }

    /// <summary>The same for one lesson on something that can be seen, which also waits until no other is given.</summary>
    public void TeachWhenFree(QZ7GameGuideType guide, float after = 0) =>
        TeachWhenFree(
            () =>
            {
                if (HasRoomFor(guide))
                    Guides.DoGuide(guide);
                else if (Guides.IsRunning)
                    TeachWhenFree(guide, LevelFeel.LessonAfter);
            },
            after
        );

    public void TeachWhatLiesOpen() => TeachFirstOf(CardGuides);

    /// <summary>
    /// Gives the first lesson that is due on what can be seen now; of those on kinds of cards, only the given ones. The next one is
    /// looked for when it has ended.
    /// </summary>
    private void TeachFirstOf((QZ7GameGuideType Guide, CardType Caller)[] cardGuides)
    {
        if (Level.State == LevelState.New)
            return;
        if (IsFirstLesson && window.FindSolitaireCard is not null)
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
        if (Level.CanPlayAny() || missBubble.IsShown)
            return;
        if (IsLevelOf(QZ7GameGuideType.TurnHandCard) && !Guides.IsRunning)
            Guides.DoGuide(QZ7GameGuideType.TurnHandCard);
    }

    /// <summary>The lesson on turning a card is done once the player turns one.</summary>
    public void EndTurnLesson()
    {
        if (!IsLevelOf(QZ7GameGuideType.TurnHandCard) || IsLearned(QZ7GameGuideType.TurnHandCard))
            return;
        EventDispatcher.Announce(EventEnum.NoticeSpecialGuideEnd, Guides.GetGuideConfig(QZ7GameGuideType.TurnHandCard)!);
        // She may also turn a card before the lesson has begun.
        if (IsLearned(QZ7GameGuideType.TurnHandCard))
            TeachNext();
    }

    /// <summary>A lesson that makes the player use an aid gives her one if she has none, once.</summary>
    private void TeachAid(QZ7GameGuideType guide, CardAid aid)
    {
        if (!HasRoomFor(guide) || !Guides.CheckDoGuide(guide))
            return;
        var item = CardAids.Of(aid).Item;
        var hasOwn = CardPlayerModle.Instance.GetItemCountByItemType(item) > 0;
        var isEquipped = Guides.Equip(guide, hasOwn, () => Give(item));
        if (!isEquipped)
            return;
        window.ShowAids();
        Guides.DoGuide(guide);
    }

    private void Give(CardItemType item)
    {
        var why = CardPassCtrl.Why(ItemChangeReason.GuiideFree, Pass);
        why.data1 = "";
        why.boostId = (int)item;
        Gifts.Grant(CardPassItemModle.ItemTypeToItemId(item), 1, why);
    }

    /// <summary>When a lesson has ended, or the player has closed it.</summary>
    public void TeachNext() => TeachWhenFree(TeachWhatLiesOpen, LevelFeel.LessonAfter);

    /// <summary>After a lesson: the level makes the move that it has shown, as a tap would, and looks for the next lesson.</summary>
    public void GoOnAfter(GameGuideTypeEvent lesson)
    {
        TeachNext();
        if (!Level.IsRunning)
            return;
        var isHere = lesson.guideConfig.Param1 == Pass.Id;
        switch (lesson.guideType)
        {
            case GameGuideTypeEnum.TurnHandCard when isHere:
                window.Turn();
                break;
            case GameGuideTypeEnum.BuyCardWild when isHere:
                window.Buy(CardAid.WildCard);
                break;
            case GameGuideTypeEnum.ReturnOpt:
                window.Buy(CardAid.Undo);
                break;
            case GameGuideTypeEnum.UseCardIce:
                window.TapCard(window.FindCanSolitaireCardIce);
                break;
            case GameGuideTypeEnum.UseCardLock:
                window.TapCard(window.FindKeyToUse);
                break;
            case GameGuideTypeEnum.RopeCardSolitaireShow:
                window.TapCard(window.FindUnlockCanSolitaireRopeCard);
                break;
            case GameGuideTypeEnum.SolitarieShovelCard:
                window.TapCard(window.FindCanSolitaireCardShovel);
                break;
            case GameGuideTypeEnum.ShowShovelCard when window.FindCanSolitaireCardShovel is not null:
                Guides.DoGuide(QZ7GameGuideType.SolitaireShovelCard, QZ7GameGuideType.ShowShovelCard);
                break;
        }
    }

    /// <summary>After a wrong tap a bubble says which cards fit, in the levels that ask for it.</summary>
    public void ExplainMiss()
    {
        if (Pass.IsOpenBubbleSoftGuide != 1)
            return;
        // The bubble stands where the lesson on the stock does.
        if (IsLevelOf(QZ7GameGuideType.TurnHandCard))
            Guides.CloseGameGuideWindow();
        missBubble.Show(() => hints.Restart(), () => TeachWhenFree(TeachTurn));
    }
}
