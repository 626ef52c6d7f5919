/*
 * Drives a player through lessons, story scenes, gifts and room endings that get interrupted by a
 * window, a restart, a kill or a replaced save, and checks what is still owed afterwards. The
 * constructor marks all lessons as learned, so a test that needs a lesson clears that one again
 * and no other gets in its way. Most tests then set up the level, room or save directly, play on
 * through scripts given to the player, and read the outcome from the game's singletons. Those
 * singletons are shared state, so the order of setup, restart and script matters, and Dispose ends
 * the player after each case.
 */
using Game.Cards;
using Game.Cards.Level;
using Game.Cards.Map;
using Game.Config;
using Game.Debug;
using Game.Events.Activity;
using Game.Events.BranchMap;
using Game.Frame;
using Game.Guide;
using Game.Homecoming;
using Game.Rooms;
using Game.Story;
using Game.Tasks;
using Game.Tests.Cards;
using Game.Tests.Home;
using Game.UI;
using Game.Wallet;
using Sdk.Storage;

namespace Game.Tests.Guide;

/// <summary>Lessons, scenes and gifts when something comes between.</summary>
public sealed class InterruptionTests : IDisposable
{
    /// <summary>
    /// Lessons have to be switched on here, because the tests assert that a lesson really runs or
    /// really stays away.
    /// </summary>
    private readonly Player player = new(withLessons: true);

    // The player knows all lessons, and the owner is arriving.
    public InterruptionTests()
    {
        // Learning comes before the tap that takes her on, so that no lesson starts by itself
        // before a test has chosen its own.
        StorageManager.Instance.InOneWrite(GuideCommands.LearnAll);
        player.Do("tap ChoosePortrait/Root/Button\nwait 1");
    }

    private static QZ7GameGuideManager Guides => QZ7GameGuideManager.Instance;

    private static DialogueModel Story => DialogueModel.Instance;

    public void Dispose() => player.Dispose();

    /// <summary>
    /// The way differs by gift: the first lesson is already due in the window before the level, the
    /// wild card's only once the level is open and dealt.
    /// </summary>
    [Theory]
    [InlineData(QZ7GameGuideType.UseCollectNormalCard, CardItemType.CollectNormalCard, 6, "wait 1")]
    [InlineData(
        QZ7GameGuideType.BuyCardWild,
        CardItemType.WildCard,
        5,
        "wait 0.5\ntap StarGameBtn\nwait-for CardPassPanel(Clone)\nwait 4"
    )]
    public void ALessonThatIsWavedAwayBringsItsGiftOnlyOnce(QZ7GameGuideType lesson, CardItemType gift, int level, string way)
    {
        player.Do("key Escape\nwait 1");
        Guides.ClearGuide(lesson);
        CardsPast.SetLevel(level);
        // Starting from zero makes the count below the number of gifts that the lesson brought.
        StoragePlayerHelper.Instance.SetItemCount(gift, 0);

        // Until she uses the gift, the lesson comes again, but no second gift. After that, neither comes.
        foreach (var (isTaught, uses) in ((bool, bool)[])[(true, false), (true, true), (false, false)])
        {
            // The lesson is never followed. The restart cuts it off, which is the waving away. The
            // rounds expect lesson and count as (yes, 1), (yes, 1) and (no, 0): a second gift
            // would make the second round 2, and using the gift after it ends both.
            player.Restart();
            player.Do("tap BtnNextGoToLevel\n" + way);
            Assert.Equal(
                (isTaught, isTaught ? 1 : 0),
                (Guides.CheckIsRunningGuideId(lesson), CardPlayerModle.Instance.GetItemCountByItemType(gift))
            );
            if (uses)
                CardPlayerModle.Instance.ReduceItemCount(gift, 1, null);
        }
    }

