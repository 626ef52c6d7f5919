/*
 * Runs the lessons inside hotel levels, both the shipped ones with simulated taps and small ones
 * that the tests write themselves. Teach replaces the tables with a single group, Begin starts the
 * level and steps until its lesson can run, and the tests then follow the lesson through its
 * manager, the level and the player's items. The tables belong to a singleton and are read when a
 * level begins, so Teach has to come before Begin.
 */
using System.Numerics;
using Engine;
using Game.Config.Hotel;
using Game.Debug;
using Game.Frame;
using Game.Guide;
using Game.Hotel;
using Game.UI;
using Sdk.Storage;
using static Game.Hotel.HotelGGEventTypeEnum;
using static Game.Tests.Hotel.Facilities;
using static Game.Tests.Hotel.Goods;
using Act = Game.Hotel.HotelGGStepActionTypeEnum;

namespace Game.Tests.Hotel;

/// <summary>
/// The lessons inside hotel levels. The shipped ones are played with the mouse, and the tests' own lessons check the rules.
/// </summary>
public class LevelLessonTests : HotelScene
{
    /// <summary>
    /// xUnit builds a new instance for each test, so lessons are on again after a test that
    /// switched them off.
    /// </summary>
    public LevelLessonTests() => Lessons.OpenGuide = true;

    private static HotelGameGuideManager Lessons => HotelGameGuideManager.Instance;

    private static HotelLevelCollection Level => ClientMgr.Instance.LevelCollection!;

    [Fact]
    public void APupilWhoTapsAmissAndTwiceGetsThroughEveryLevelsLessonAndMissesNoOrder()
    {
        var missed = Listen(EventEnum.MISS_ORDER);
        // A fixed seed, so that a failing run taps the same places again.
        var dice = new Dice(1);
        var groups = HotelGGConfigManager.Instance.GuideGroups.FindAll(static group => group.TriggerType == (int)LevelStart);
        foreach (var group in groups)
        {
            Begin(group.Level);
            Assert.Equal(group.Id, Lessons.CurrentGuideId);
            while (Lessons.CurrentGuideId == group.Id)
            {
                var step = Lessons.GuideStepExecutor!;
                // The loop ends only when the lesson does, so this limit turns a stuck step into a
                // failure that names it.
                Assert.True(Time.Now - step.StartTimestamp < 25, $"step {step.StepInfo.StepId} waits in vain");
                // At the last step the lesson's guests must have had all their services, or they
                // would still be asking when the lesson is over.
                if (step.StepInfo == Lessons.CurrentGuideSteps[^1] && Level.IsUseTimelineConfig)
                    Assert.DoesNotContain(Level.CurrentNormalGuests, static guest => guest.IsRemainServices);
                // A bound hole gets its centre from its target plus the margin. A centre equal to
                // the bare margin means that no target was found.
                if (step.StepInfo.HoleBindType > 0)
                    Assert.NotEqual(GuidePiece.Pair(step.StepInfo.HoleMarginPos), step.Data.uiCenterPos);
                // First a tap at random, then the right one, and after a right one another at the
                // arrow. None of the extra taps may block the lesson or skip what it needs.
                Pupil.Tap(new Vector2(dice.Between(-600, 600), dice.Between(-350, 250)));
                if (Pupil.TryFollow())
                    Pupil.Tap(HotelLessonWindow.I!.Arrow.Node.CanvasPosition);
                Host.Step(0.1f);
            }
            Assert.True(Lessons.HasDoneGuide(group.Level));
            // The lesson has to hand everything back: the clock runs, the desk takes clicks, and
            // the boosters it gave are used up.
            Assert.Equal((false, true, 0), (Level.IsPauseTime, Level.SceneCtr.AllowClickDesk, missed.Count));
            Assert.Equal((0, 0), (Owned(BoosterItems.Sweets), Owned(BoosterItems.HelpingHand)));
        }
        Assert.Empty(Lines);
    }

