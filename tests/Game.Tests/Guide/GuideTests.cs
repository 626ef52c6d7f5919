/*
 * Tests the lessons on their own, without playing up to them. A single node, the thing, stands in
 * the middle of the screen and serves as target for the lessons, which PointAllAtTheThing
 * arranges; a test then starts a lesson through the guide manager, steps the host's time and reads
 * the window, its pieces or the stored state. Besides that manager, the tests cover the rows
 * started by triggers in GameGuideCtrl and the portrait guides of GuideSubSystem. Time moves
 * solely when the host is stepped, so the lengths of the steps are part of what is checked.
 */
using System.Numerics;
using Engine;
using Game.Cards.Level;
using Game.Common;
using Game.Config.General;
using Game.Debug;
using Game.Frame;
using Game.Guide;
using Game.Story;
using Game.UI;
using Sdk.Storage;
using static Game.Guide.QZ7GameGuideType;

namespace Game.Tests.Guide;

public sealed class GuideTests : Scene, IMsgReceiver, IDisposable
{
    /// <summary>
    /// The common target of the lessons. Tests move, resize or deactivate it to see how a lesson
    /// responds.
    /// </summary>
    private readonly GameObject thing;

    public GuideTests()
        : base(withLessons: true)
    {
        // The host runs briefly before the thing is hung under the UI root.
        Host.Step(0.1f);
        thing = new("Thing", UIRoot.Instance.mRoot) { Size = new(120, 150) };
    }

    private static QZ7GameGuideManager Guides => QZ7GameGuideManager.Instance;

    private static GameGuideModel Model => GameGuideModel.Instance;

    /// <summary>
    /// The screen size is static and two tests change it, so it is put back after each test.
    /// </summary>
    public void Dispose() => Screen.Resize(1334, 750);

    [Fact]
    public void EveryLessonHasARowAndWordsAndEndsAtItsFinger()
    {
        PointAllAtTheThing();
        foreach (var guide in Enum.GetValues<QZ7GameGuideType>())
        {
            var row = Guides.GetGuideConfig(guide)!;
            // Rows with a Condition1 of zero or more and lessons that end by playing cannot be
            // finished by a tap here, so they are passed over.
            if (row.Condition1 >= 0 || GuideSteps.Of(row).EndsByPlaying)
                continue;
            // Declared inside the loop, so each lesson's handler counts for itself and must end at
            // exactly 1.
            var told = 0;
            GloabelMessageManager.RegistMsg(this, row.Id, _ => told++);
            Assert.True(Guides.DoGuide(guide), $"{guide}");
            Host.Step(GuideSteps.Of(row).WaitsForNotice ? 5.2f : 0.8f);
            // Text keys begin with UI_, so an untranslated text fails. Missing words are replaced
            // by the same prefix and fail too.
            Assert.DoesNotContain("UI_", Pupil.Words ?? "UI_", StringComparison.Ordinal);
            Assert.True(Pupil.TryFollow(), $"{guide}");
            Host.Step(0.05f);
            Assert.Equal((guide, QZ7GuideState.Over, 1), (guide, Guides.GetState(guide), told));
            UIManager.Instance.ClearAllWindows();
        }
        Assert.Empty(Lines);
    }

    /// <summary>Where she goes on with a lesson, the stock may lie.</summary>
    [Fact]
    public void WhoeverGoesOnTappingALessonTurnsNoCard()
    {
        LevelSamples.Open("20002");
        Host.Step(8);
        Assert.NotNull(Pupil.Words);
        // Nine taps 0.2 seconds apart outlast a single step of the lesson. An undo count of 0
        // proves that none of them reached the stock.
        for (var taps = 0; taps < 9; taps++)
        {
            Pupil.Tap(new(-160, -275));
            Host.Step(0.2f);
        }
        Assert.Equal(0, Home.Player.Table.Level.UndoCount);
    }

