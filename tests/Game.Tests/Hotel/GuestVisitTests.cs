/*
 * Follows guests through a hotel level, from the line at the desk to the room, the orders, the
 * payment and the way out. Tests change the row, the tables, the layout and the terms before
 * Start, which builds the floor; Level reads that floor, so its own counters can only be set
 * afterwards. CheckIn and CheckOut send the staff on their errands, while Await, Until and Wait
 * move the clock in ticks of 0.02 seconds. Tap runs no tick, so the taps of one call come at the
 * same moment.
 */
using System.Numerics;
using Game.Config;
using Game.Config.Hotel;
using Game.Frame;
using Game.Hotel;
using static Game.Hotel.GuestServiceState;
using static Game.Tests.Hotel.Facilities;
using static Game.Tests.Hotel.Goods;
using Lesson = Game.Hotel.HotelGGEventTypeEnum;

namespace Game.Tests.Hotel;

public class GuestVisitTests : FloorScene
{
    /// <summary>
    /// The guest wishes for a shell room. Room 3 is of another kind, which costs the bonus but not
    /// the like.
    /// </summary>
    [Theory]
    [InlineData(1)]
    [InlineData(3)]
    public void QuickServiceIsPraisedInAnyRoom(int room)
    {
        Start();
        CheckIn(room);
        Assert.Equal((1, 1), (Level.LikeCount, Count(HappeningKind.Liked)));
    }

    [Fact]
    public void AGuestChecksInOrdersPaysAndLeavesAndTheLessonsHearEachStep()
    {
        Guests(1, ordersEach: 1);
        Start();
        var guest = CheckIn();
        // The tap on the room pays at once: 30 for a check-in in green and 5 for the right kind of
        // room.
        Assert.Equal((CheckInPrice, 1, 1, 0), (Level.Money, Level.LikeCount, Level.MathRoomCount, Level.RemainGuestCount));

        Await(InRoom);
        Assert.True(Room(1).IsDoorClosed);
        Await(CallService);
        Assert.Equal((eRoomStatus.Help, Lemonade, true), (Room(1).Status, guest.Wish?.Item?.Id, guest.IsShown));
        Do(Drinks, 1);
        // The count of zero shows that the lemonade has left the waiter's hands.
        Assert.Equal((CheckInPrice + OrderPrice, Lemonade, 0), (Level.Money, guest.Food?.Id, Waiter.TakeGoodsCout()));

        CheckOut();
        Assert.Equal(CheckInPrice + OrderPrice + CheckOutPrice, Level.Money);
        // The likes are one each for the check-in, the order and the check-out. A guest who was
        // green throughout also counts as satisfied.
        Assert.Equal((3, 1, eRoomStatus.Dirty), (Level.LikeCount, Level.SatisfactionCount, Room(1).Status));
        Until(() => Game.Calls.Contains("result"));
        Assert.Equal(["Won", "result"], Game.Calls);
        Assert.Equal(
            [
                Lesson.LevelStart,
                Lesson.ArrivedCheckin,
                Lesson.Checkin,
                Lesson.ChooseRoom,
                Lesson.CallRoomService,
                Lesson.HadSome,
                Lesson.ArrivedCheckout,
                Lesson.Checkout,
            ],
            Game.Events.OfType<HotelGuideGameEvent>()
                .Select(static told => told.GuideEventType)
                .Where(static kind => kind is not (Lesson.WorkDone or Lesson.TouchArea or Lesson.WaiterArrival))
        );
        Assert.Empty(Lines);
    }

    /// <summary>
    /// Green lasts 10 seconds and yellow 8, so 11 seconds is yellow and 19 is red. The rows are 30
    /// + 5, then 30 without the bonus for the wished room, 20 + 5, 10 + 5 + 10 for a VIP, and (30 +
    /// 5 + 10) * 2 with the booster. Only the check-ins in green earn the like.
    /// </summary>
    [Theory]
    [InlineData(0, 1, false, false, 35, 1)]
    [InlineData(0, 3, false, false, 30, 1)]
    [InlineData(11, 1, false, false, 25, 0)]
    [InlineData(19, 1, true, false, 25, 0)]
    [InlineData(0, 1, true, true, 90, 1)]
    public void ThePriceFollowsPatienceRoomRankAndBooster(float waited, int room, bool vip, bool doubled, int price, int likes)
    {
        Game.Terms = Game.Terms with { IsEnableVipGuest = vip, VipShare = 1 };
        Start(doubled ? [BoosterItems.DoubleTips] : []);
        Await(WaitCheckIn);
        Wait(waited);
        CheckIn(room);
        Assert.Equal((price, likes), (Level.Money, Level.LikeCount));
    }

