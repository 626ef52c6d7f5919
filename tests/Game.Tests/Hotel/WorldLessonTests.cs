/*
 * Leads the hotel's world lessons from start to end in a running game and checks what happens when
 * they are interrupted, overlap or meet a level. Begin starts a lesson through WorldRehearsal,
 * Follow and FollowClumsily tap where the lesson points, and Until lets the game run until a
 * condition holds or eight seconds are over. The tests share the lesson manager's singleton, whose
 * mark, current step and finished state tell whether a lesson waits, runs or has been learned. The
 * constructor has to switch the lessons on before any of this works.
 */
using System.Numerics;
using Engine;
using Game.Cards.Map;
using Game.Config.Hotel;
using Game.Debug;
using Game.Events.Cooking;
using Game.Frame;
using Game.Guide;
using Game.Home;
using Game.Homecoming;
using Game.Hotel;
using Game.Rooms;
using Game.Tests.Home;
using Game.UI;
using static Game.Hotel.HotelWorldGuideStepEnum;
using Step = Game.Hotel.HotelWorldGuideStepEnum;

namespace Game.Tests.Hotel;

public sealed class WorldLessonTests : IDisposable
{
    private readonly Player player = new();
    private readonly LogWatch complaints;

    public WorldLessonTests()
    {
        // The room is furnished first and the game restarted on that state. The log is watched
        // last, so warnings from this setup do not count as complaints about a lesson.
        RoomsPast.Furnish(RoomManager.Instance.CurrentInRoom!, 1);
        player.Restart();
        Lessons.OpenGuide = true;
        complaints = new LogWatch(LogLevel.Warning);
    }

    private static HotelWorldGuideManager Lessons => HotelWorldGuideManager.Instance;

    public void Dispose()
    {
        player.Dispose();
        complaints.Dispose();
    }

    [Fact]
    public void EveryLessonIsLedToItsEndBySomebodyWhoTapsAmissAndTwice()
    {
        HashSet<int> said = [];
        // ToList takes a copy of the steps before the first lesson runs.
        foreach (var step in Lessons.Guides.Select(static guide => guide.GuideStep).ToList())
        {
            Begin(step);
            // Shown is null once a lesson is over, so the last step seen is kept here. It tells
            // whether the lesson came as far as the step that saves it, and names the step in a
            // failure.
            HotelWorldGuideData? last = null;
            var end = Time.Now + 30;
            while (Lessons.HasMark(step))
            {
                Assert.True(Time.Now < end, $"{step} waits in vain after step {last?.subStep}");
                if (Lessons.Shown is { } shown)
                {
                    last = shown;
                    FollowClumsily(shown, said);
                }
                Host.Step(0.1f);
            }
            Assert.True(last is { isSave: true }, $"{step} broke off at step {last?.subStep}");
            // These three lessons run to their end like the others but are not marked as finished.
            Assert.Equal(step is not (UseBooster602 or UseBooster603 or WorldUnlockGuide), Lessons.IsFinished(step));
            Host.Step(0.5f);
            Assert.True(WorldLessonWindow.I is null && !Lessons.HoldsHome, $"{step} has left something behind");
            GoHome();
        }
        // Three steps are left out, because home has no button for the upgrades, and the settings are open already.
        Assert.Equal(
            [303, 502, 1302],
            HotelConfigManager.Instance.HotelTutorialConfigs.Select(static row => row.Id).Except(said)
        );
        Assert.Empty(complaints.Take());
    }

