/*
 * Checks how taps become errands for the staff and how these are carried out: numbering, failure,
 * fetching and making goods, cleaning, throwing away and walking. Tap puts areas in the waiter's
 * work list, which is worked off in order while time runs; Do also waits for the work to finish.
 * Config rows and locks are changed before Start, because the level takes them over there. The
 * results are read from the waiter's hands and thoughts, and from the state of the areas.
 */
using System.Numerics;
using Engine;
using Game.Config;
using Game.Config.Hotel;
using Game.Hotel;
using static Game.Tests.Hotel.Facilities;
using static Game.Tests.Hotel.Goods;

namespace Game.Tests.Hotel;

public class StaffErrandTests : FloorScene
{
    // No guest comes while the staff are at work.
    public StaffErrandTests() => Row.GuestTimeline = [500];

    private WorkContainer Errands => Waiter.WorkContainer!;

    [Fact]
    public void NineTapsAreNumberedAndClearingKeepsTheOneUnderWay()
    {
        Start();
        // Cleaning is tapped as number 1, 3, 4, 6 and 8, and its text shows four numbers and then
        // dots. Bin and room 1 come after the ninth errand and get no number. The desk shows 1,
        // since it is not counted with the waiter's errands.
        Tap(Cleaning, Drinks, Cleaning, Cleaning, Drinks, Cleaning, Kitchen, Cleaning, Kitchen, Bin, CheckInDesk, 1);
        Assert.Equal(
            ["1+3+4+6...", "2+5", "7+9", "", "1", ""],
            new[] { Cleaning, Drinks, Kitchen, Bin, CheckInDesk, 1 }.Select(area => Area(area).StepText)
        );
        // A moment is enough to get the first errand under way. Clearing then drops the others, so
        // in the end there is one broom and an empty right hand.
        Wait(0.2f);
        Errands.CleanWork();
        Assert.Equal(("1", ""), (Area(Cleaning).StepText, Area(Drinks).StepText));
        Do();
        Assert.Equal((Broom, null, ""), (Waiter.LeftWorkGoods?.Id, Waiter.RightWorkGoods, Area(Cleaning).StepText));
    }

    [Fact]
    public void AnErrandThatFailsSaysWhyAndTakesOnlyItsRepeatsWithIt()
    {
        Start();
        Floor.AllRoomDirty();
        // Room 1 fails for want of a broom and takes the repeat right behind it along. Left are
        // room 2 and the last tap on room 1, now numbered 1 and 2.
        Tap(1, 1, 2, 1);
        Until(() => Waiter.Thought is not null);
        Assert.Equal((ThinkType.NeedGoods, Broom), (Waiter.Thought!.Type, Waiter.Thought.Item?.Id));
        Assert.Equal(("2", "1"), (Room(1).StepText, Room(2).StepText));
        PassOnNeeds();
        Assert.Contains(new Happening(HappeningKind.Hint, Where: Area(Cleaning)), Happened);

        // Two brooms fill both hands, so the third errand fails with Busy.
        Do(Cleaning, Cleaning, Cleaning);
        Assert.Equal(ThinkType.Busy, Waiter.Thought?.Type);
    }

    [Theory]
    [InlineData(false, 1f, 6)]
    [InlineData(true, 1f, 3)]
    [InlineData(false, 0.5f, 3)]
    public void TheBroomTheBoosterAndTheHelpSetTheTimeOfCleaning(bool boosted, float help, float seconds)
    {
        // The base time is 6 seconds; the booster halves it to 3, and so does a help factor of
        // 0.5. The other factors stay at 1 to leave their times unchanged.
        Map.Tables.GetUpgradeConfigByIDAndLevel(Broom, 0)!.TimeClean = 6;
        Game.Terms = Game.Terms with
        {
            Difficulty = new DynamicDifficultyConfig
            {
                TimeCleanAdjust = help,
                TimeCostAdjust = 1,
                TimelineAdjust = 1,
                PatienceAdjust = 1,
            },
        };
        Start(boosted ? [BoosterItems.Hourglass] : []);
        Floor.AllRoomDirty();
        // The second tap on room 1 has nothing left to clean and must disappear without blocking
        // the list.
        Tap(Cleaning, 1, 1);
        Until(() => Room(1).IsWorking);
        Assert.Equal(seconds, Until(Room(1).IsFree), tolerance: 0.05f);
        Assert.Equal((0, true), (Waiter.TakeGoodsCout(), Errands.IsIdle));
        Assert.Equal(
            [1, 0],
            Happened.Where(static each => each.Kind == HappeningKind.WorkNoise).Select(static each => each.Amount)
        );
    }