    // A list that is too short repeats its last phase.
    [Theory]
    [InlineData(new[] { 10f, 8, 6 }, 10 + 5 + 8 + 6)]
    [InlineData(new[] { 10f }, 10 + 5 + 10 + 10)]
    [InlineData(new float[0], 10 + 5 + 10 + 10)]
    public void OnlyGreenGetsTheDesksExtraTimeAndAShortListStillEnds(float[] phases, float seconds)
    {
        // The desk adds its 5 seconds to green alone, so the full list makes 10 + 5 + 8 + 6 = 29.
        // With the single phase of 10, yellow and red last 10 each as well, which makes 35. An
        // empty list gives the same 35.
        Group.Patience = [.. phases];
        Map.Tables.GetUpgradeConfigByIDAndLevel(CheckInDesk, 0)!.Patience = 5;
        Start();
        var guest = Await(WaitCheckIn);
        // Await has returned in the tick in which she began to wait, so Until measures her whole
        // patience. The tolerance leaves room for a few ticks.
        Assert.Equal(seconds, Until(() => guest.IsSulking), tolerance: 0.2f);
        Assert.Single(Game.Events, static told => told.type == EventEnum.MISS_GUEST);
        Await(Exiting);
        Assert.Equal("walk_angry", guest.CAnimationName);
    }

    /// <summary>
    /// The tables do not know group 77. The guest must still come and pay the usual price, and the
    /// log has to name the group.
    /// </summary>
    [Fact]
    public void AGuestOfAnUnknownGroupIsLoggedAndServed()
    {
        Row.GuestTypeGroup = [77];
        Start();
        CheckIn();
        Assert.Equal(CheckInPrice, Level.Money);
        Assert.Contains(Lines, static line => line.Contains("group 77"));
    }

    [Fact]
    public void WhoLeftGreenOnceDoesNotSmileUnlessTheBoosterForgaveIt()
    {
        foreach (var (soothed, smiles) in new[] { (false, 0), (true, 1) })
        {
            // Start makes a new floor, so the counters of the first pass do not carry over into
            // the second.
            Start();
            var guest = Await(WaitCheckIn);
            // Patience falls below its maximum when green ends. From here on quick service alone
            // does not win back the smile; the sweets do.
            Until(() => guest.CurPatience < Guest.MaxPatience);
            if (soothed)
                Level.OnItemUse(BoosterItems.Sweets, eBoosterType.ResetPatient);
            CheckIn();
            CheckOut();
            Assert.Equal(smiles, Level.SatisfactionCount);
        }
    }

    [Fact]
    public void WhatWasEarnedCountsThoughTheGuestIsStoppedAtOnce()
    {
        Game.Terms = Game.Terms with { LevelRushOrders = 9 };
        Start();
        // CheckIn returns right after the tap on the room, with no tick in between, so the tap
        // itself must have written the counters.
        CheckIn().Exit();
        Assert.Equal((1, 1, 1), (Level.LikeCount, Level.MathRoomCount, Level.FinishedLevelRushOrder));
    }

    [Fact]
    public void AGoldOrderWaitsAndAMissedEggIsLost()
    {
        Guests(1, ordersEach: 2);
        Start();
        Level.RemainGoldOrder = 9;
        var guest = Await(WaitCheckIn);
        // The three phases last 24 seconds together, so an ordinary guest would have left by now.
        Wait(40);
        Assert.Equal((WaitCheckIn, Guest.MaxPatience, guest), (guest.Status, guest.CurPatience, Level.GetGoldOrderGuest()));
        CheckIn();
        Assert.Equal((1, null), (Level.FinishedGoldOrder, Level.GetGoldOrderGuest()));

        // Golden orders wait, but here the first order has to run out unserved for its egg to be
        // missed.
        Level.RemainGoldOrder = 0;
        Level.RemainEasterEggOrder = 9;
        Until(() => guest.CalledServiceCount == 2);
        Do(Drinks, 1);
        // Both orders took an egg, so 9 falls to 7, but only the second was served and won one.
        Assert.Equal((7, 1), (Level.RemainEasterEggOrder, Level.EasterEggCount));
    }