    /// <summary>
    /// Two steps are followed, so the third is showing and the chain of checks at home is held.
    /// Each way of breaking off has to remove the window and the mark, leave the lesson unlearned,
    /// and let the chain end exactly once.
    /// </summary>
    [Theory]
    [InlineData("target")]
    [InlineData("windows")]
    [InlineData("switch")]
    public void AnInterruptedLessonIsNotLearnedAndHoldsNothing(string how)
    {
        var ends = 0;
        EventDispatcher.Instance.AddEventListener(EventEnum.OnCheckChainEnd, _ => ends++);
        Begin(DropFoodCondition);
        Follow(2);
        WorldCheckModel.Instance.RestartCheck();
        Assert.Equal((3, 0), (Lessons.SubStep, ends));
        switch (how)
        {
            case "target":
                UIManager.Instance.CloseAllOpenWindows();
                break;
            case "windows":
                WorldLessonWindow.I!.CloseWindowWithinUIMgr();
                break;
            default:
                DebugModel.CloseGuide();
                break;
        }
        Host.Step(4);
        Assert.Equal(
            (null, false, false),
            (WorldLessonWindow.I, Lessons.HasMark(DropFoodCondition), Lessons.IsFinished(DropFoodCondition))
        );
        // When all windows were closed, the one that the lesson pointed at went with them. In the
        // other two cases it is still open and has to be closed by its own button before the chain
        // can end.
        if (how != "target")
            player.Do("tap BGGroup/CloseButton\nwait 2");
        Assert.Equal(1, ends);

        ClientMgr.Instance.CurLevelId = 11011;
        UIMainGroupController.ClickOnGotoGame();
        Host.Step(1);
        // The lesson begins again at its first step, because nothing was saved. After the debug
        // switch no lesson is shown at all.
        Assert.Equal(how == "switch" ? null : 1, Lessons.Shown?.subStep);
    }

    /// <summary>
    /// Three lessons are asked for in a row. The second one runs and the first has lost its mark,
    /// while the third waits and then starts at its step 1. A fourth is refused even though
    /// finished lessons are ignored.
    /// </summary>
    [Fact]
    public void ALessonThatMeetsAnotherWaitsForItAndLosesNoStep()
    {
        Lessons.CheckGuide(Shop1, 11005);
        Lessons.CheckGuide(ItemFlyShoe, 11007);
        Lessons.CheckGuide(FirstIntoMap4, 14001);
        Host.Step(0.1f);
        Assert.False(Lessons.TryShowGuide(new() { canTouchAnywhere2FinishCurrentSubStep = true }, ignoreFinished: true));
        Assert.Equal((ItemFlyShoe, false), (Lessons.CurrentStep, Lessons.HasMark(Shop1)));
        Follow(1);
        Assert.Equal((FirstIntoMap4, 1), (Lessons.CurrentStep, Lessons.SubStep));
        Assert.True(QZ7GameGuideManager.Instance.HadOtherLesson());

        // One more step does not complete the third lesson, so after the restart it is neither
        // finished nor running, while the one before it has been saved.
        Follow(1);
        player.Restart();
        Assert.Equal(
            (true, false, false),
            (Lessons.IsFinished(ItemFlyShoe), Lessons.IsFinished(FirstIntoMap4), Lessons.IsRunning)
        );
    }

    [Fact]
    public void ALessonHasToBeFollowedAndWaitsForItsNextWindowAlsoThroughALevel()
    {
        Lessons.CheckGuide(ItemFlyShoe, 11007);
        Host.Step(1);
        // Escape must not get her out of the lesson. Only following it does.
        player.Do("key Escape\nwait 1");
        Assert.Equal(ItemFlyShoe, Lessons.CurrentStep);
        Follow(1);

        Lessons.CheckGuide(UseBooster602, 11024);
        Host.Step(0.1f);
        LevelStart.StartFree();
        Until(static () => SceneFsm.mInstance.GetCurrSceneType() == SceneType.CardPass, "no level begins");
        Host.Step(1);
        SceneFsm.mInstance.ChangeScene(SceneType.Home);
        Host.Step(2);
        // The level was started by another way than the lesson's own. The mark has outlasted it,
        // but the lesson stays still at home until the window that it needs is opened below.
        Assert.Equal((true, false), (Lessons.HasMark(UseBooster602), Lessons.IsRunning));
        UIMainGroupController.ClickOnGotoGame();
        Until(static () => Lessons.CurrentStep == UseBooster602, "the lesson does not go on");
    }

    /// <summary>
    /// In contrast to a lesson that needs a window, this one points at home itself, so coming back
    /// is enough to set it going again.
    /// </summary>
    [Fact]
    public void ALessonThatPointsAtHomeGoesOnAsSoonAsSheComesBack()
    {
        Begin(Booster601);
        Follow(2);
        LevelStart.StartFree();
        Until(static () => SceneFsm.mInstance.GetCurrSceneType() == SceneType.CardPass, "no level begins");
        Host.Step(2);
        Assert.Equal((true, false), (Lessons.HasMark(Booster601), Lessons.IsRunning));
        SceneFsm.mInstance.ChangeScene(SceneType.Home);
        Until(static () => Lessons.CurrentStep == Booster601, "the lesson does not go on");
    }

