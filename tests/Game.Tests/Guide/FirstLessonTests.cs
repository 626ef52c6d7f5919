/*
 * Plays the opening of the game through a scripted player and follows the lessons as they appear.
 * Most of the work is in GoOnUntil, which alternates between waiting a second and doing what the
 * lesson says until a condition holds. Each test uses it to reach a certain point, then disturbs
 * the lesson by a kill, a key, a stray tap or a lost level and checks where things go on.
 * Player.Do runs small scripts, one command a line, to wait, tap and look for nodes.
 */
using Engine;
using Game.Cards;
using Game.Cards.Level;
using Game.Cards.Map;
using Game.Cards.Rules;
using Game.Debug;
using Game.Frame;
using Game.Guide;
using Game.Rooms;
using Game.Rooms.Decorating;
using Game.Tasks;
using Game.Tests.Home;
using Game.UI;

namespace Game.Tests.Guide;

/// <summary>A new player who does only what the lessons on the screen say.</summary>
public sealed class FirstLessonTests : IDisposable
{
    private readonly Player player = new(withLessons: true);

    private static QZ7GameGuideManager Guides => QZ7GameGuideManager.Instance;

    /// <summary>
    /// False while no room is entered, so it can be polled from the very start.
    /// </summary>
    private static bool HasFirstPiece =>
        RoomManager.Instance.CurrentInRoom is { Data: var lobby } && lobby.IsNodeInstalled(lobby.RoomConfig.Start_Node);

    /// <summary>
    /// Null unless the card window is open, so conditions that use it must allow for null.
    /// </summary>
    private static CardLevel? Level => UIManager.Instance.GetOpenedWindowByPath<CardPassWindows>(CardPassCtrl.Window)?.Level;

    public void Dispose()
    {
        // One test changes the window size, and the screen is static, so the size is put back for
        // whatever runs next.
        Screen.Resize(1334, 750);
        player.Dispose();
    }

