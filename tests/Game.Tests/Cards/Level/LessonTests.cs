/*
 * Checks the traffic between a level and the tutorial in both directions: the level tells when a
 * lesson is due or a step is done, and the tutorial tells the level which move to make. The
 * earlier tests listen to these messages or send them by hand while no lesson runs. The later ones
 * set NoLessons to false and follow which guide is running and what state it ends in. Open builds
 * a small level from chosen cards and returns when play begins, and Teach sends a step as a lesson
 * would.
 */
using System.Numerics;
using Engine;
using Game.Cards.Level;
using Game.Cards.Rules;
using Game.Config.General;
using Game.Debug;
using Game.Frame;
using Game.Guide;
using Game.Wallet;

namespace Game.Tests.Cards.Level;

/// <summary>The messages of a level to the tutorial.</summary>
public sealed class LessonTests : TableScene
{
    [Fact]
    public void LevelsTellWhenALessonIsDueAndGoOnWithoutIt()
    {
        var told = new List<string>();
        // Each trigger becomes "type parameter" and each completed step just its name, so both
        // kinds fit into one list and can be looked up as text.
        EventDispatcher.Instance.AddEventListener(EventEnum.GUIDE_GAME_EVENT, message =>
            told.Add($"{((GameGuideTiggerEvent)message).guideConditionType} {((GameGuideTiggerEvent)message).param}")
        );
        EventDispatcher.Instance.AddEventListener(EventEnum.GUIDE_GAME_COMPLETE_EVENT, message =>
            told.Add($"{((GameGuideCompleteEvent)message).completeConditionEnum}")
        );
        LevelSamples.Open("ice");
        Host.Step(8);
        Assert.Contains("CardPassStart 20005", told);
        Assert.NotNull(Window.FindNormalCardByCardType(CardType.Ice));
        Assert.Null(Window.FindNormalCardByCardType(CardType.BombCard));
        // The trigger was told, but with lessons switched off no guide may start, and the level
        // goes on.
        Assert.False(QZ7GameGuideManager.Instance.IsRunning);

        // Drops what the deal has told, so that the message awaited below can only come from play.
        // The limit of 60 taps makes a missing message fail the check and not hang the test.
        told.Clear();
        for (var taps = 0; taps < 60 && !told.Contains("CardIceSolitaire"); taps++)
        {
            LevelSamples.TapNext();
            Host.Step(0.05f);
        }
        Assert.Contains("CardIceSolitaire", told);
    }

    [Fact]
    public void ASpecialCardThatTurnsUpInPlayIsATrigger()
    {
        var told = new List<GameGuideConditionTypeEnum>();
        EventDispatcher.Instance.AddEventListener(EventEnum.GUIDE_GAME_EVENT, message =>
            told.Add(((GameGuideTiggerEvent)message).guideConditionType)
        );
        // Both cards lie in the same place, so the 8 covers the ice card. The 8 fits the open 9,
        // and the tap that plays it turns the ice card up. The trigger must come then, not while
        // the level is dealt.
        var pass = LevelSamples.Make([TestLevels.Card(0, CardType.Ice), TestLevels.Card(0, code: TestLevels.Code(8))]);
        TestLevels.SetHand(pass, TestLevels.Code(9));
        CardPassCtrl.Instance.Open(pass, LevelEntry.From([]));
        Host.Step(8);
        Assert.DoesNotContain(GameGuideConditionTypeEnum.CardIceNormal, told);
        LevelSamples.TapNext();
        Host.Step(1);
        Assert.Single(told, GameGuideConditionTypeEnum.CardIceNormal);
    }

    [Fact]
    public void ALearnedLessonStaysLearnedAndOpensTheNext()
    {
        var guides = QZ7GameGuideManager.Instance;
        Assert.Equal(QZ7GuideState.Lock, guides.GetState(QZ7GameGuideType.ShowCardIce));
        Assert.False(guides.CheckDoGuide(QZ7GameGuideType.UseCardIce, QZ7GameGuideType.ShowCardIce));
        // Takes the guide from Lock to Over although it has not run, and ClearGuide takes it back
        // to Lock. CheckDoGuide refuses it both while it is locked and once it is over.
        guides.EndGuide(QZ7GameGuideType.ShowCardIce);
        Assert.Equal(QZ7GuideState.Over, guides.GetState(QZ7GameGuideType.ShowCardIce));
        Assert.False(guides.CheckDoGuide(QZ7GameGuideType.ShowCardIce));
        guides.ClearGuide(QZ7GameGuideType.ShowCardIce);
        Assert.Equal(QZ7GuideState.Lock, guides.GetState(QZ7GameGuideType.ShowCardIce));
    }