    [Fact]
    public void TheLineHoldsFourMovesUpAndOnlyItsFirstShowsTheWish()
    {
        Guests(6);
        Start();
        // The guests come a second apart, so all six are due by now, but the line has places for
        // four.
        Wait(9);
        var line = Floor.Queues.GetAllGuestInQueue(MapPointQueueType.CheckInQueue);
        Assert.Equal(Floor.AllGuestsInMap, line);
        Assert.Equal([false, true, true, true], line.Select(static guest => guest.UseMiniTimer));
        var places = line.ConvertAll(static guest => guest.Position);
        Assert.Equal(4, places.Distinct().Count());

        CheckIn();
        Wait(1);
        // The list still holds the guests as they stood before the check-in, so line[1] is the one
        // who is now first. Of the 5 on the map, one has the room, three moved up and one is new.
        Assert.Equal(places[..3], line[1..].Select(static guest => guest.Position));
        Assert.Equal((false, true, 5), (line[1].UseMiniTimer, line[1].IsFacingRight, Floor.AllGuestsInMap.Count));
    }

    [Fact]
    public void AQuickGuestBehindASlowOneIsNotServedFirst()
    {
        Guests(2);
        Row.GuestTimeline = [0, 0.3f];
        Start();
        // The first guest is slowed only after he has his place in the line. The second, 0.3
        // seconds behind, can then catch up with him, but the order is already settled.
        Until(() => Floor.AllGuestsInMap.Count == 2 && Floor.AllGuestsInMap[0].InQueueTypeNow != MapPointQueueType.None);
        Floor.AllGuestsInMap[0].InitSpeed(40);
        Assert.Same(Floor.AllGuestsInMap[0], CheckIn());
    }

    /// <summary>
    /// A check-in under way is not yet tied to a room. The tap on room 1 replaces the one on room
    /// 2, and the guest has no room until the desk is done.
    /// </summary>
    [Fact]
    public void TheRoomTappedLastWhileTheDeskIsBusyIsBookedWhenTheCheckInIsDone()
    {
        Guests(1);
        Start();
        Until(() => Level.CheckInQueueCount == 1 && !Floor.AllGuestsInMap[0].IsMoveing);
        Tap(CheckInDesk, 2);
        Wait(0.2f);
        Tap(1);
        Assert.Null(Floor.AllGuestsInMap[0].Room);
        Until(() => Floor.AllGuestsInMap[0].Room == Room(1));
    }

    /// <summary>
    /// In the second row both check-ins are asked for first, and the rooms are dealt out in order.
    /// In the third, 1 replaces 3 because only one check-in has been asked for, and after the
    /// second tap on the desk 3 counts for the second guest. The last row repeats each tap, which
    /// must not use up a guest or a room.
    /// </summary>
    [Theory]
    [InlineData(CheckInDesk, 1, CheckInDesk, 3)]
    [InlineData(CheckInDesk, CheckInDesk, 1, 3)]
    [InlineData(CheckInDesk, 3, 1, CheckInDesk, 3)]
    [InlineData(CheckInDesk, CheckInDesk, CheckInDesk, 1, 1, 1, 3, 3, 3)]
    public void GuestsWhoAreCheckedInOneAfterTheOtherGetTheRoomsTappedForThem(params int[] taps)
    {
        Guests(2);
        Start();
        Until(() => Level.CheckInQueueCount == 2 && Floor.AllGuestsInMap.TrueForAll(static guest => !guest.IsMoveing));
        Tap(taps);
        Until(() => Floor.AllGuestsInMap.TrueForAll(static guest => guest.Room is not null));
        Assert.Equal([Room(1), Room(3)], Floor.AllGuestsInMap.Select(static guest => guest.Room));
    }

    [Fact]
    public void WithTheErrandsTheRoomIsForgottenEvenDuringTheCheckIn()
    {
        Guests(1);
        Start();
        Until(() => Level.CheckInQueueCount == 1 && !Floor.AllGuestsInMap[0].IsMoveing);
        Tap(CheckInDesk, 1);
        // The desk is already at work, so the check-in still finishes and selects the guest. Only
        // the room tapped for it goes with the cleared errands.
        Until(() => Area(CheckInDesk).IsWorking);
        new RunningLevel(Floor).ClearSteps();
        Until(() => Floor.SelectGuest is not null);
        Assert.Null(Floor.SelectGuest!.Room);
    }