    [Fact]
    public void AWorkstationFillsItsSlotsByItselfAndTheBoosterDoesItNow()
    {
        var row = Map.Tables.GetUpgradeConfigByIDAndLevel(Drinks, 0)!;
        row.Slots = 3;
        row.TimeCost = 10;
        Start();
        Do(Drinks);
        Assert.Equal(ThinkType.InAutoProduction, Waiter.Thought?.Type);

        Floor.AllRoomDirty();
        Level.OnItemUse(BoosterItems.HelpingHand, eBoosterType.FinishNow);
        // This is far less than the 10 seconds one drink takes, so three full slots and clean
        // rooms can come only from the booster.
        Wait(0.05f);
        Assert.Equal((3, eCanWorkReason.Max, true), (Area(Drinks).Count, Area(Drinks).WorkFor(null), Room(4).IsFree()));
        Assert.Equal((eCanWorkReason.NoWork, eCanWorkReason.OK), (Room(4).WorkFor(null), Room(4).CanWork(null)));
        // Taking one drink leaves two, and the free slot is refilled at once without a further
        // tap.
        Do(Drinks);
        Assert.Equal((2, true, "onehand"), (Area(Drinks).Count, Area(Drinks).IsWorking, Waiter.CAnimationName));
    }

    [Fact]
    public void MaterialFromTheHandDecidesWhatIsMade()
    {
        // Needs and outputs are paired by index: lemonade gives a burger, a broom gives a towel.
        // With two brooms in hand, one becomes the towel and the other stays.
        var tool = Map.Tables.GetToolsAreaConfigById(Kitchen)!;
        tool.AutoWork = false;
        tool.ItemNeed = [Lemonade, Broom];
        tool.Output = [Burger, Towel];
        tool.RelateID = [Kitchen, Kitchen];
        Start();
        Do(Cleaning, Cleaning, Kitchen);
        Assert.Equal((Towel, Broom), (Waiter.LeftWorkGoods?.Id, Waiter.RightWorkGoods?.Id));
    }

    [Theory]
    [InlineData("no source")]
    [InlineData("no way")]
    public void AnErrandThatCannotBeDoneDoesNotStopTheNext(string why)
    {
        // Both cases make the kitchen errand impossible, by a place the waiter cannot reach or by
        // material without a source. The broom in the hand afterwards proves that the next errand
        // was still done.
        var tool = Map.Tables.GetToolsAreaConfigById(Kitchen)!;
        var area = Map.Tables.GetResponseAreaConfigById(Kitchen)!;
        if (why == "no way")
            area.PathNode = 999;
        else
        {
            tool.AutoWork = false;
            tool.ItemNeed = [Lemonade];
            area.ToolSource = 999;
        }
        Start();
        Do(Kitchen, Cleaning);
        Assert.Equal(Broom, Waiter.LeftWorkGoods?.Id);
    }

    [Fact]
    public void GoodsThatWereInTheMakingAreNotHandedOverInTheNextLevel()
    {
        Map.Tables.GetToolsAreaConfigById(Kitchen)!.AutoWork = false;
        Start();
        Tap(Kitchen);
        Until(() => Area(Kitchen).IsWorking);
        // The level is left while the kitchen is working for the waiter. If that work lived on,
        // its goods would turn up in his hand in the next level.
        Level.CleanLevel();
        Level.Start();
        Until(() => Level.IsStart);
        // Work without a worker: the product stays in the kitchen. During the pause the area is
        // busy but its worked time stays 0.
        Area(Kitchen).DoWork(null);
        Area(Kitchen).Pause();
        Host.Step(0.2f);
        Assert.Equal((false, 0), (Area(Kitchen).IsIdle(), Area(Kitchen).HasWorkedTime));
        Area(Kitchen).Resume();
        Until(() => Area(Kitchen).Count == 1);
        Assert.Equal(0, Waiter.TakeGoodsCout());
    }