    [Fact]
    public void ALessonOnABoosterWaitsForTheBoxThatHasIt()
    {
        // The level would allow the lesson in both cases, so the contents of the box alone decide:
        // the hourglass starts nothing, and the flying shoes do.
        ClientMgr.Instance.CurLevelId = 11007;
        Open(BoosterItems.Hourglass);
        Assert.Equal((null, None), (WorldLessonWindow.I, Lessons.CurrentStep));
        player.Do("key Escape\nwait 3");
        Open(BoosterItems.FlyingShoes);
        Assert.Equal(Booster601, Lessons.CurrentStep);

        static void Open(int booster)
        {
            GiftBagOpenController.Show(new Dictionary<int, int> { [booster] = 1 }, ClaimRewardWindow.BlueType);
            Host.Step(3);
        }
    }

    [Fact]
    public void ALessonWhoseWindowNeverComesLetsHomeGoOn()
    {
        Begin(Upgrade1);
        Follow(2);
        // Without coins the next tap cannot bring the window that the lesson expects. After six
        // seconds the lesson has to have given up and released the checks at home.
        HotelCoinModel.Instance.SetCoin(0);
        Follow(1);
        Host.Step(6);
        Assert.Equal((null, false), (WorldLessonWindow.I, WorldCheckModel.IsHeld));
    }

    /// <summary>
    /// Gold has to be back at, or still at, its starting amount when the level begins, even when it
    /// was 0. For UseBooster602 the hourglasses grow by one a round, 1 and then 2, so the level has
    /// not used up the gift.
    /// </summary>
    [Theory]
    [InlineData(DropFoodCondition, 3, 0)]
    [InlineData(UseBooster602, 2, 5000)]
    public void EachTimeALessonEndsInALevelItCostsNothingAndTheBoosterIsAGift(Step step, int steps, int coins)
    {
        for (var round = 0; round < 2; round++)
        {
            UserData.Instance.SetRes(ResourceId.Gold, coins);
            Begin(step);
            Follow(steps);
            Until(static () => SceneFsm.mInstance.GetCurrSceneType() == SceneType.CardPass, "no level begins");
            Host.Step(1);
            Assert.Equal(
                (coins, step == UseBooster602 ? round + 1 : 0),
                (UserData.Instance.GetRes(ResourceId.Gold), HotelItemModel.Instance.ItemNumber(BoosterItems.Hourglass))
            );
            player.Restart();
        }
    }

    [Theory]
    [InlineData(11001, 300118, false, None)]
    [InlineData(11002, 300118, false, ChangeBGGoToGame)]
    [InlineData(11003, 300101, false, AfterDecoGuide)]
    [InlineData(11004, 300106, false, Upgrade1)]
    [InlineData(11002, 300118, true, ChangeBGGoToGame)]
    [InlineData(11004, 300106, true, Upgrade1)]
    public void ASceneInARoomLeadsToALessonOnlyForAHotelPlayer(int level, int place, bool hadOne, Step lesson)
    {
        // The dialogue is taken as over at once, so the scene goes straight on to whatever follows
        // it.
        RoomManager.Instance.TryShowDialogue = static (_, _, then) =>
        {
            then!();
            return true;
        };
        ClientMgr.Instance.CurLevelId = level;
        // An earlier guide that is already over must make no difference: the rows with true expect
        // the same lesson as their partners with false.
        if (hadOne)
            QZ7GameGuideManager.Instance.EndGuide(QZ7GameGuideType.HavrestBtn);
        EventDispatcher.Queue(EventEnum.ONNodeFirstPurchasedDialogue, 1, place);
        Host.Step(0.1f);
        Assert.Equal(lesson, Lessons.CurrentStep);

        // These lessons belong to the room, so none of them may start once she has left it.
        RoomManager.Instance.ExitRoom();
        Assert.False(
            Lessons.CanDoGuide(Upgrade1, 11004)
                || Lessons.CanDoGuide(AfterDecoGuide, 11003)
                || Lessons.CanDoGuide(AfterCleanRoomGoToGame, 11002)
        );
    }