    /// <summary>
    /// Each case gives the card that is turned, the undos held before and those left after. Turning
    /// a 9 leaves the 8 playable and turning a 3 does not, yet the lesson comes either way. Holding
    /// none stays at 0, as the undo is free, while holding 2 leaves 1, as her own is used.
    /// </summary>
    [Theory]
    [InlineData(9, 0, 0)]
    [InlineData(3, 0, 0)]
    [InlineData(3, 2, 1)]
    public void TheUndoIsTaughtAfterAMissedCardAndIsOnTheHouseForWhoHasNone(int turned, int held, int left)
    {
        player.Do("key Escape\nwait 1");
        Guides.ClearGuide(QZ7GameGuideType.ReturnOpt);
        CardsPast.SetLevel(13);
        StoragePlayerHelper.Instance.SetItemCount(CardItemType.CancelOption, held);
        // Two cards lie on the table, a 7 and an 8, and the hand opens with a 9. The 8 can
        // therefore be played at once, which makes turning the next hand card a mistake.
        var pass = LevelSamples.Make([
            TestLevels.Card(0, code: TestLevels.Code(7)),
            TestLevels.Card(0, code: TestLevels.Code(8)),
        ]);
        TestLevels.SetHand(pass, TestLevels.Code(9), TestLevels.Code(turned));
        CardPassCtrl.Instance.Open(pass, LevelEntry.From([]));
        player.Do("wait 4");

        // The 8 would have fitted.
        Player.Table.Turn();
        player.Do("wait 2.5");
        Assert.True(Guides.CheckIsRunningGuideId(QZ7GameGuideType.ReturnOpt));
        // Following the lesson takes the undo itself, so the turned card goes back and the 9 lies
        // open again.
        Assert.True(Pupil.TryFollow());
        player.Do("wait 0.5");
        Assert.Equal(
            (TestLevels.Code(9), left),
            (Player.Table.Level.Open?.Code, CardPlayerModle.Instance.GetItemCountByItemType(CardItemType.CancelOption))
        );
    }

    /// <summary>
    /// The two lessons come at different moments, one after the deal and one after a balloon has
    /// risen, but both must hold back while the shop covers the table.
    /// </summary>
    [Theory]
    [InlineData(QZ7GameGuideType.BuyCardWild, 5)]
    [InlineData(QZ7GameGuideType.FlyBallonBoxShow, 16)]
    public void ALessonWaitsUntilNothingLiesOverTheTable(QZ7GameGuideType lesson, int level)
    {
        player.Do("key Escape\nwait 1");
        Guides.ClearGuide(lesson);
        CardsPast.SetLevel(level);
        // The shop opens during the deal, or as soon as the balloon has come up.
        player.Do("tap BtnNextGoToLevel\nwait 0.3\ntap StarGameBtn\nwait-for CardPassPanel(Clone)\nwait 0.5");
        // The balloon comes up only in the course of play, so cards are played one by one until it
        // has. Opening the shop earlier would test nothing, since the lesson would not yet be due.
        if (lesson == QZ7GameGuideType.FlyBallonBoxShow)
        {
            player.Do("wait 2");
            while (!Player.Table.Level.HasBubbleRisen)
            {
                LevelSamples.TapNext();
                player.Do("wait 0.4");
            }
        }
        // Five seconds under the open shop are long enough for a lesson that did not wait to show
        // itself.
        player.Do("tap CoinButton\nwait 5");
        Assert.False(Guides.CheckGuideIsRunning());

        // Closing the shop is all that happens here, so the lesson must have been kept and not
        // dropped.
        player.Do("tap Shop/TopGroup/CloseButton\nwait 1");
        Assert.True(Guides.CheckIsRunningGuideId(lesson));
    }

    [Fact]
    public void ALessonMakesWayForThePauseMenuAndComesAgain()
    {
        player.Do("key Escape\nwait 1");
        Guides.ClearGuide(QZ7GameGuideType.TurnHandCard);
        CardsPast.SetLevel(2);
        player.Enter();
        // The lesson on turning the hand card is due when no card on the table can be played, so
        // the table is played until that point.
        while (Player.Table.Level.CanPlayAny())
        {
            LevelSamples.TapNext();
            player.Do("wait 0.1");
        }
        player.Do("wait 2");
        Assert.True(Guides.CheckIsRunningGuideId(QZ7GameGuideType.TurnHandCard));
        // The menu takes the lesson away without ending it. If it counted as learned, it would not
        // return once the menu is closed.
        player.Do("tap menuBtn\nwait 1");
        Assert.False(Guides.CheckGuideIsRunning());
        player.Do("tap MenuTip/Root/BGGroup/CloseButton\nwait 1");
        Assert.True(Guides.CheckIsRunningGuideId(QZ7GameGuideType.TurnHandCard));
    }