    [Fact]
    public void TheBinAndThePlayerThrowAwayButAnEmptyHandOrALessonsHelpLosesNoLevel()
    {
        Row.FailType = [(int)eFaildConditionType.Drop];
        Start();
        // Throwing from an empty hand, using the bin with empty hands and calling ThrowItem
        // directly must not lose the level. Only the bin visit with a broom in hand, further down,
        // does.
        Level.OnThrow(HandType.LeftHand);
        Do(Bin, Cleaning);
        Assert.True(Waiter.ThrowItem(HandType.LeftHand));
        Do(Cleaning);
        Assert.Empty(Game.Calls);
        Tap(Bin);
        Until(() => Level.IsOffering);
        Assert.Equal((eFaildConditionType.Drop, 0), (Level.FaildReason.Single(), Waiter.TakeGoodsCout()));
    }

    [Fact]
    public void TurnedRoundOnTheWayTheWaiterKeepsToThePathsAndBoostedHeFliesStraight()
    {
        Start();
        Waiter.MoveTo(Room(4), null);
        // Long enough to be between two nodes, so the new target forces a turn in the middle of a
        // link.
        Wait(1.3f);
        var trail = new List<Vector2>();
        var arrived = false;
        Waiter.MoveTo(Area(Bin), () => arrived = true);
        Until(() =>
        {
            trail.Add(Waiter.Position);
            return arrived;
        });
        var links = Map
            .Layout.PointPath.Nodes.SelectMany(static node =>
                node.connects.Select(next => (From: node.Position, To: next.Position))
            )
            .ToList();
        // A place lies on a link if its distances to both ends add up to the link's length. On a
        // link of 5, 2 + 3 - 5 gives 0, while a place off it at 3 and 4 gives 2 and fails.
        Assert.All(trail, place =>
            Assert.Contains(links, link =>
                Vector2.Distance(link.From, place) + Vector2.Distance(place, link.To) - Vector2.Distance(link.From, link.To)
                < 0.1f
            )
        );

        Level.OnItemUse(BoosterItems.FlyingShoes, eBoosterType.MoveSpeedAddition);
        // The expected time is worked out before the move, while the waiter still stands at the
        // start: straight distance divided by one and a half times the initial speed.
        var straight =
            Vector2.Distance(Waiter.Position, Map.Layout.GetPointPosById(Room(1).PointNodeID)) / (Waiter.InitialSpeed * 1.5f);
        Waiter.MoveTo(Room(1), null);
        Assert.Equal("fly_run", Waiter.CAnimationName);
        Assert.Equal(straight, Until(() => !Waiter.IsMoveing), tolerance: 0.1f);
    }

    [Fact]
    public void ATapNeedsARunningLevelAnOpenFacilityAndTheLessonsLeave()
    {
        Game.Locked.Add(Kitchen);
        Start();
        Tap(Kitchen);
        // The level stays paused from here on, so the tap below that succeeds does so only because
        // it is forced. Drinks is on the black list, and the next area in the list is taken
        // instead.
        Level.Pause();
        Tap(Drinks);
        Assert.Empty(Errands.WorkList);

        Floor.IsAreaIdInBlackList = static area => area == Drinks;
        Assert.True(Floor.Tap([Drinks, Cleaning], force: true));
        Assert.Same(Area(Cleaning), Errands.WorkList.Single().Target);
    }

    [Fact]
    public void EachLevelFindsTheFacilitiesAsThePlayerOwnsThemByThen()
    {
        Game.Locked.Add(Kitchen);
        Start();
        Assert.Equal((false, 0), (Area(Kitchen).IsUnlock, Area(Kitchen).Output.Count));
        // Locks and upgrades are changed between cleaning and starting. The new level must read
        // them afresh and not keep the locked kitchen with its empty output.
        Level.CleanLevel();
        Game.Locked.Clear();
        Game.UpgradeLevel = 2;
        Level.Start();
        Assert.Equal(
            (true, 2, 2),
            (Area(Kitchen).IsUnlock, Area(Kitchen).Level, Area(Kitchen).Output.Single().upgradeCfg?.Level)
        );
    }
}