    [Fact]
    public void ALessonMakesTheMoveThatItHasShown()
    {
        LevelSamples.Open("ice");
        Host.Step(8);
        var level = Window.Level;
        // Meant for another level, so nothing may happen. The card turned by the deal is already
        // counted, hence 1 here and 2 after the step that carries this level's id.
        Teach(GameGuideTypeEnum.TurnHandCard, passId: 20099);
        Assert.Equal(1, level.CardsTurned);
        Teach(GameGuideTypeEnum.TurnHandCard, level.Pass.Id);
        Assert.Equal(2, level.CardsTurned);
        Teach(GameGuideTypeEnum.BuyCardWild, level.Pass.Id);
        Assert.Equal(CardType.WildCard, level.Open!.Type);
        // Sent without a level id, which the open level accepts too. The wild card is played on
        // the ice card, whose count drops to 0 while its type stays Ice.
        Teach(GameGuideTypeEnum.UseCardIce);
        Assert.Single(level.Cards, static card => card is { Type: CardType.Ice, Count: 0 });
        // Undoes that move, so the wild card lies open again.
        Teach(GameGuideTypeEnum.ReturnOpt);
        Assert.Equal(CardType.WildCard, level.Open!.Type);

        // No key to show: nothing happens.
        var actions = level.UndoCount;
        Teach(GameGuideTypeEnum.UseCardLock);
        Assert.Equal(actions, level.UndoCount);
    }

    [Fact]
    public void LessonsOnIcePointAtNoCardThatHasLostIt()
    {
        // The 8 fits the open 9, so one tap takes the ice off. A card can keep the type Ice with a
        // count of 0, so a search by type alone would still point at it.
        Open([TestLevels.Card(0, CardType.Ice, TestLevels.Code(8))], open: 9);
        Assert.NotNull(Window.FindNormalCardByCardType(CardType.Ice));
        LevelBot.Tap(Window, Window.Level.Cards[0]);
        Host.Step(1);
        Assert.Null(Window.FindNormalCardByCardType(CardType.Ice));
    }

    [Fact]
    public void APartnerWhoEndsTheLessonOnKeysHasTheKeyPlayed()
    {
        Open([TestLevels.Card(-200, CardType.KeyCard), TestLevels.Card(0), TestLevels.Card(200, CardType.LockCard)], open: 9);
        // Sends all the states of the lesson, one after another. The key may be played only once:
        // of three cards the key and its lock go, and one is left.
        foreach (var state in Enum.GetValues<QZ7GuideProcessState>())
            GloabelMessageManager.SendMsg(
                null,
                (int)QZ7GameGuideType.ShowCardLock,
                new QZ7GameGuideEvent((int)QZ7GameGuideType.ShowCardLock, state)
            );
        Assert.Equal(1, Window.Level.LayoutLeft);
    }

