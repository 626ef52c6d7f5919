/*
 * Checks the rules of a hotel level on a floor without the game's windows. Game takes their place:
 * it supplies the terms of the level and records calls, events and reports. Tests shape Row, the
 * level's table entry, before Start and then let time pass with Wait, Until or Await. A failed
 * level either makes an offer, which pauses it until a chance is taken or given up, or is lost,
 * and the recorded calls show which and in what order.
 */
using Game.Config;
using Game.Config.Hotel;
using Game.Frame;
using Game.Hotel;
using static Game.Hotel.eFaildConditionType;
using static Game.Hotel.GuestServiceState;
using static Game.Tests.Hotel.Facilities;
using static Game.Tests.Hotel.Goods;
using static Protocol.BiEventQuillane.Types;

namespace Game.Tests.Hotel;

public class LevelRulesTests : FloorScene
{
    /// <summary>
    /// The one check-in brings 35 coins, so a goal of 35 is just reached and 36 is missed by one.
    /// </summary>
    [Theory]
    [InlineData(35, "Won")]
    [InlineData(36, "offer")]
    public void WhenTheTimeIsUpTheGoalDecides(int goal, string call)
    {
        Row.TimeOut = 10;
        Row.ObjectiveValue = goal;
        Start();
        CheckIn();
        Until(() => Game.Calls.Count > 0);
        Assert.Equal((call, 0), (Game.Calls.Single(), Level.LastTime));
    }

    [Fact]
    public void AGuestWhoLeavesTheDeskBringsOneOfferWhichHasToBeAnswered()
    {
        // The game has no rule 9.
        Row.FailType = [(int)MissOrder, (int)MissGuest, 9];
        Start();
        Until(() => Level.IsOffering);
        // Neither call may close the open offer or add another: one "offer" stays recorded and the
        // level stays paused.
        Level.End();
        Level.Resume();
        Assert.Equal([MissOrder, MissGuest], Level.FaildReason);
        Assert.Equal(("offer", true), (Game.Calls.Single(), Level.IsPause));
        // One for each failure and each further call, all by the first failure.
        Assert.Equal(["expired", "expired", "expired"], Level.BuyReviveReason);

        // Once the chance is given up, Resume completes the loss. The calls to End after it must
        // not record it again, and the result follows within three seconds.
        Level.GiveUpChance = true;
        Level.Resume();
        Level.End();
        Level.End();
        Wait(3);
        Assert.Equal(["offer", "Lost", "result"], Game.Calls);
        var info = new LevelInfo();
        Level.Describe(info);
        Assert.Equal(
            ("fail", "leave", "[]", 0u, 1u),
            (info.LevelResult, info.FailReason, info.RespawnSequence, info.LevelFailTypeThrow, info.LevelFailTypeLeave)
        );
    }

    [Fact]
    public void AfterALossNobodyIsHeardWhoStillComesToTheDesk()
    {
        Start();
        Until(() => Floor.AllGuestsInMap.Count > 0);
        // The level is lost before the guest gets to the desk. The guest still walks on and
        // arrives, but without a sound.
        Level.GiveUpChance = true;
        Level.End();
        Await(GuestServiceState.WaitCheckIn);
        Assert.Equal(0, Count(HappeningKind.Sound));
    }

    [Theory]
    [InlineData(3, "offer")]
    [InlineData(4, "Lost")]
    public void ASecondChanceIsOfferedOnlyWhileItsThreeGuestsCanBeEnough(int smiles, string call)
    {
        // The tables count the goals from 0.
        Row.ObjectiveType = (int)eConditionType.Satisfaction - 1;
        // Nobody has been served, so the smiles can come only from the three guests of a second
        // chance. A goal of 3 is still possible and is offered; 4 is not, and the level is lost at
        // once.
        Row.ObjectiveValue = smiles;
        Start();
        Until(() => Game.Calls.Count > 0);
        Assert.Equal(call, Game.Calls[0]);
    }

    [Fact]
    public void ABoughtChanceBringsThreeGuestsOfTheirOwnWhoOrderAndCanWin()
    {
        // One guest cannot earn 200, so the level runs out of guests with time left, and the offer
        // is for more of them.
        Guests(1, ordersEach: 1);
        Row.ObjectiveValue = 200;
        Start();
        Until(() => Level.IsOffering);
        var left = Level.LastTime;
        Level.TakeChance(LevelChanceType.GuestOver);
        // The chance adds 60 seconds to what was left. Distinct makes sure that the three guests
        // have an entry each and do not share one.
        Assert.Equal((left + 60, 3, 3), (Level.LastTime, Level.RemainGuestCount, Level.HotelTimelineInfos.Distinct().Count()));

        var bot = new HotelBot(Floor, BotSkill.Quick, 1);
        // The condition also moves the bot, so it plays along with each check until the level is
        // decided.
        Until(() =>
        {
            bot.Tick(0.02f);
            return !Level.IsInPlay;
        });
        var info = new LevelInfo();
        Level.Describe(info);
        Assert.Equal(("pass", """["main"]""", 1u), (info.LevelResult, info.RespawnSequence, info.Star));
        Assert.Contains("\"checkout\":3", info.Orders);
        Assert.Contains("\"service_", info.Orders);
    }