    [Fact]
    public void AStepThatWaitsForTheLastOneToLeaveCountsAsRunningInEveryFrame()
    {
        PointAllAtTheThing();
        Guides.DoGuide(SlotActivityRankListOnEnd);
        Host.Step(0.8f);
        Guides.EndGuide(SlotActivityRankListOnEnd);
        // Started in the same frame as the last one ends, so the new lesson has to wait for the
        // old window to leave.
        Guides.DoGuide(SlotActivityNoRankReward);

        for (var frame = 0; frame < 60; frame++)
        {
            // The check comes before the frame is run, so the moment right after DoGuide is
            // covered as well.
            Assert.True(Guides.CheckIsRunningGuideId(SlotActivityNoRankReward), $"frame {frame}");
            Host.Frame(1 / 60f);
        }
    }

    [Fact]
    public void WhateverComesBetweenTwoLessonsEachIsLearnedOnceOrNotAtAll()
    {
        PointAllAtTheThing();
        const QZ7GameGuideType First = CookingActivityShowMenu;
        const QZ7GameGuideType Next = CookingActivityCooking;
        // Each case names a disturbance, the action that causes it and the lessons that should be
        // learned in the end. First leads on to Next by itself, so Next is missing wherever the
        // disturbance takes away the lesson, its target or its screen.
        var question = new NoticeUIData { DescString = "Well?" };
        (string Name, Action Comes, QZ7GameGuideType[] Learned)[] cases =
        [
            ("nothing", static () => { }, [First, Next]),
            ("a second tap", static () => Pupil.Tap(Vector2.Zero), [First, Next]),
            ("Escape", static () => UIManager.Instance.OnBackKey(), [First, Next]),
            ("the same lesson", static () => Guides.DoGuide(Next), [First, Next]),
            ("another lesson", static () => Guides.DoGuide(UseCardIce), [First, UseCardIce]),
            ("the target's end", () => thing.Active = false, [First]),
            ("the lessons' end", Guides.CloseGameGuideWindow, [First]),
            ("another window", () => CommonUtils.OpenCommonConfirmWindow(question, UIWindowType.Normal), [First]),
            ("another screen", UIManager.Instance.ClearAllWindows, [First]),
        ];
        var learned = new List<QZ7GameGuideType>();
        foreach (var guide in (QZ7GameGuideType[])[First, Next, UseCardIce])
            GloabelMessageManager.RegistMsg(this, (int)guide, _ => learned.Add(guide));
        foreach (var (name, comes, expected) in cases)
        foreach (var frames in (int[])[1, 12, 25])
        {
            // The lessons learned in the last round are cleared before the list is, since the list
            // says which ones they are. The visit starts anew and the thing is woken in case the
            // last disturbance put it to sleep.
            learned.ForEach(Guides.ClearGuide);
            learned.Clear();
            Guides.BeginVisit();
            thing.Active = true;
            Guides.DoGuide(First);
            Host.Step(0.8f);
            // Finishes First. The disturbance then comes 1, 12 or 25 frames later, which is about
            // 0.02, 0.2 or 0.4 seconds into the change to Next.
            Pupil.TryFollow();
            for (var i = 0; i < frames; i++)
                Host.Frame(1 / 60f);
            comes();
            Host.Step(1.5f);
            // Follows whatever lesson is showing now; there may be none, so the result is not
            // checked.
            Pupil.TryFollow();
            Host.Step(1);
            var result = (name, frames, string.Join(", ", learned), Guides.IsRunning, GameGuideWindow.I);
            // Name and frame count stand on both sides so that a failure tells which of the 27
            // rounds it was.
            Assert.Equal((name, frames, string.Join(", ", expected), false, null), result);
            UIManager.Instance.ClearAllWindows();
        }
    }