    [Theory]
    [InlineData(LevelOutcome.Won, false)]
    [InlineData(LevelOutcome.Lost, true)]
    [InlineData(LevelOutcome.Quit, true)]
    public void OnlyAWonLevelKeepsItsLessonLearned(LevelOutcome outcome, bool again)
    {
        // The only step ends by itself, so the lesson counts as done before the level has been
        // decided.
        Teach(new HotelGGStep { FinishType = (int)Immediately });
        Begin(11001);
        Assert.True(Lessons.HasDoneGuide(11001));
        Level.GiveUpChance = true;
        if (outcome == LevelOutcome.Won)
            Level.DebugComplete();
        else if (outcome == LevelOutcome.Lost)
            Level.End();
        else
            Level.Quit();
        // The second start shows what was kept: the level uses the lesson's timeline again only if
        // the lesson was forgotten.
        Begin(11001);
        Assert.Equal(again, Level.IsUseTimelineConfig);
    }

    [Fact]
    public void TheMaskCoversThePauseButtonAndALessonThatIsLeftTakesItsGiftBack()
    {
        BeginWithGift();
        // The step waits for a touch in its hole. This tap hits the mask instead, so the game is
        // not paused and the lesson neither ends nor loses its gift.
        Pupil.Tap(GuideBox.Of(ClientMgr.Instance.HotelGameUIController!.PauseBtn).Middle);
        Host.Step(0.3f);
        Assert.Equal((true, false, 1), (Lessons.IsRunning, Level.IsPause, Owned(BoosterItems.Sweets)));
        // Leaving the level ends the lesson early, and the one booster it gave goes from 1 back to
        // 0.
        Level.Quit();
        Host.Step(0.5f);
        Assert.Equal((false, null, 0), (Lessons.IsRunning, HotelLessonWindow.I, Owned(BoosterItems.Sweets)));
    }

    [Fact]
    public void ALessonThatAnotherSaveEndsTakesNothingFromThatSave()
    {
        BeginWithGift();
        // Five is the number in the save that replaces this one. Taking the gift back after the
        // change would leave 4.
        HotelItemModel.Instance.SetItemNumber(BoosterItems.Sweets, 5);
        var other = new Protocol.Profile { Json = StorageManager.Instance.ToJson(), Version = 9 };
        StorageManager.Instance.ResolveProfileConfict(other, useServer: true);
        Host.Step(0.3f);
        Assert.Equal((false, 5), (Lessons.IsRunning, Owned(BoosterItems.Sweets)));
    }

    [Fact]
    public void AnEventOfAPauseStartsItsLessonAfterwardsAndStepsEndByTheirOwnIdsOnly()
    {
        // The steps are given in the wrong order on purpose: they have to run by StepId, first the
        // wait of half a second and then the touch.
        Teach(
            new HotelGGStep
            {
                StepId = 2,
                FinishType = (int)TouchArea,
                FinishParm1 = "3,5",
                FreeClick = true,
            },
            new HotelGGStep
            {
                StepId = 1,
                FinishType = (int)WaitForSecondsEnd,
                ActionType1 = (int)Act.WaitForSeconds,
                ActionParm1 = "0.5",
            }
        );
        var group = HotelGGConfigManager.Instance.GuideGroups[0];
        group.TriggerType = (int)GoldOrder;
        // Area 4 takes no taps while the lesson runs and takes them again afterwards.
        group.BlackAreaList = [4];
        Begin(11001);
        Level.Pause();
        // Raised during the pause, the event must be kept and start its lesson only after Resume.
        Level.SceneCtr.Guide(GoldOrder);
        Host.Step(0.3f);
        Assert.False(Lessons.IsRunning);
        Level.Resume();
        Host.Step(1);
        Assert.Equal((false, true), (Level.SceneCtr.Tap([4]), Level.SceneCtr.Tap([2])));
        // The tap on area 2 was accepted but is not among the ids 3 and 5, so the step has to be
        // still open. The tap on 3 then ends it.
        Host.Step(0.3f);
        Assert.Equal(2, Lessons.GuideStepExecutor!.StepInfo.StepId);
        Level.SceneCtr.Tap([3]);
        Host.Step(0.3f);
        Assert.Equal((true, false, true), (Lessons.GetGameGuideState(1), Level.IsInGuide, Level.SceneCtr.Tap([4])));
    }