    [Fact]
    public void AnErrandThatMetNobodyLeavesNoRoomBehind()
    {
        Guests(1);
        Start();
        // The guest is on the map but not yet in the line, so the errand at the desk finds nobody.
        // If its room were remembered, the next check-in would book room 1 unasked.
        Until(() => Floor.AllGuestsInMap.Count == 1);
        Do(CheckInDesk, 1);
        Until(() => Level.CheckInQueueCount == 1);
        Tap(CheckInDesk);
        Until(() => Floor.SelectGuest is not null);
        Assert.Null(Floor.SelectGuest!.Room);
    }

    [Fact]
    public void TheRoomTappedForAGuestOnTheLastStepsToTheDeskIsKept()
    {
        Guests(1);
        Start();
        // The waiter now starts from the other desk, and his way gives the guest time for the last
        // steps. The line is still empty at the taps, but the errand meets her on arrival, so the
        // room has to be kept.
        Do(CheckOutDesk);
        var desk = Floor.Layout.GetPointPosById(Floor.Layout.GetKeyPoint(eScenePointType.CheckIn));
        Until(() => Floor.AllGuestsInMap is [var guest] && Vector2.Distance(guest.Position, desk) < 40);
        Tap(CheckOutDesk, CheckInDesk, 1);
        Assert.Equal(0, Level.CheckInQueueCount);
        Until(() => Floor.AllGuestsInMap[0].Room == Room(1), atMost: 10);
    }

    [Fact]
    public void TheRoomTappedForAGuestWhoGivesUpIsNotForTheNext()
    {
        Guests(2);
        Row.GuestTimeline = [0, 5];
        Start();
        // Less than 0.2 seconds of patience is too little for the check-in to reach the first
        // guest. The second is put in a variable before the taps, because the places in the list
        // shift when the first leaves.
        Until(() => Floor.AllGuestsInMap is [{ PatienceLeft: < 0.2f }, ..]);
        var next = Floor.AllGuestsInMap[1];
        Tap(CheckInDesk, 1);
        Until(() => Floor.SelectGuest is not null);
        Assert.Equal((next, null), (Floor.SelectGuest, next.Room));
    }

    [Fact]
    public void WhoGivesUpBehindAGoldenGuestLeavesHimTheRoomTappedForHim()
    {
        Guests(2);
        Start();
        Level.RemainGoldOrder = 1;
        // The golden guest loses no patience, so the one behind him gives up first. The room was
        // not tapped for the one who leaves, so it must stay remembered.
        Until(() => Floor.AllGuestsInMap is [{ IsGoldOederNow: true }, { PatienceLeft: < 0.3f }]);
        Tap(CheckInDesk, 1);
        Until(() => Floor.AllGuestsInMap[0].Room == Room(1), atMost: 5);
    }

    [Fact]
    public void ALockedRoomIsNeitherBookedNorAskedFor()
    {
        Guests(2);
        Row.RoomType = [ShellRoom, StarRoom];
        Row.RoomTypeWeight = [1, 1];
        Game.Locked.Add(StarRoom);
        Start();
        // Room 3 is of the locked kind, so the tap books nothing and the guest stays selected. The
        // wish is for a shell room although both kinds have the same weight.
        var guest = CheckIn(room: 3);
        Assert.Equal((WaitCheckIn, ShellRoom, guest), (guest.Status, guest.Wish?.Tool?.Id, Floor.SelectGuest));
        Assert.Equal([true, true, null, null], Floor.GetAllRooms().Select(static room => room.CanUse));
        // A room that has changed shows its own state, until it is free again.
        Floor.AllRoomDirty();
        // Only room 2 is clean again and on offer to the guest who is still selected. Room 1 stays
        // dirty and now answers null, as the locked rooms do.
        Room(2).CleanOver();
        Assert.Equal([null, true, null, null], Floor.GetAllRooms().Select(static room => room.CanUse));
    }

    [Fact]
    public void AWishTurnsToTheKindOfRoomThatIsFree()
    {
        Start();
        // The wish is exchanged with one in this list: the star room is taken out and a shell room
        // put in its place. The three wishes remain two for shell rooms and one for a star room.
        Level.GuestRoomTypeList.AddRange([ShellRoom, StarRoom]);
        Room(1).SetStatus(eRoomStatus.Used);
        Room(2).SetStatus(eRoomStatus.Used);
        Assert.Equal(StarRoom, Level.GetRecommendRoomType(ShellRoom));
        Assert.Equal([ShellRoom, ShellRoom], Level.GuestRoomTypeList);
    }