    [Theory]
    [InlineData(1024, 768)]
    [InlineData(2560, 1080)]
    public void HoleAndFingerFollowTheTargetAndTheWordsNeverCoverIt(int width, int height)
    {
        PointAllAtTheThing();
        Guides.DoGuide(UseCardIce);
        Screen.Resize(width, height);
        // The canvas has its origin in the middle, so a box about zero with the canvas size is the
        // whole screen.
        var screen = GuideBox.About(Vector2.Zero, Screen.Canvas);
        for (var i = 0; i < 25; i++)
        {
            // Walks a grid of five by five places. The factors run from -2/4 to 2/4, so at i = 0
            // the target touches one corner of the screen and at i = 24 the opposite one.
            thing.Position = (Screen.Canvas - thing.Size) * new Vector2(i % 5 - 2, i / 5 - 2) / 4;
            Host.Step(0.5f);
            var hole = Piece<GameGuideMask>().Box;
            var finger = Piece<GameGuideArrow>();
            var words = Piece<GameGuideNpcSay>().Box;
            Assert.True(thing.Contains(hole.Middle) && thing.Contains(finger.Node.CanvasPosition));
            // An overlap of 0 means that the words hide neither the hole nor the finger.
            Assert.Equal((0, 0), (words.Overlap(hole), words.Overlap(finger.Box)));
            // Joining a box to the screen leaves the screen as it is just when the box lies inside
            // it.
            Assert.Equal((screen, screen), (screen.With(words), screen.With(finger.Box)));
        }
    }

    [Fact]
    public void AShiftedRingKeepsItsDistanceAndTheEdgeIsNoWiderThanTheHole()
    {
        PointAllAtTheThing();
        Guides.DoGuide(UseCardIce);
        Host.Step(2);
        var mask = Piece<GameGuideMask>();
        var ring = mask.Node.Find("Circle")!;
        var before = ring.CanvasPosition;
        mask.OffsetCircle(new(30, 0));
        // Far wider than the hole, so the edge must be cut to the hole's radius, as the last line
        // checks.
        mask.SetGradient1(5000);
        thing.Position += new Vector2(0, 40);
        Host.Step(0.2f);
        // The ring moves by the sum of both shifts: 30 across from the offset and 40 up with the
        // target.
        Assert.InRange(Vector2.Distance(before + new Vector2(30, 40), ring.CanvasPosition), 0, 0.1f);
        Assert.Equal(mask.targetRadius1, mask.currentGradient1);
    }

    /// <summary>
    /// In these rows the edge is 0.3 of the radius for shape 1, as in 60 of 200, and 0.24 for shape
    /// 2, 48 of 200.
    /// </summary>
    [Theory]
    [InlineData(300, 100, 1, 200, 60)]
    [InlineData(300, 100, 2, 200, 48)]
    [InlineData(100, 50, 1, 80, 24)]
    public void AHoleClosesInGentlyWithAnEdgeThatOnlyNarrows(int width, int height, int shape, float radius, float edge)
    {
        PointAllAtTheThing();
        Guides.DoGuide(UseCardIce);
        Host.Step(2);
        var mask = Piece<GameGuideMask>();
        var presses = 0;
        thing.Size = new(width, height);
        mask.OnTouchMaskEvent = (_, _) => presses++;
        mask.ChangeTarget(thing, new GuideConfig { MaskShape = shape });
        // The hole takes its new size at once and starts half as large again, so a radius of 200
        // begins at 300.
        Assert.Equal((radius, 1.5f * radius, edge), (mask.targetRadius1, mask.currentRadius1, mask.currentGradient1));
        GameGuideWindow.I!.Enabled = false;
        Frames(6);
        // After 0.1 seconds the hole is at 1.37 times its radius and after 0.2 at 1.2, that is 274
        // and 240 for a radius of 200.
        Assert.Equal(1.37f, mask.currentRadius1 / radius, 0.02f);
        Frames(6);
        Assert.Equal(1.2f, mask.currentRadius1 / radius, 0.02f);
        Assert.Equal(edge, mask.currentGradient1);

        // Two taps in one frame and a third a frame later count as one press; the fourth, another
        // frame on, counts again.
        Pupil.Tap(Vector2.Zero);
        Pupil.Tap(Vector2.Zero);
        Frames(1);
        Pupil.Tap(Vector2.Zero);
        Frames(1);
        Assert.Equal(1, presses);
        Pupil.Tap(Vector2.Zero);
        Frames(1);
        Assert.Equal(2, presses);

        static void Frames(int count)
        {
            for (; count > 0; count--)
                Host.Frame(1 / 60f);
        }
    }