    /// <summary>
    /// The save is replaced while a scene is playing. Without a kill she confirms what the game
    /// shows her, and with one she comes back to the title. In both cases the old scene must be
    /// over.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ASceneOfAReplacedSaveNeitherGoesOnNorBringsTheGiftOntoTheTitle(bool afterAKill)
    {
        CardsPast.SetLevel(14);
        player.Do("key Escape\nwait-for ClaimButton\nwait 1\nkey Escape\nwait 1");
        // The copy is taken before chapter 1 is cleared, so the chapter counts as triggered in it,
        // while the running game plays its scene. With the two steps swapped, both saves would
        // agree and the scene could rightly resume.
        var other = new Protocol.Profile { Json = StorageManager.Instance.ToJson(), Version = 1000 };
        Story.DEBUG_Clear(1);
        WorldCheckModel.Instance.RestartCheck();
        player.Do("wait 2");
        Assert.True(Story.CheckDialogueIsOpen());

        // From here the copy replaces the running save, although the scene on the screen belongs
        // to the old one.
        StorageManager.Instance.ResolveProfileConfict(other, useServer: true);
        player.Do("wait 1");
        if (afterAKill)
        {
            player.Kill("wait 0");
            // The steps are small so that the check falls on the title's first moments. 3000 steps
            // of 0.02 seconds give it a minute at most.
            for (var frame = 0; frame < 3000 && SceneFsm.mInstance.GetCurrSceneType() != SceneType.Login; frame++)
                player.Do("wait 0.02");
            Assert.Equal((true, false), (Story.IsChapterTriggered(1), Story.TryResumeDialogue()));
            return;
        }
        // More than one notice may have to be confirmed before the scene is gone. The limit of
        // three keeps a scene that goes on from looping forever, and the assertion then fails.
        for (var notice = 0; notice < 3 && Story.CheckDialogueIsOpen(); notice++)
            player.Do("tap YesButton\nwait 1");
        Assert.Equal((false, false), (Story.CheckDialogueIsOpen(), UIManager.Instance.IsWindowOpen(DailySignWindow.Path)));
    }

    /// <summary>
    /// Room 1 leads on to the next room, whose cleaning button must appear. Room 9 is the last one
    /// and leads to the window for the finished hotel.
    /// </summary>
    [Theory]
    [InlineData(1, "CleanButton/PlaceBg")]
    [InlineData(9, "UIHotelComplete")]
    public void KilledInTheLastSceneOfARoomSheSeesItsEndAndIsLedOn(int room, string next)
    {
        player.Do("key Escape\nwait 1");
        // The room is furnished up to near its end and paid for in a single write. The restart
        // then builds the home from that save.
        StorageManager.Instance.InOneWrite(() =>
        {
            RoomsPast.GoTo(room);
            RoomsPast.Furnish(RoomManager.Instance.GetRoom(room)!, 11);
            UserData.Instance.SetRes(ResourceId.Star, 100);
        });
        player.Restart();
        // The first tap on a place shows its price and the second one pays it. The design is
        // confirmed after that, which finishes the room.
        player.Do("tap PlaceBg_Rectangle\ntap PlaceBg_Rectangle\nwait-for SelectUI\nwait 1.3\ntap ConfirmSelectButton");
        player.Do(
            """
            wait-for SureBtn 40
            wait 1
            tap SureBtn
            wait-for SkipButton 30
            wait 2
            tap 667 300
            wait 1
            """
        );
        // Taken after the reward was accepted and while the last scene is playing. The same value
        // after the kill shows that the reward is neither lost nor paid twice.
        var owns = Player.Owns;

        player.Kill("wait 0");
        player.Do("wait-for SkipButton 30\ntap SkipButton\nwait 1");
        // Before the last room a further scene follows, which has to be skipped too. After room 9
        // there is none.
        if (room < 9)
            player.Do("wait-for SkipButton 30\ntap SkipButton");
        player.Do($"wait-for {next} 20");
        // Room 1 gives 2, while room 9 would give 10 and is held at 9, since there is nowhere
        // further to go.
        Assert.Equal((owns, Math.Min(room + 1, 9)), (Player.Owns, RoomManager.Instance.CurrentInRoom!.Id));
    }