    [Fact]
    public void AGuestWhoPaidForATaxiRidesOffInIt()
    {
        var guest = AtTaxiStand();
        Do(TaxiStand);
        Until(() => Floor.Vehicles.Count == 1);
        // The taxi needs 4 seconds from its appearance until she is inside, and then she is no
        // longer shown. The service is paid like an order, so the sum is 35 + 40 + 9.
        Assert.Equal(4, Until(() => guest.Status == TakeTaxi), tolerance: 0.1f);
        Assert.Equal((false, CheckInPrice + CheckOutPrice + OrderPrice), (guest.IsShown, Level.Money));
    }

    /// <summary>
    /// No ride follows when the taxi's point is missing from the layout, when the stand offers
    /// another service, or when nobody serves the guest. She has to leave in each case. The map is
    /// changed before AtTaxiStand, because that starts the level.
    /// </summary>
    [Theory]
    [InlineData("no taxi", Exit)]
    [InlineData("another service", Exiting)]
    [InlineData("missed", Exiting)]
    public void NobodyIsLeftStandingAfterTheLastService(string how, GuestServiceState next)
    {
        if (how == "no taxi")
            Map.Layout.KeyPoints.Remove(eScenePointType.TaxiMidPoint);
        if (how == "another service")
            Map.Tables.GetToolsAreaConfigById(TaxiStand)!.SpecialServiceType = (int)SpecialServiceType.Pray;
        var guest = AtTaxiStand();
        if (how != "missed")
            Do(TaxiStand);
        Until(() => guest.IsExitHotelStatue);
        Assert.Equal(next, guest.Status);
    }

    [Fact]
    public void AServiceRightBesideTheDeskCanBeServed()
    {
        // The service now shares its point with the check-out desk, so the guest has no distance
        // to walk. Await has already seen the call, and the extra second shows that it lasts.
        Map.Layout.KeyPoints[eScenePointType.SpecialServiceQueue1] = Map.Layout.GetKeyPoint(eScenePointType.CheckOut);
        var guest = AtTaxiStand();
        Wait(1);
        Assert.Equal(CallFeatureService, guest.Status);
    }

    [Fact]
    public void AServiceTakesOneAtATimeAlsoOfGuestsSentThere()
    {
        Guests(2);
        Start();
        Until(() => Floor.AllGuestsInMap.Count == 2);
        var guests = Floor.AllGuestsInMap.ToArray();
        // Both guests are sent there directly, without a stay. The first is called and the second
        // has to wait; when the first leaves, the second takes the turn and the time begins to
        // run.
        foreach (var guest in guests)
            Level.OnGuestArrivedSpecialService(TaxiStand, guest);
        Assert.Equal([true, false], guests.Select(static guest => guest.Status == CallFeatureService));
        Level.OnGuestExitSpecialService(TaxiStand, guests[0]);
        Assert.Equal((CallFeatureService, true), (guests[1].Status, guests[1].IsTimeStart));
    }

    [Fact]
    public void OnTheFestivalsMapEverybodyLeavesByTaxiOneAfterTheOther()
    {
        Map.Tables.Map.IsActivityMap = true;
        Map.Tables.Map.ActivityMapType = (int)ActivityMapType.Sakura;
        Guests(2);
        Start();
        Level.IsInGuide = true;
        // Nobody serves these guests, so they leave unserved. Unlike at the taxi stand, the guest
        // is still in sight when this state begins.
        var first = Await(TakeTaxi);
        Assert.Equal((true, 1), (first.IsShown, Floor.Vehicles.Count));
        Until(() => Floor.Vehicles.Count == 2);
        Until(() => Floor.AllGuestsInMap.Count == 0);
        Assert.Empty(Floor.Vehicles);
    }