    [Fact]
    public void ALessonThatNoFeatureBringsIsSilentAndOneWithoutItsTargetGivesWay()
    {
        // No target has been offered yet, so the lesson is refused. The order matters, as the next
        // line offers one for all.
        Assert.False(Guides.DoGuide(ShowCardExtra));
        PointAllAtTheThing();
        Action[] troubles =
        [
            () => thing.Active = false,
            UIManager.Instance.ClearAllWindows,
            static () => EventDispatcher.Queue(EventEnum.CardPass_GMSettleCardPass),
        ];
        foreach (var trouble in troubles)
        {
            // The last trouble may have put the thing to sleep, and a new visit is begun so that
            // the same lesson can start again.
            thing.Active = true;
            Guides.BeginVisit();
            Assert.True(Guides.DoGuide(SlotActivitySpin));
            Host.Step(0.2f);
            trouble();
            Host.Step(1);
            // A lesson that gave way is locked rather than over, and its window is gone.
            Assert.Equal(
                (false, null, QZ7GuideState.Lock),
                (Guides.IsRunning, GameGuideWindow.I, Guides.GetState(SlotActivitySpin))
            );
        }
    }

    [Fact]
    public void ATargetThatFailsOrIsUnknownLetsTheScreenGo()
    {
        var row = Guides.GetGuideConfig(SeasonMapShowReward)!;
        row.GuideParam = 7;
        // DoGuide still accepts a lesson whose target cannot be found; the window closes by itself
        // within 1.5 seconds and leaves nothing in Lines.
        Assert.True(Guides.DoGuide(SeasonMapShowReward));
        Host.Step(1.5f);
        Assert.Null(GameGuideWindow.I);
        Assert.Empty(Lines);

        Sockets.Instance.Lessons(
            new LessonTarget(GameGuideTypeEnum.SlotActivitySpin, static GameObject? () => throw new InvalidOperationException())
        );
        Assert.True(Guides.DoGuide(SlotActivitySpin));
        Host.Step(1.5f);
        Assert.Null(GameGuideWindow.I);
        // A target that throws is noted in Lines once, and the exception does not get out of the
        // step.
        Assert.Single(Lines);
    }

    [Fact]
    public void AnExplanationTakesNoTapBeforeItsPromptAndLeavesNoPromptToTheNextStep()
    {
        PointAllAtTheThing();
        Guides.DoGuide(ShowCollectNormalCard);
        Host.Step(0.2f);
        // Too early: 0.2 seconds in, neither a tap nor Escape may end the explanation. The same
        // tap works about 0.85 seconds in, and it need not hit the target.
        Tap(new(500, 300));
        UIManager.Instance.OnBackKey();
        Assert.True(Guides.CheckIsRunningGuideId(ShowCollectNormalCard));
        Host.Step(0.6f);
        Tap(new(500, 300));
        Host.Step(1);
        Assert.True(Guides.CheckIsRunningGuideId(UseCollectNormalCard));

        Guides.DoGuide(ShowCardBomb);
        Host.Step(0.2f);
        // Replaces an explanation before it is done, so that a prompt left over from it would show
        // in the new lesson.
        Guides.DoGuide(UseCardIce);
        Host.Step(1);
        Assert.False(Piece<GameGuideTapContinue>().Node.Active);
    }

    [Fact]
    public void TheJackpotsLessonDoesNotWaitForTheOneThatDisappears()
    {
        PointAllAtTheThing();
        Guides.DoGuide(ShowCardBomb);
        Host.Step(0.2f);
        Guides.CloseGameGuideWindow();
        Guides.DoGuide(JackPotCardShow);
        // A tenth of a second is enough for the new lesson to have its target, although the last
        // window was closed just before.
        Host.Step(0.1f);
        Assert.Same(thing, GameGuideWindow.I?.Target);
        Host.Step(1);
        Assert.True(Guides.CheckIsRunningGuideId(JackPotCardShow));
    }