    [Fact]
    public void SheIsLedToHerFirstCardAndHerFirstPieceInTime()
    {
        // The pelican is asking for the player's name, so he is not in his place at home.
        player.Do("wait 0.5\nsee Root/GuideNpc\ngone Bellhop/Pelican");
        // A first move that can be undone shows that a card has been turned or played.
        GoOnUntil(static () => Level is { UndoCount: > 0 });
        Assert.InRange(Time.RealNow, 0, 40);
        GoOnUntil(static () => HasFirstPiece);
        // The time runs on from the start of the test, so the 240 seconds include the first 40.
        Assert.InRange(Time.RealNow, 0, 240);
        Assert.False(HavrestMgr.Instance.IsOpen);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void KilledAtEveryStepTheLessonGoesOn(bool afterTheTap)
    {
        var met = new HashSet<string>();
        while (true)
        {
            // Add returns true just for words not met before, so the loop stops once at each new
            // text and kills the game there. Words that come back after the restart are followed
            // without another kill.
            GoOnUntil(() => HasFirstPiece || Pupil.Words is { } words && met.Add(words));
            if (HasFirstPiece)
                break;
            // With the flag the game dies 0.1 seconds after the tap that answers the lesson,
            // without it while the lesson is still waiting.
            if (afterTheTap)
                Pupil.GoOn();
            player.Do("wait 0.1");
            player.Kill();
        }
        Assert.Equal(9, met.Count);
        Assert.Equal((2, 0), (Player.Owns.Level, Player.Owns.Stars));
    }

    [Fact]
    public void EscapeGivesHerHandsBackUntilSheComesHomeAgain()
    {
        GoOnUntil(static () => Pupil.Words is not null);
        player.Do("key Escape\nwait 3\ngone GuideNpc");
        Assert.False(Guides.IsRunning);
        player.Enter();
        Assert.True(player.Play());

        // She sweeps the room now. The harvest has to wait for another visit.
        player.Do("wait-for ContinueButton 30\nwait 1.5");
        CardsPast.SetLevel(3);
        player.Do("tap ContinueButton");
        GoOnUntil(static () => RoomManager.Instance.CurrentInRoom is { NeedClean: false });
        // For 14 seconds no lesson may speak. Taps go on just where another window is open or the
        // decorating needs the screen, so that home itself stays untouched.
        for (var i = 0; i < 20; i++)
        {
            player.Do("wait 0.7");
            Assert.Null(Pupil.Words);
            if (!QZ7GameGuideManager.IsOnlyHomeOpen || UIDecorationMainController.NeedsScreen)
                Pupil.GoOn();
        }
        player.Restart();
        GoOnUntil(static () => Guides.CheckIsRunningGuideId(QZ7GameGuideType.NoticeNewNode));
    }

    [Fact]
    public void AMissADoubleTapAndANewWindowSizeDoNoHarm()
    {
        GoOnUntil(static () => Pupil.Words is not null);
        player.Do("tap 1200 60");
        // Right after the stray tap the lesson cannot be followed yet; 0.7 seconds after the
        // resize it can.
        Assert.False(Pupil.TryFollow());
        Screen.Resize(1024, 768);
        player.Do("wait 0.7");
        Assert.True(Pupil.TryFollow());
        // The place is read after the resize and kept, so that the second tap lands where the
        // finger was even if the lesson has moved on.
        var finger = GameGuideWindow.I!.Node.Find("GuideArrow")!.CanvasPosition;
        player.Do("wait 0.15");
        Pupil.Tap(finger);
        player.Do("wait 2");
        Assert.True(Guides.CheckIsRunningGuideId(QZ7GameGuideType.BuyCleanNode));
        Assert.Equal(1, Player.Owns.Stars);
    }

    [Fact]
    public void AnAidIsLearnedWithAnEmptyPurseAndAHintShowsTheWayOn()
    {
        GoOnUntil(static () => HasFirstPiece);
        GoOnUntil(static () => QZ7GameGuideManager.IsOnlyHomeOpen && !UIDecorationMainController.NeedsScreen);
        player.Do(
            """
            wait-for BtnNextGoToLevel/guide
            tap BtnNextGoToLevel
            wait 0.5
            gone BtnNextGoToLevel/guide
            key Escape
            wait 0.5
            """
        );
        CardsPast.SetLevel(5);
        player.Enter();
        // With no gold the lesson must still reach its end, and the wild card must lie open on the
        // table.
        UserData.Instance.SetRes(ResourceId.Gold, 0);
        GoOnUntil(static () => Guides.GetState(QZ7GameGuideType.BuyCardWild) == QZ7GuideState.Over);
        Assert.Equal(CardType.WildCard, Level!.Open!.Type);
    }

    [Fact]
    public void ALevelThatIsLostUnderALessonLetsHerGo()
    {
        GoOnUntil(static () => HasFirstPiece);
        GoOnUntil(static () => Guides.CheckIsRunningGuideId(QZ7GameGuideType.TurnHandCard));
        // A tap would end the lesson, so the cards are turned without one.
        while (Level!.Stock.Count > 0)
            Player.Table.Turn();
        Assert.False(player.Play(well: false));
        player.Do("wait 1.5\ngone GuideNpc");
        GoOnUntil(static () => Level is null);
        // Lock instead of Over: a lesson cut short does not count as learned.
        Assert.Equal(QZ7GuideState.Lock, Guides.GetState(QZ7GameGuideType.TurnHandCard));
    }

    [Fact]
    public void TheFirstLevelExplainsAWrongTapAndSaysWhatItIsFor()
    {
        GoOnUntil(static () => Guides.CheckIsRunningGuideId(QZ7GameGuideType.Solitaire));
        Player.Table.Turn();
        player.Do("wait 2");
        Assert.False(Level!.CanPlayAny());
        // No card can be played now, so any card in reach is a wrong tap.
        LevelBot.Tap(Player.Table, Level.Cards.First(static card => Level.InReach(card) && !Level.CanPlay(card)));
        player.Do("wait 0.5\nsee GuideBubble");
        // The bubble is a mere hint and does not count as a running lesson.
        Assert.False(Guides.CheckGuideIsRunning());
        player.Do("wait 1\ngone GuideBubble");
        // The order matters: the words about the ace have to come before those about the goal.
        foreach (var words in (string[])["ace", "Clear the table"])
            GoOnUntil(() => Pupil.Words?.Contains(words) == true);
    }

    [Fact]
    public void TheLessonOfTheTasksGoesOnWhenTheRowHasTurned()
    {
        GoOnUntil(static () => HasFirstPiece);
        CardsPast.SetLevel(13);
        Player.SkipTodaysGift();
        Guides.SetState(QZ7GameGuideType.HavrestBtn, QZ7GuideState.Over);
        player.Restart();
        player.Do("wait 2");
        DailyTaskCtrl.Instance.Debug_FinishAllTask();
        player.Restart();
        // The pattern asks for the task window alone, with nothing above or below it.
        GoOnUntil(static () => UIManager.Instance.Stack is [DailyTaskWindow]);
        player.Do("wait 2");
        Assert.True(Pupil.TryFollow());
        player.Do("wait 1\ntap SureBtn\nwait 1.5");
        // The next lesson starts between 1.5 and 2.6 seconds after the tap; it is absent here and
        // present after the wait below.
        Assert.False(Guides.CheckGuideIsRunning());
        player.Do("wait 1.1");
        Assert.True(Guides.CheckIsRunningGuideId(QZ7GameGuideType.GuideTaskChain));
    }

    [Fact]
    public void SheMayTryAndTakeAnotherDesignThanTheFreeOne()
    {
        GoOnUntil(static () => Guides.CheckIsRunningGuideId(QZ7GameGuideType.ChoiceNodeOk) && GameGuideWindow.I!.TakesTouches);
        // Cell 1 is the second design. It is kept in a variable because it is asked about after
        // the choosing is over.
        var second = UIDecorationMainController.I!.SelectPanel.Cells[1];
        Pupil.Tap(GuideBox.Of(second.GameObject!).Middle);
        GoOnUntil(static () => HasFirstPiece);
        Assert.True(second.Item.IsPurchased);
    }

    // Does what the lesson says. It looks before and after each second's wait, because a lesson may begin or end meanwhile.
    private void GoOnUntil(Func<bool> isThere)
    {
        // The bound of 200 rounds, each at least a second of game time, turns a stuck lesson into
        // a failure that names the open windows. A condition is asked up to twice a round but
        // never again once it was true, so one with a side effect, such as the set of met words,
        // loses nothing.
        for (var seconds = 0; seconds < 200; seconds++)
        {
            if (isThere())
                return;
            player.Do("wait 1");
            if (isThere())
                return;
            Pupil.GoOn();
        }
        Assert.Fail(
            $"She is stuck before {string.Join(", ", UIManager.Instance.Stack.Select(static window => window.WindowName))}"
        );
    }
}