    /// <summary>
    /// The scripts of the successive kills walk through the ending: reward, last scene, hotel
    /// window, home. What was settled at one step must be gone at the next, which is why the
    /// scripts also check what is no longer there.
    /// </summary>
    [Fact]
    public void KilledAtEveryStepOfTheLastRoomSheStillGetsEachOnce()
    {
        const int Ballroom = 9;
        player.Do("key Escape\nwait 1");
        StorageManager.Instance.InOneWrite(() =>
        {
            RoomsPast.GoTo(Ballroom);
            RoomsPast.Furnish(RoomManager.Instance.GetRoom(Ballroom)!, 11);
            UserData.Instance.SetRes(ResourceId.Star, 100);
        });
        player.Restart();
        player.Do("tap PlaceBg_Rectangle\ntap PlaceBg_Rectangle\nwait-for SelectUI\nwait 1.3\ntap ConfirmSelectButton");
        player.Do("wait-for Home_complete_UI 20\nwait 1");
        var coins = Player.Owns.Coins;

        player.Kill("wait-for SureBtn 40\nwait 1");
        // The button of the reward is on the screen but has not been tapped, so the coins must
        // have been paid before the reward is shown.
        var richer = Player.Owns.Coins;
        Assert.True(richer > coins);
        player.Kill("wait-for SkipButton 30\ngone SureBtn\nwait 2\ntap 667 300\nwait 1");
        player.Kill("wait-for SkipButton 30\ntap SkipButton\nwait-for UIHotelComplete 20\nwait 1");
        player.Kill("wait-for UIHotelComplete 30\ngone SkipButton\nwait 1\nkey Escape\nwait 1\nsee BtnNextGoToLevel");
        player.Kill("wait-for BtnNextGoToLevel 30\nwait 4\nsee BtnNextGoToLevel\ngone UIHotelComplete\ngone SkipButton");
        // The coins are still those of the first kill, so none of the later ones paid the reward
        // again.
        Assert.Equal((richer, Ballroom), (Player.Owns.Coins, RoomManager.Instance.CurrentInRoom!.Id));
    }

    /// <summary>
    /// The question is opened right after the checks have been restarted, so it lies on top when
    /// the lesson's turn comes. The lesson must hold back until it is answered.
    /// </summary>
    [Fact]
    public void TheLessonOnTasksWaitsUnderAQuestionAndThenRunsThrough()
    {
        player.Do("key Escape\nwait 1");
        CardsPast.SetLevel(14);
        Player.SkipTodaysGift();
        // The lesson consists of several steps, each with a state of its own, so all of them are
        // cleared.
        Array.ForEach(DailyTaskWindow.LessonSteps, Guides.ClearGuide);
        player.Do("wait 1.5");
        DailyTaskCtrl.Instance.Debug_FinishAllTask();
        WorldCheckModel.Instance.RestartCheck();
        CommonUtils.OpenCommonConfirmWindow(new NoticeUIData { DescString = "Well?" });
        player.Do("wait 2");
        Assert.False(Guides.CheckGuideIsRunning());

        player.Do("tap YesButton");
        // Each second she follows whatever lesson is running. If there is none and a reward lies
        // on top, Escape closes it, because the next step could not come up under it.
        for (var i = 0; i < 15; i++)
        {
            player.Do("wait 1");
            if (!Pupil.TryFollow() && UIManager.Instance.Stack is [.., CommonRewardWindow])
                player.Do("key Escape");
        }
        // The last step can only be over if the steps before it led there, so this one state
        // stands for the whole run.
        Assert.Equal(QZ7GuideState.Over, Guides.GetState(QZ7GameGuideType.GuideTaskEnd));
    }