    [Fact]
    public void RowsByTriggerRunOnlyWhenStartedAndFollowEachOther()
    {
        // Before Init the controller does not listen, so the trigger opens nothing.
        Trigger(GameGuideConditionTypeEnum.FristEnterMap, 10001);
        Assert.Empty(UIManager.Instance.Stack);
        GameGuideCtrl.Instance.Init();
        // A row stored as Running is taken up again by the check below, as after a restart.
        Model.SetStorageGuide(1, GameGuideStateEnum.Running);
        GameGuideCtrl.Instance.CheckTiggerRunningGuide();
        Host.Step(1);
        Assert.IsType<NewPlayerMail>(Assert.Single(UIManager.Instance.Stack)).OnBackKey();
        Host.Step(1);
        Assert.Equal(
            (GameGuideStateEnum.Complete, GameGuideStateEnum.Running),
            (Model.GetStorageGuide(1), Model.GetStorageGuide(2))
        );

        GameGuideCtrl.Instance.CloseGameGuideWindow();
        // This row has no target to show, so it does not run and stays locked.
        GameGuideCtrl.Instance.StartGameGuide(new GuideConfig { Id = 9, GuideType = (int)GameGuideTypeEnum.NoticeNewNode });
        Assert.Equal((false, GameGuideStateEnum.Lock), (GameGuideCtrl.Instance.IsRunning, Model.GetStorageGuide(9)));
    }