    /// <summary>
    /// The check answers false, so the steps at home go on, and the flag that asked for the lesson
    /// is cleared all the same. Otherwise the request would come up again.
    /// </summary>
    [Fact]
    public void ALessonThatDoesNotExistCanBeAskedForAndKeepsNothingWaiting()
    {
        HotelMapModel.Instance.MarkPassAllNomalLevel = true;
        Assert.False(Sockets.Instance.HomeChecks["CheckMapFinishGuide"]());
        Host.Step(0.1f);
        Assert.False(HotelMapModel.Instance.MarkPassAllNomalLevel || Lessons.IsRunning || Lessons.HoldsHome);
    }

    [Fact]
    public void ACookingTourCooksADishAndIsForgottenWithTheNextContest()
    {
        var contest = CookingModel.Instance;
        Game.Events.Activity.TestSchedule.Start(contest);
        // Nine of each food, so that the dish in the lesson can be cooked.
        foreach (var food in contest.FoodDicDic.Keys)
            contest.AddFood(food, 9);
        GuideCommands.LearnAll();
        Begin(WorldGuide_MarchCooking2022_2);
        Follow(2);
        Assert.Equal((true, true), (contest.Kitchen.Score > 0, Lessons.IsFinished(WorldGuide_MarchCooking2022_2)));

        // A new contest makes the cooking lesson available again, while the guide kept by the
        // other manager stays over.
        Game.Events.Activity.TestSchedule.Start(contest);
        Host.Step(0.1f);
        Assert.True(Lessons.CanDoGuide(WorldGuide_MarchCooking2022_2, 0));
        Assert.Equal(QZ7GuideState.Over, QZ7GameGuideManager.Instance.GetState(QZ7GameGuideType.CookingActivityCooking));
    }

    private static void Begin(Step step)
    {
        // A lesson may start a little later than it is asked for, so this waits until it is the
        // current one.
        WorldRehearsal.Begin(step);
        Until(() => Lessons.CurrentStep == step, $"{step} does not begin");
    }

    /// <summary>Taps amiss, then where the pelican points, and there once more.</summary>
    private static void FollowClumsily(HotelWorldGuideData shown, HashSet<int> said)
    {
        Lessons.CheckContinue();
        // Where a touch anywhere ends the step, a tap beside the target would already follow the
        // lesson, so it is left out there.
        if (!shown.canTouchAnywhere2FinishCurrentSubStep)
            Pupil.Tap(new Vector2(0, 370));
        // There may be nothing to tap yet. The caller's loop then tries again 0.1 seconds later.
        if (!Pupil.TryFollow())
            return;
        Assert.Equal(shown.tutorialId > 0, Pupil.Words is not null);
        said.Add(shown.tutorialId);
        Host.Step(0.1f);
        // The right tap has to lead on to another step or to the end of the lesson.
        Assert.NotSame(shown, Lessons.Shown);
        if (Lessons.Shown is not { } next)
            return;
        // The second tap comes right after the change of step. It must not count for the new step,
        // which would otherwise pass before anyone has read it.
        Pupil.Tap(WorldLessonWindow.I!.Node.Find("GuideArrow")!.CanvasPosition);
        Host.Step(0.1f);
        Assert.Same(next, Lessons.Shown);
    }

    private static void Follow(int steps)
    {
        for (var i = 0; i < steps; i++)
        {
            // TryFollow does the tapping itself and returns false as long as no step can be
            // tapped, so waiting for it also carries out the step.
            Until(Pupil.TryFollow, "no step waits for a tap");
            Host.Step(0.1f);
        }
    }

    /// <summary>
    /// The condition is tried before the first step, so one that already holds costs no game time.
    /// Conditions may act as well as look, and are called again until they return true.
    /// </summary>
    private static void Until(Func<bool> isSo, string otherwise)
    {
        var end = Time.Now + 8;
        while (!isSo())
        {
            Assert.True(Time.Now < end, otherwise);
            Host.Step(0.1f);
        }
    }

    private void GoHome()
    {
        if (
            QZ7GameGuideManager.IsOnlyHomeOpen
            && UIMainGroupController.Instance is { IsOut: false }
            && !CommonCutSceneCtrl.Instance.IsInCutScene()
        )
            return;
        player.Restart();
    }
}