    [Fact]
    public void ALessonAtTheStartIsAboutItsOwnLevelAndWaitsForThePayout()
    {
        GameOptions.Current = GameOptions.Current with { NoLessons = false };
        var guides = QZ7GameGuideManager.Instance;
        // Marked as learned, so the lessons on the jackpot do not take the place of the one under
        // test.
        guides.SetState(QZ7GameGuideType.JackPotCardShow, QZ7GuideState.Over);
        guides.SetState(QZ7GameGuideType.JackPotCardReward, QZ7GuideState.Over);
        CardData[] fives = [TestLevels.Card(-200, code: TestLevels.Code(5)), TestLevels.Card(200, code: TestLevels.Code(5))];

        // No card fits, and the jackpot lies free: the pelican points at the stock when it is paid.
        guides.GetGuideConfig(QZ7GameGuideType.TurnHandCard)!.Param1 = 20005;
        Open([.. fives, TestLevels.Card(0, CardType.JackPotCard)], open: 9);
        // Play has begun, but the jackpot is still being paid out, and the lesson has to wait for
        // that. It is running 6 later.
        Host.Step(1);
        Assert.False(guides.IsRunning);
        Host.Step(6);
        Assert.True(guides.CheckIsRunningGuideId(QZ7GameGuideType.TurnHandCard));

        guides.GetGuideConfig(QZ7GameGuideType.Solitaire)!.Param1 = 20005;
        // Now the fives fit the open 6 and there is no jackpot to pay, so the lesson on playing a
        // card starts within 1.
        Open(fives, open: 6);
        Host.Step(1);
        Assert.True(guides.CheckIsRunningGuideId(QZ7GameGuideType.Solitaire));
        Assert.True(Window.Node.Find("Table/Hand/OpenGlow")!.Active);
    }

    [Fact]
    public void ARopeThatFitsIsTaughtWhenARopeCardTurnsUpNotAfterAnyMove()
    {
        GameOptions.Current = GameOptions.Current with { NoLessons = false };
        var guides = QZ7GameGuideManager.Instance;
        guides.SetState(QZ7GameGuideType.RopeCardLockShow, QZ7GuideState.Over);
        // The last argument groups the ropes: 11 and 4 on the first, 8 and 4 on the second, with
        // the 8 hidden under the 9. Playing the 10 on the open 9 makes the 11 fit, but no rope
        // card has turned up, so no lesson starts. Playing the 9 on the 10 uncovers the 8, which
        // fits, and the lesson begins.
        Open(
            [
                TestLevels.Card(-600, CardType.RopeCard, TestLevels.Code(11), 1),
                TestLevels.Card(-400, CardType.RopeCard, TestLevels.Code(4), 1),
                TestLevels.Card(400, CardType.RopeCard, TestLevels.Code(8), 2),
                TestLevels.Card(600, CardType.RopeCard, TestLevels.Code(4), 2),
                TestLevels.Card(400, code: TestLevels.Code(9)),
                TestLevels.Card(0, code: TestLevels.Code(10)),
            ],
            open: 9
        );
        Host.Step(2);
        Play(10);
        Assert.NotNull(Window.FindUnlockCanSolitaireRopeCard);
        Assert.False(guides.IsRunning);
        Play(9);
        Assert.True(guides.CheckIsRunningGuideId(QZ7GameGuideType.RopeCardSolitaireShow));

        static void Play(int value)
        {
            // First throws when no card of this value can be played, so a mistake in the layout
            // shows up here.
            LevelBot.Tap(
                Window,
                Window.Level.Cards.First(card => card.Code == TestLevels.Code(value) && Window.Level.CanPlay(card))
            );
            Host.Step(3);
        }
    }

    [Fact]
    public void OfTwoNewKindsTheSecondIsTaughtAlsoWhenSheClosesTheLessonOnTheFirst()
    {
        GameOptions.Current = GameOptions.Current with { NoLessons = false };
        var guides = QZ7GameGuideManager.Instance;
        CardData rope = TestLevels.Card(-200, CardType.RopeCard, TestLevels.Code(10), 1);
        Open([rope, TestLevels.Card(200, CardType.ShovelCard)], open: 9);
        while (!guides.CheckIsRunningGuideId(QZ7GameGuideType.RopeCardSolitaireShow))
            Host.Step(0.1f);
        // Closing a lesson with the back key does not count as learning it: its state stays Lock,
        // and the lesson on the shovel must follow all the same.
        GameGuideWindow.I!.OnBackKey();
        Host.Step(2);
        Assert.True(guides.CheckIsRunningGuideId(QZ7GameGuideType.ShowShovelCard));
        Assert.Equal(QZ7GuideState.Lock, guides.GetState(QZ7GameGuideType.RopeCardSolitaireShow));
    }