    [Theory]
    [InlineData(true, CardPassExitType.Success, GameGuideStateEnum.Complete)]
    [InlineData(true, CardPassExitType.Fail, GameGuideStateEnum.Lock)]
    [InlineData(false, CardPassExitType.Fail, GameGuideStateEnum.Lock)]
    public void LeavingItsLevelSettlesARow(bool isForced, CardPassExitType exit, GameGuideStateEnum state)
    {
        GameGuideCtrl.Instance.Init();
        GameGuideCtrl.Instance.StartGameGuide(
            new GuideConfig
            {
                Id = 9,
                GuideType = (int)GameGuideTypeEnum.HavestBtn,
                ForceGuide = isForced,
                CompleteCondition = (int)GameGuideCompleteConditionEnum.CardPassEnd,
                CompleteParam = "20001",
            }
        );
        // Leaving level 20002 must not touch a row whose CompleteParam is 20001.
        EventDispatcher.Tell(EventEnum.CardPass_ExitCardPassType, 20002, (int)exit);
        Assert.True(GameGuideCtrl.Instance.IsRunning);
        EventDispatcher.Tell(EventEnum.CardPass_ExitCardPassType, 20001, (int)exit);
        Assert.Equal((false, state), (GameGuideCtrl.Instance.IsRunning, Model.GetStorageGuide(9)));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void ARowThatIsWavedAwayOrLosesItsTargetBlocksNoTrigger(bool isWavedAway)
    {
        PointAllAtTheThing();
        GameGuideCtrl.Instance.Init();
        Trigger(GameGuideConditionTypeEnum.TurnFault, 0);
        Host.Step(0.5f);
        Assert.True(GameGuideCtrl.Instance.IsRunning);
        if (isWavedAway)
            UIManager.Instance.OnBackKey();
        else
            thing.Active = false;
        Host.Step(1.5f);
        Assert.False(GameGuideCtrl.Instance.IsRunning);
        // Rules out Running alone, since the two ways of ending need not leave the same state.
        Assert.NotEqual(GameGuideStateEnum.Running, Model.GetStorageGuide(4));
    }

    [Fact]
    public void ThePortraitsRowsFollowEachOtherAndWaitForTheirTargets()
    {
        var guide = GuideSubSystem.Instance;
        // The parameter does not match any row, so nothing starts.
        Assert.False(guide.Trigger(GuideTrigger.StoryEnd, "another"));
        Assert.True(guide.Trigger(GuideTrigger.StoryEnd));
        Host.Step(1);
        Tap(Vector2.Zero);
        Host.Step(2);
        // The second row is already current but hidden, because its target has not been
        // registered.
        Assert.Equal(("rooms", false), (guide.Current?.guideId, UIGuidePortraitController.Showing));
        guide.RegisterTarget(GuideTargetType.MapButton, thing);
        Host.Step(1);
        Assert.True(UIGuidePortraitController.Showing);
        Tap(Vector2.Zero);
        // The finished guide is not started a second time by the same trigger.
        Assert.Equal(
            (null, false, false),
            (guide.Current, UIGuidePortraitController.Showing, guide.Trigger(GuideTrigger.StoryEnd))
        );
    }

    [Fact]
    public void AnArrowOfThePortraitFollowsItsOwnTarget()
    {
        var guide = GuideSubSystem.Instance;
        guide.RegisterTarget(GuideTargetType.Bubble, new GameObject("Still", UIRoot.Instance.mRoot));
        guide.RegisterTarget(GuideTargetType.MapButton, thing, "Empty");
        // The two arrays are read side by side: of the two targets just the second has a hand, so
        // a single arrow is expected.
        guide.Trigger(
            new TableGuide
            {
                targetTypes = [1, 6],
                handsGuide = [0, 1],
                arrowPos = 2,
            }
        );
        Host.Step(1);
        // Moves the target after the arrow has appeared; an arrow bound to the other node would
        // stay behind.
        thing.Position = new Vector2(200, 0);
        Host.Step(0.1f);
        var window = UIManager.Instance.GetOpenedWindowByPath(UINameConst.UIGuidePortrait)!;
        var arrow = Assert.Single(window.Node.GetBelow<Arrow>()).Node.Children[0];
        Assert.Equal(thing.CanvasPosition.X, arrow.CanvasPosition.X, 1f);
    }

    [Fact]
    public void ALessonThatIsOnlyAnnouncedShowsNothing()
    {
        var row = Guides.GetGuideConfig(GuideTaskButton)!;
        var told = 0;
        GloabelMessageManager.RegistMsg(this, row.Id, _ => told++);
        // The message is sent once, yet no words appear.
        Guides.DoGuide2(GuideTaskButton, null);
        Host.Step(1);
        Assert.Equal((1, null), (told, Pupil.Words));
    }

    [Fact]
    public void ALookAtTheStatesNotesDownOnlyTheRowsThatItReads()
    {
        var rows = Model.GetTableGuideConfigList();
        var saved = StorageManager.Instance.GetStorage<StorageGame>().GameGuideData;
        Model.CheckGuideAllComplete();
        // The check stops at the first row that is not complete, and reading a row stores it, so
        // just that one key is saved.
        Assert.Equal((false, rows[0].Id, 1), (Model.GuideAllComplete, Assert.Single(saved).Key, saved[rows[0].Id]));
        rows.ForEach(static row => Model.SetStorageGuide(row.Id, GameGuideStateEnum.Complete));
        Model.CheckGuideAllComplete();
        Assert.True(Model.GuideAllComplete);
    }

    [Fact]
    public void LessonsThatRunAreLockedAgain()
    {
        var ids = Enum.GetValues<QZ7GameGuideType>()
            .Select(static guide => Guides.GetGuideConfig(guide)!)
            .Take(2)
            .Select(static row => row.Id)
            .ToList();
        // Set by hand in the store, without starting a lesson, so the reset is tested on the
        // stored states alone.
        ids.ForEach(static id => Model.SetStorageGuide(id, GameGuideStateEnum.Running));
        Model.ResetGuideRunningStateToLock();
        Assert.Equal([GameGuideStateEnum.Lock, GameGuideStateEnum.Lock], ids.Select(Model.GetStorageGuide));
    }

    /// <summary>
    /// The thing is looked up when a lesson asks for its target, not when the list is made.
    /// </summary>
    private void PointAllAtTheThing() =>
        Sockets.Instance.Lessons([.. Enum.GetValues<GameGuideTypeEnum>().Select(type => new LessonTarget(type, () => thing))]);

    /// <summary>
    /// Needs an open guide window that holds such a piece, and fails otherwise.
    /// </summary>
    private static T Piece<T>()
        where T : class => GameGuideWindow.I!.Node.GetBelow<T>()[0];

    private static void Trigger(GameGuideConditionTypeEnum condition, int param) =>
        EventDispatcher.Tell(new GameGuideTiggerEvent(condition, param));

    /// <summary>
    /// The short step lets the tap take effect before the test goes on; it adds 0.05 seconds to the
    /// times above.
    /// </summary>
    private static void Tap(Vector2 place)
    {
        Pupil.Tap(place);
        Host.Step(0.05f);
    }
}