    /// <summary>
    /// A scene, the lesson and the next window of the home all want to appear in one visit. The
    /// lesson must keep its turn until she has ended it.
    /// </summary>
    [Fact]
    public void NeitherHerOwnWindowNorTheNextGiftTakesTheTurnOfABranchMapsLesson()
    {
        var island = BranchInstance.Island;
        player.Do("key Escape\nwait 1");
        CardsPast.SetLevel(32);
        Player.SkipTodaysGift();
        TestSchedule.Start(island.Ctrl);
        Guides.ClearGuide(island.EnterGuide);
        Guides.BeginVisit();
        Player.LeaveOnlySteps("MapEctypeStartDialogueCheck");
        // Puts a check of its own in place of the usual one, so that there is surely a window
        // waiting to follow. It reports whether the window did open.
        Sockets.Instance.HomeChecks["CheckDailyTask"] = static () =>
            UIManager.Instance.OpenWindow(DailyTaskWindow.Path, UIWindowType.Normal) is not null;
        player.Do("wait 1");
        CommonUtils.OpenCommonConfirmWindow(new NoticeUIData { DescString = "Well?" });
        WorldCheckModel.Instance.RestartCheck();
        player.Do("wait 1\ntap YesButton\nwait-for SkipButton\ntap SkipButton\nwait 2");
        Assert.True(Guides.CheckIsRunningGuideId(island.EnterGuide));
        // Only after Escape has ended the lesson may the waiting window open.
        player.Do("key Escape\nwait-for DailyTaskPanel(Clone)");
    }

    [Fact]
    public void HintsCanBeHeldBackAndPutOnACard()
    {
        var map = CardPassMapUtils.Instance;
        player.Do("key Escape\nwait 1");
        player.Enter();
        map.CloseCardPassSoftGuide();
        player.Do("wait 7");
        // Seven idle seconds would otherwise bring a hint, as the same wait does further down once
        // hints are allowed again.
        Assert.Equal([], Arrows());
        map.PlayCardSoftGuideEffect(map.FindSolitaireCard()!, ShowSoftGuideArrow.Hide);
        Assert.Equal([false], Arrows());
        map.OpenCardPassSoftGuide();
        player.Do("wait 7");
        // Several cards may be hinted at once, so only the kind of hint is compared and not the
        // number.
        Assert.Equal([true], Arrows().Distinct());

        // Gives one value for each hint that is visible on a card: whether its arrow is shown. An
        // empty result therefore means no hint at all, and false a hint without its arrow.
        static IEnumerable<bool> Arrows() =>
            Player
                .Table.Node.GetBelow<CardNormal>()
                .SelectMany(static card => card.Node.Children)
                .Where(static child => child.Active && child.Name.StartsWith("Hint", StringComparison.Ordinal))
                .Select(static hint => hint.Find("Arrow")!.Active);
    }

    /// <summary>
    /// The row completes when a level ends. Giving up must release it without counting it as done,
    /// hence the state Lock.
    /// </summary>
    [Fact]
    public void ALevelThatIsGivenUpFreesTheRowThatWaitedForItsEnd()
    {
        player.Do("key Escape\nwait 1");
        CardsPast.SetLevel(14);
        Player.SkipTodaysGift();
        player.Enter();
        GameGuideCtrl.Instance.Init();
        GameGuideCtrl.Instance.StartGameGuide(
            new()
            {
                Id = 9,
                GuideType = (int)GameGuideTypeEnum.HavestBtn,
                ForceGuide = true,
                CompleteCondition = (int)GameGuideCompleteConditionEnum.CardPassEnd,
                CompleteParam = "20014",
            }
        );
        player.Do("wait 3");
        Assert.True(GameGuideCtrl.Instance.IsRunning);
        // The button lies in a closed tip. Its node and all parents are made active by hand, and
        // the click goes straight to the button.
        var leave = Player.Table.Node.Find("TipsUI/PassExitTip/Root/CloseButton")!;
        for (var node = leave; node is not null; node = node.Parent)
            node.Active = true;
        leave.Get<Engine.UI.Button>()!.Click();
        player.Do("wait 3");
        Assert.Equal(
            (false, GameGuideStateEnum.Lock),
            (GameGuideCtrl.Instance.IsRunning, GameGuideModel.Instance.GetStorageGuide(9))
        );
    }
}