    [Fact]
    public void NoLessonIsGivenOnABalloonThatSheHasSentBack()
    {
        GameOptions.Current = GameOptions.Current with { NoLessons = false };
        // Pays for the undo that is bought below.
        CardPlayerModle.Instance.AddPlayerCoin(10_000, null);
        CardData ten = TestLevels.Card(-600, code: TestLevels.Code(10));
        Open([ten, TestLevels.Card(600, code: TestLevels.Code(3))], open: 9, hasBalloon: true);
        Host.Step(3);
        LevelBot.Tap(Window, Window.Level.Cards[0]);
        Host.Step(0.1f);
        Assert.True(Window.Level.IsBubbleShown);
        Window.Buy(CardAid.Undo);
        // Checked at each of 30 steps, 3 in all, since a lesson that came and went in between
        // would escape a single check at the end.
        for (var frames = 0; frames < 30; frames++)
        {
            Host.Step(0.1f);
            Assert.False(QZ7GameGuideManager.Instance.IsRunning);
        }
    }

    [Fact]
    public void AfterTheCardThatALessonHasShownTheNextTapCounts()
    {
        GameOptions.Current = GameOptions.Current with { NoLessons = false };
        var key = TestLevels.Card(-600, CardType.KeyCard);
        Open([key, TestLevels.Card(-300, CardType.LockCard), TestLevels.Card(0, code: TestLevels.Code(10))], open: 9);
        // The pattern holds both while there is no guide window and while it does not take touches
        // yet, so the loop ends only when a tap can get through.
        while (GameGuideWindow.I is not { TakesTouches: true })
            Host.Step(0.1f);
        // The first tap goes to the key that the lesson shows, the second, only 0.3 later, to the
        // 10 that fits the open 9. Both cards must leave the layout, so the closing lesson may not
        // swallow the second tap.
        foreach (var card in (Card[])[Window.Level.Cards[0], Window.Level.Cards[2]])
        {
            Pupil.Tap(Window.ViewOf(card).Node.CanvasPosition);
            Host.Step(0.3f);
            Assert.NotEqual(CardPlace.Layout, card.Place);
        }
    }

    [Fact]
    public void WhoGoesOnTappingTheStockDoesNotCloseTheLessonOnTheBalloon()
    {
        GameOptions.Current = GameOptions.Current with { NoLessons = false };
        CardData ten = TestLevels.Card(-600, code: TestLevels.Code(10));
        Open([ten, TestLevels.Card(600, code: TestLevels.Code(3))], open: 9, hasBalloon: true);
        Host.Step(3);
        LevelBot.Tap(Window, Window.Level.Cards[0]);
        // Twenty taps at 0.3 make 6, and the lesson comes up in the middle of them. An unbroken
        // run of taps must not close it; after the pause of 0.5 the same tapping does, and the
        // lesson counts as learned.
        Drum();
        Assert.True(QZ7GameGuideManager.Instance.CheckIsRunningGuideId(QZ7GameGuideType.FlyBallonBoxShow));
        Host.Step(0.5f);
        Drum();
        Assert.Equal(QZ7GuideState.Over, QZ7GameGuideManager.Instance.GetState(QZ7GameGuideType.FlyBallonBoxShow));

        static void Drum()
        {
            for (var taps = 0; taps < 20; taps++)
            {
                Pupil.Tap(new Vector2(-160, -275));
                Host.Step(0.3f);
            }
        }
    }

    /// <summary>
    /// Builds a level with these cards on the table and `open` as the card to play on, and returns
    /// once the deal is over. Balloon and hand are set before the controller opens the level.
    /// </summary>
    private static void Open(CardData[] cards, int open, bool hasBalloon = false)
    {
        var pass = LevelSamples.Make(cards);
        pass.Config.UseFlyBubble = hasBalloon ? 1 : 0;
        TestLevels.SetHand(pass, TestLevels.Code(open));
        CardPassCtrl.Instance.Open(pass, LevelEntry.From([]));
        while (Window.Level.State == LevelState.New)
            Host.Step(0.1f);
    }

    /// <summary>
    /// Sends one step of a lesson to the open level. A passId of 0 names no level.
    /// </summary>
    private static void Teach(GameGuideTypeEnum step, int passId = 0) =>
        EventDispatcher.Tell(new GameGuideTypeEvent(step, new GuideConfig { Param1 = passId }));
}