    [Fact]
    public void ChancesAfterAMissSootheTheGuestsAndFromTheThirdOnGiveSpeedUnreported()
    {
        // Enough guests for an order to be missed again after each chance.
        Guests(12);
        Row.FailType = [(int)MissOrder];
        Start();
        for (var chance = 1; chance <= 3; chance++)
        {
            Until(() => Level.IsOffering);
            Level.TakeChance(LevelChanceType.OrderSkipped);
            // Only guests whose patience is already running are checked, and each of them must be
            // back at the full amount.
            Assert.All(Floor.AllGuestsInMap.Where(static guest => guest.IsTimeStart), static guest =>
                Assert.Equal(Guest.MaxPatience, guest.CurPatience)
            );
            Assert.Equal((0, false, chance == 3), (Level.FaildReason.Count, Level.IsPause, Waiter.IsUseSpeedBooster));
        }
        // A booster of the player's own, to tell it from the gifts. It alone is counted in the
        // record, while the speed of the third chance leaves BoostFlyingShoes at 0. The game event
        // comes 3 + 1 = 4 times, once for each chance and once for this use.
        Level.OnItemUse(BoosterItems.Sweets, eBoosterType.ResetPatient);
        var info = new LevelInfo();
        Level.Describe(info);
        Assert.Equal((3u, 1u, 0u), (info.RespawnCount, info.BoostMusic, info.BoostFlyingShoes));
        Assert.Equal((4, 0), (Told(EventEnum.UseGameBoost), Told(EventEnum.UseBoost)));

        int Told(string name) => Game.Events.Count(each => each.type == name);
    }

    [Theory]
    [InlineData("introduction")]
    [InlineData("last guest")]
    [InlineData("cheering")]
    public void NothingOfALevelThatWasLeftReachesTheNext(string leftDuring)
    {
        Start();
        Action? late = null;
        if (leftDuring == "introduction")
        {
            // Keeps the first introduction's callback and answers none, so the level after it
            // stays in its introduction too. That is why IsStart is expected to be false in this
            // case: the old callback must not start the new level.
            Game.Introduction = shown => late ??= shown;
            Level.CleanLevel();
            Level.Start();
            Wait(0.2f);
        }
        else if (leftDuring == "cheering")
            Level.DebugComplete();
        else
            Until(() => Level.IsEnding);

        Level.CleanLevel();
        Game.Calls.Clear();
        Assert.True(Level.Start());
        // A level that has begun refuses a second Start.
        Assert.False(Level.Start());
        late?.Invoke();
        Wait(5);
        Assert.Empty(Game.Calls);
        Assert.Equal(late is null, Level.IsStart);
    }

    [Fact]
    public void ALevelWithoutARowDoesNotBegin()
    {
        // These terms name a level that has no row in the tables, so Start has to return false.
        Game.Terms = new LevelTerms(11000);
        Assert.False(Map.CreateFloor(Game, 1).LevelCollection.Start());
    }

    [Fact]
    public void APauseHoldsEverythingAndALessonsPauseLetsPeopleWalk()
    {
        Start();
        Wait(1);
        var guest = Floor.AllGuestsInMap.Single();
        var before = (guest.Position, Level.LastTime, Area(Drinks).Progress);
        Level.Pause();
        // A whole second is ticked during the pause and must move neither guest, clock nor drinks.
        Floor.Tick(1);
        Assert.Equal(before, (guest.Position, Level.LastTime, Area(Drinks).Progress));
        Assert.True(Area(Drinks).IsPause && Level.Generator.IsPause);

        Level.Resume();
        // Stops only the clocks: the guest walks to the desk and waits there, but after 60 seconds
        // has lost no patience, and the drinks have not gone on.
        Level.PauseTime();
        Wait(60);
        Assert.Equal(
            (WaitCheckIn, 0, before.LastTime, before.Progress),
            (guest.Status, guest.PatienceProgress, Level.LastTime, Area(Drinks).Progress)
        );
    }

    [Fact]
    public void ALessonsGuestsComeFirstWithoutTheClockAndTheSameAtEachTry()
    {
        var inRoom = new HotelTimelineConfig
        {
            Id = 7,
            LevelId = Row.LevelId,
            BornType = 2,
            GroupId = 1,
            RoomType = ShellRoom,
            PatiencePhase = 1,
            RoomStayTime = 3,
            RoomService = [Burger],
            RoomServiceInterval = [1],
        };
        Map.Tables.HotelTimelineConfigs.Add(inRoom);
        Game.Terms = Game.Terms with { PlaysLesson = true };
        // The second round must find the same guest with the same ID, so nothing of the first try
        // may be left over.
        for (var attempt = 0; attempt < 2; attempt++)
        {
            Start();
            Wait(20);
            Assert.Equal((InRoom, 7), (Room(2).SomeOne?.Status, Room(2).SomeOne?.ID));
            Floor.TriggerGuestCallService(7);
            Assert.Equal((1, Row.TimeOut), (Await(CallService).CurPatience, (int)Level.LastTime));
            // The first wait began in red, which takes no smile away.
            Assert.Equal((3, true), (Await(WaitCheckOut).CurPatience, Await(WaitCheckOut).CanShowSmile()));
            // The next guest at the desk is one of the level's own, and only now does the clock
            // begin to run.
            Await(WaitCheckIn);
            Assert.True(Level.LastTime < Row.TimeOut);
        }
    }