    [Fact]
    public void TheGuestOnTheSofaOrdersInTurnAndDoesNotHoldUpTheEnd()
    {
        // Use has cleared the shipped rows, so this is the only special guest.
        Map.Tables.SpecialGuestConfigs.Add(
            new SpecialGuestConfig
            {
                LevelId = Row.LevelId,
                Destination = Sofa,
                WaitTime = [1, 1],
                OrderInterval = [2, 2],
                OrderCount = 2,
                OrderItems = [Lemonade, Burger],
                ItemsWeight = [1, 1],
                OrderRule = 1,
                GuestGroup = 1,
                GuestAction = "sit",
            }
        );
        Start();
        var guest = Await(CallRestZoneService);
        Do(Drinks, Sofa);
        // The guest stands up to order and to eat.
        Assert.Equal((OrderPrice, false), (Level.Money, guest.IsSeated));
        // He serves from a step beside the sofa.
        Assert.InRange(Vector2.Distance(guest.Position, Waiter.Position), 59, 61);
        // The burger is never served, and the level must be won all the same.
        Assert.Equal(Burger, Await(CallRestZoneService).Wish?.Item?.Id);
        Until(() => Level.Outcome == LevelOutcome.Won);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void ADriverHandsTheCarToTheWaiterOrTurnsRound(bool served)
    {
        // Use replaces Map, Row and Game, so it has to come before the changes to the row.
        Use(Hotels.Palace);
        Row.GuestDriveLimit = 1;
        Row.GuestDriveInterval = [0, 0];
        Start();
        Level.IsInGuide = true;
        var guest = Await(CallParkingService);
        Assert.True(Floor.CarStop!.IsCarGateOpening);
        if (served)
        {
            Do(Floor.CarStop.BaseAreaId);
            // The waiter has the car now and the guest goes on without it. Within 3 seconds he is
            // back and the car is off the map.
            Assert.Equal((true, null), (Waiter.IsInService, guest.Ride));
            Until(() => !Waiter.IsInService && Floor.Vehicles.OfType<HotelCar>().Count() == 0, atMost: 3);
            CheckIn();
            CheckOut();
        }
        // Both drivers leave by car, so the one who was served has to get it back after paying.
        Assert.NotNull(Await(DriveExit).CarDriveNow);
        Until(() => guest.Status == Exit);
        // Parking is paid like an order, so the served driver brings 9 + 35 + 40 = 84. The other
        // pays nothing, but no longer counts as a guest to come.
        var money = served ? OrderPrice + CheckInPrice + CheckOutPrice : 0;
        Assert.Equal((money, 0, false), (Level.Money, Level.RemainGuestCount, Level.HasParkingServiceNow));
        Assert.Empty(Floor.Vehicles.OfType<HotelCar>());
        Assert.Empty(Lines);
    }

    [Fact]
    public void AWaiterWhoParksACarAtTheEndIsInSightAgain()
    {
        Use(Hotels.Palace);
        Row.GuestDriveLimit = 1;
        Row.GuestDriveInterval = [0, 0];
        Start();
        Await(CallParkingService);
        Do(Floor.CarStop!.BaseAreaId);
        // Do returns when the errand is done, while the waiter is still away with the car.
        // Cleaning the level then has to put him back at the back door.
        Level.CleanLevel();
        Assert.Equal(Floor.Layout.GetKeyPointPos(eScenePointType.BackDoorOut), Waiter.Position);
    }

    [Theory]
    [InlineData(WaitCheckIn)]
    [InlineData(CallService)]
    [InlineData(WaitCheckOut)]
    public void AGuestSentOutEarlyHoldsNothingBack(GuestServiceState when)
    {
        Guests(1, ordersEach: 1);
        Start();
        Level.IsInGuide = true;
        // The first case needs a guest who is still waiting at the desk, so the check-in is left
        // out there.
        if (when != WaitCheckIn)
            CheckIn();
        var guest = Await(when);
        guest.ForceToExitPoint();
        Until(() => guest.Status == Exit);
        // Depending on the state, the guest held a room or a place in a line. If either were kept,
        // the desks would still find someone to serve or room 1 would stay taken.
        Assert.Equal(
            (null, eCanWorkReason.NoGuest, eCanWorkReason.NoGuest),
            (Room(1).SomeOne, Level.CanCheckIn(), Level.CanCheckOut())
        );
    }

    /// <summary>
    /// Takes the only guest through a stay without orders to the call at the taxi stand, with
    /// check-in and check-out already paid. It starts the level itself, so tables and layout have
    /// to be changed before the call.
    /// </summary>
    private Guest AtTaxiStand()
    {
        AllAskFor(TaxiStand);
        Start();
        Level.IsInGuide = true;
        CheckIn();
        CheckOut();
        return Await(CallFeatureService);
    }
}