    [Fact]
    public void ALevelGoesOnToItsOwnGuestsWhenItsLessonIsSwitchedOff()
    {
        Begin(11004);
        // Switches the lesson off in the middle. The bot then serves the guests, and the loop
        // allows 90 seconds for the lesson's timeline to give way to the level's own.
        DebugModel.CloseGameGuide();
        ClientMgr.Instance.MapBaseController!.Bot = new HotelBot(Level.SceneCtr, BotSkill.Quick, 1);
        for (var tenths = 0; Level.IsUseTimelineConfig && tenths < 900; tenths++)
            Host.Step(0.1f);
        Assert.Equal((false, true), (Level.IsUseTimelineConfig, Level.IsStart));
    }

    [Theory]
    [InlineData(11013, GoldOrder)]
    [InlineData(11016, LevelRushOrder)]
    public void TheFirstMarkedOrderOfALevelStopsTheClockAndIsPointedAt(int levelId, HotelGGEventTypeEnum mark)
    {
        Begin(levelId);
        ClientMgr.Instance.MapBaseController!.Bot = new HotelBot(Level.SceneCtr, BotSkill.Plain, 1);
        // Stops as well when the level ends or makes an offer, so that a lesson that does not come
        // fails the check below instead of looping on.
        while (Level is { IsStart: true, IsOffering: false } && !Lessons.IsRunning)
            Host.Step(0.1f);
        Assert.Equal((mark, true), (Lessons.TriggerEventData?.GuideEventType, Level.IsPauseTime));
        Assert.NotEqual(Vector2.Zero, Lessons.GuideStepExecutor!.Data.uiCenterPos);
    }

    [Fact]
    public void ALessonLetsItsStationsGiveOnlyTheirOwnGoods()
    {
        Assert.True(Lessons.CheckIfCanProvideFood(Drinks, Burger));
        Begin(11_001);
        // From here only the drinks station is bound to the list of goods. The kitchen is not in
        // the area list and may still give a burger.
        Lessons.CurrentGuideGroup!.AreaList = [Drinks];
        Lessons.CurrentGuideGroup.FoodList = [Lemonade];
        Assert.Equal(
            (true, false, true),
            (
                Lessons.CheckIfCanProvideFood(Drinks, Lemonade),
                Lessons.CheckIfCanProvideFood(Drinks, Burger),
                Lessons.CheckIfCanProvideFood(Kitchen, Burger)
            )
        );
        // The lists were changed in the shared tables themselves, so they are read again for the
        // tests that follow.
        HotelGGConfigManager.Instance.ReadData();
    }

    private static int Owned(int booster) => HotelItemModel.Instance.ItemNumber(booster);

    /// <summary>Leaves one lesson, which has these steps and begins with level 11001.</summary>
    private static void Teach(params HotelGGStep[] steps)
    {
        // The text leaves one group with Id 1 and no steps. The given steps get that Id as their
        // GroupId, which ties them to the group.
        var tables = HotelGGConfigManager.Instance;
        tables.InitConfig("""{"group": [{"Id": 1, "TriggerType": 1, "TriggerValue1": "11001"}], "step": []}""");
        Array.ForEach(steps, static step => step.GroupId = 1);
        tables.GuideSteps.AddRange(steps);
    }

    /// <summary>
    /// The step gives one booster and then waits for a touch in its hole, so the lesson stays open
    /// with the gift in the player's hands.
    /// </summary>
    private static void BeginWithGift()
    {
        Teach(
            new HotelGGStep
            {
                HasMask = true,
                FinishType = (int)TouchHole,
                ActionType1 = (int)Act.FreeItem,
                ActionParm1 = $"{BoosterItems.Sweets}",
            }
        );
        Begin(11001);
    }

    // The lesson begins some frames after its level.
    private static void Begin(int levelId)
    {
        StartLevel(levelId);
        Host.Step(0.3f);
    }
}