    /// <summary>
    /// The first case has an existing seat but an unknown kind, the second a known kind but a seat
    /// that does not exist. Either way the guest stays on the floor without an exception.
    /// </summary>
    [Theory]
    [InlineData(2, Sofa)]
    [InlineData(0, 999)]
    public void ASpecialGuestOfNoKnownKindOrWithoutASeatStaysAtTheEntrance(int kind, int seat)
    {
        Start();
        var guest = Floor.CreateGuest(
            1,
            new SpecialTimelineConfig
            {
                GroupId = 1,
                GuestType = kind,
                Destination = seat,
            }
        );
        Wait(20);
        Assert.Contains(guest, Floor.AllGuestsInMap);
        Assert.Equal(Floor.Layout.GetKeyPoint(eScenePointType.GuestEnter), guest.CurrentPoint);
    }

    [Fact]
    public void TheHelpForALoserSpreadsTheLaterGuestsAndLeavesTheTablesAlone()
    {
        Guests(6);
        Row.GuestGroupFirst = 2;
        Row.GuestTimeline = [1, 1, 1];
        Game.Terms = Game.Terms with
        {
            Difficulty = new DynamicDifficultyConfig
            {
                TimelineAdjust = 2,
                CheckInLimit = 3,
                PatienceAdjust = 1.5f,
            },
        };
        Start();
        // The first group of two keeps its intervals and the later guests are spread out.
        Assert.Equal([1, 1, 2, 4, 4, 4], Level.HotelTimelineInfos.Select(static guest => guest.SpawnInterval));
        // By the intervals all six would be in after 1 + 1 + 2 + 4 + 4 + 4 = 16 seconds. Only
        // three are there after 25, because of the check-in limit.
        Wait(25);
        Assert.Equal((3, 15), (Floor.AllGuestsInMap.Count, Floor.AllGuestsInMap[0].PatienceList[0]));
        // The row is shared table data, so the adjusted intervals must not be written back into
        // it.
        Assert.Equal([1, 1, 1], Row.GuestTimeline);
    }

    [Fact]
    public void WithNoRoomToBeHadASleeperLeavesEarlyForPlayersOfThatGroup()
    {
        Guests(2);
        Game.Terms = Game.Terms with { IsLevelOrderAccelerate = true };
        Start();
        // Leaves only the first room free. Once the sleeper has it there is none left, and he has
        // to go within a second.
        foreach (var room in Floor.GetAllRooms().Skip(1))
            room.SetStatus(eRoomStatus.Used);
        var sleeper = CheckIn();
        Await(InRoom);
        Assert.InRange(Until(() => sleeper.Status == LeaveRoom), 0, 1);
    }

    [Fact]
    public void LovePaysEachMarkOnceAndAtOnce()
    {
        Row.LoveProcessValue = [10, 10, 10];
        Row.LoveProcessReward = [3, 5, 7];
        Start();
        var guest = Await(GoToCheckIn);
        // The marks lie at 10, 20 and 30. 25 passes two of them at once and pays 3 + 5 = 8; 4 more
        // make 29, which is still short of the third.
        Level.AddLove(guest, 25);
        Level.AddLove(guest, 4);
        Assert.Equal((8, 2), (Level.Money, Count(HappeningKind.LoveAward)));
    }

    [Fact]
    public void LoveWithoutARewardForEachMarkOnlyFillsTheMeter()
    {
        Row.LoveProcessValue = [10, 10, 10];
        // One reward for three marks: even the first mark, which has one, pays nothing.
        Row.LoveProcessReward = [3];
        Start();
        Level.AddLove(25);
        Assert.Equal((25, 0), (Level.CurLoveValue, Level.Money));
    }

    [Theory]
    [InlineData(11, GameEventType.GameEventFtePass111)]
    [InlineData(12, null)]
    [InlineData(28, GameEventType.GameEventFtePass128)]
    public void SomeEarlyWinsAreTold(int number, GameEventType? told)
    {
        // The row and the terms need the same number, since the terms find their row by it.
        Row.LevelId = 11000 + number;
        Game.Terms = new LevelTerms(Row.LevelId);
        Start();
        Level.SendBIEventOnLevelPass();
        // The cast to a nullable type makes SingleOrDefault give null when nothing was reported,
        // not the enum's zero value.
        Assert.Equal(told, Game.Reports.Cast<GameEventType?>().SingleOrDefault());
    }
}
