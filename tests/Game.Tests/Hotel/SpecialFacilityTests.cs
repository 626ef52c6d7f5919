/*
 * Plays through the facilities that only some hotels have: vending machine, hot spring, stage,
 * slot machines, fountain, lovers' table, bandstand and the vehicles guests leave in. A test picks
 * a hotel with Use, changes the config rows, and only then calls Start, since the level is built
 * from them. After that it steers the staff with Tap or Do and lets time run until a guest reaches
 * a given status. Do is used where an errand should be finished before the next step, Tap where
 * the test must act while it is still under way. Couple prepares the scene for the tests about
 * lovers.
 */
using Game.Config.Hotel;
using Game.Frame;
using Game.Hotel;
using static Game.Hotel.eCanWorkReason;
using static Game.Hotel.GuestServiceState;
using static Game.Tests.Hotel.Facilities;
using static Game.Tests.Hotel.Goods;

namespace Game.Tests.Hotel;

/// <summary>The facilities and rides of the lodge, the palace and the lagoon.</summary>
public class SpecialFacilityTests : FloorScene
{
    [Fact]
    public void ASouvenirIsSoldOnlyAfterTheStoreHasFilledTheMachine()
    {
        Use(Hotels.Lodge);
        Row.VendingTools = Vending;
        Row.VendingRatio = 1;
        Start();
        CheckIn();
        CheckOut();
        var guest = Await(CallVendingService);
        var machine = (VendingMachineComponent)Area(Vending);
        // The machine is still empty, so this errand sells nothing: the guest keeps calling, and
        // the hint passed on below points to the supply machine.
        Do(Vending);
        Assert.Equal((CallVendingService, true), (guest.Status, machine.IsNoGuestNeedItemNow));
        PassOnNeeds();
        Assert.Contains(Happened, happening => happening is { Kind: HappeningKind.Hint, Where: SupplyMachineComponent });
        Do(SouvenirShop);
        Assert.Equal((true, NoWork), (machine.IsFull(), Area(SouvenirShop).WorkFor(Waiter)));
        // The wish is read before the sale, to compare it afterwards with the one place in the
        // machine that is marked as sold.
        var wanted = guest.Wish!.Item!.Id;
        Do(Vending);
        Assert.Equal((Exiting, CheckInPrice + CheckOutPrice + OrderPrice), (guest.Status, Level.Money));
        Assert.Equal(wanted, Assert.Single(machine.VendingGoodsItemDatas, place => place.IsSell).ItemId);
    }

    [Fact]
    public void TheNextBuyerOrdersWhenTheFirstHasGivenUp()
    {
        Use(Hotels.Lodge);
        Guests(2);
        Row.VendingTools = Vending;
        Row.VendingRatio = 1;
        // Buying is moved before check-in, so both guests want the machine while they are new in
        // the hotel.
        Map.Tables.GetToolsAreaConfigById(Vending)!.VendingTriggerType = (int)ServiceTriggerType.BeforeCheckIn;
        Start();
        var first = Await(CallVendingService);
        // Gives the second guest time to arrive. Only one wish may exist, because the second buyer
        // has to wait for the first.
        Wait(5);
        Assert.Single(Floor.AllGuestsInMap, guest => guest.Wish is not null);
        // Nobody serves the first guest, who gives up and goes on to check in. The turn then
        // passes to the second, and exactly one missed order is reported, with goods the machine
        // offers.
        Until(() => first.Status == GoToCheckIn);
        Assert.Equal(CallVendingService, Floor.AllGuestsInMap[1].Status);
        var miss = Assert.Single(Game.Events, news => news.type == EventEnum.MISS_ORDER);
        Assert.Contains(Assert.IsType<CommonEvent<Guest, GuestWish>>(miss).Data2.Item!.Id, Area(Vending).VendingGoods);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void TheGuestOfTheLastRoomIsServedInTheSpringIfItIsOpen(bool isOpen)
    {
        Use(Hotels.Lodge);
        Guests(1, ordersEach: 1);
        // The lock must be set before Start. With the spring locked the guest of room 4 orders
        // from the room instead.
        if (!isOpen)
            Game.Locked.Add(Spring);
        Start();
        CheckIn(room: 4);
        var guest = Await(CallService);
        // Both values follow the one flag: a guest in the open spring is seated at its user point,
        // one in the room is neither.
        Assert.Equal((isOpen, isOpen), (guest.IsSeated, guest.CurrentPoint == Area(Spring).UserPoint));
        if (isOpen)
            Assert.Equal(NoWork, Room(4).WorkFor(Waiter));
        else
            Assert.Equal(eCanWorkReason.Lock, Area(Spring).WorkFor(Waiter));
        Until(() => Area(Drinks).Count > 0);
        // The drink goes where the guest is, to the spring or to room 4. Either way the room ends
        // up dirty.
        Do(Drinks, isOpen ? Spring : 4);
        Assert.Equal(DoneService, guest.Status);
        Await(WaitCheckOut);
        Assert.Equal((eRoomStatus.Dirty, false), (Room(4).Status, guest.IsInHotSpring));
        Assert.Equal(isOpen, Game.Events.Exists(message => message is CommonEvent<Guest, RoomComponent>));
    }

    /// <summary>
    /// The trigger decides what has been paid by the end of the show. Before check-in it is the
    /// order alone and the guest then waits at the desk; after check-in the room price is added and
    /// the guest returns to the room.
    /// </summary>
    [Theory]
    [InlineData(ServiceTriggerType.BeforeCheckIn, WaitCheckIn, OrderPrice)]
    [InlineData(ServiceTriggerType.AfterCheckIn, InRoom, CheckInPrice + OrderPrice)]
    public void AGuestCallsForAShowWatchesItAndGoesOn(ServiceTriggerType asked, GuestServiceState next, int money)
    {
        Use(Hotels.Palace);
        AllAskFor(Stage);
        Map.Tables.GetToolsAreaConfigById(Stage)!.SpecialTriggerType = (int)asked;
        Start();
        if (asked == ServiceTriggerType.AfterCheckIn)
            CheckIn();
        var guest = Await(ToWatchShow);
        var stage = Floor.Stage!;
        // The request can appear later than the status, so it is awaited separately.
        Until(() => guest.StageRequest is not null);
        Assert.EndsWith("dancer", guest.StageRequest);
        Do(Stage);
        Await(WatchingShow);
        Assert.Equal((NoWork, false), (stage.WorkFor(Waiter), stage.IsDancerShowNext));
        Await(next);
        Assert.Equal((money, 0), (Level.Money, stage.GuestsList.Count));
        // The stage gives no work during the show and must be ready again within one show's
        // duration.
        Until(() => stage.WorkFor(Waiter) == OK, atMost: stage.ShowTimeDuration);
    }

    [Fact]
    public void AShowThatOutlastsALostLevelDoesNotReachItsGoal()
    {
        Use(Hotels.Palace);
        AllAskFor(Stage);
        // The goal is one more than the check-in price, so after check-in the level is one short
        // and only the show's payment could reach it.
        Row.ObjectiveValue = CheckInPrice + 1;
        Start();
        CheckIn();
        Await(ToWatchShow);
        Do(Stage);
        Await(WatchingShow);
        Level.GiveUpChance = true;
        // The level ends while the show is still running. The guest finishes watching, but the
        // outcome must stay lost and the goal unreached.
        Level.End();
        Await(InRoom);
        Assert.Equal((LevelOutcome.Lost, false), (Level.Outcome, Level.IsComplete()));
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(2)]
    public void EachGameNeedsChipsAndAMissEndsThemAll(int served)
    {
        Use(Hotels.Palace);
        Row.SlotCount = [2];
        Start();
        CheckIn();
        // The guest wants two games. With 0 served, the first call is missed and no second
        // follows, so one miss is counted; with 1 served, one price is paid and one call missed;
        // with 2, both are paid and none is missed.
        for (var game = 0; game < served; game++)
        {
            Await(CallSlotService);
            Do(FirstSlot);
            Assert.Equal(eSlotStatus.Playing, ((SlotComponent)Area(FirstSlot)).Status);
        }
        Await(WaitCheckOut);
        Assert.Equal((CheckInPrice + OrderPrice * served, served < 2 ? 1 : 0), (Level.Money, Count(HappeningKind.Missed)));
        // The machine must be given free in every case, also after a missed call.
        Assert.Null(((SlotComponent)Area(FirstSlot)).slotGuest);
    }

    [Theory]
    [InlineData(null, 0)]
    [InlineData(0, 1)]
    [InlineData(1, 2)]
    public void OnlyOpenSlotMachinesTakeGuests(int? level, int playing)
    {
        Use(Hotels.Palace);
        Guests(2);
        Row.SlotCount = [1, 1];
        // Null stands for locked machines. Otherwise level 0 opens one machine and level 1 opens
        // two, which gives the expected 0, 1 and 2 players.
        Game.UpgradeLevel = level ?? 0;
        if (level is null)
            Game.Locked.Add(Slots);
        Start();
        Guest[] guests = [CheckIn(1), CheckIn(2)];
        // Counting starts only when both guests have left their rooms and stand still, or one on
        // the way would be missed.
        Until(() => guests.All(guest => guest is { Room: null, IsMoveing: false }));
        Wait(3);
        Assert.Equal(playing, guests.Count(guest => guest.Status == CallSlotService));
        // Guests without a machine must not be stuck either: everyone ends at check-out or on the
        // way out.
        Until(() => guests.All(guest => guest.Status == WaitCheckOut || guest.IsExitHotelStatue));
    }

    [Fact]
    public void AHotGuestCoolsOnlyWhileTheFountainRuns()
    {
        Use(Hotels.Lagoon);
        // The heat lasts two seconds longer than one run of the fountain. If a run takes 10, the
        // guest needs 12, so 2 must remain after the first run and a second one is needed.
        Group.HotDuration = Map.Tables.HotelUpgradeConfigs.First(row => row.ItemId == Fountain).TimeLast + 2;
        Start();
        var guest = Await(NeedFountainCooling);
        // Without the fountain the remaining time must not move, however long the guest waits.
        Wait(30);
        Assert.Equal(Group.HotDuration, guest.RemainCoolingTime);
        Do(Fountain);
        Assert.Equal(NoWork, Floor.Fountain!.WorkFor(Waiter));
        Wait(30);
        Assert.Equal(2, guest.RemainCoolingTime, tolerance: 0.1f);
        Do(Fountain);
        Await(WaitCheckIn);
        Assert.Empty(Floor.Fountain.GuestsList);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void AfterOneLoversPhotographTheWaiterCanServeTheOther(bool taken)
    {
        var (first, second) = Couple((PhotoSpot, 8), (Lemonade, 12));
        // The photograph is called after 8 and the lemonade after 12, so by now both lovers are
        // calling and the table asks for the receptionist first.
        Until(() => second.Status == CallLoverZoneService);
        Assert.Equal(EmployeeType.RECEPTIONIST, Area(LoverTable).WorkerType);
        Do(Drinks);
        // Whether the photograph is taken or the first lover gives up, the table must then turn to
        // the second. That makes two loved orders or one.
        if (taken)
            Do(LoverTable);
        Until(() => first.Status != CallLoverZoneService);
        Do(LoverTable);
        Assert.Equal((taken ? 2 : 1, Lemonade), (Count(HappeningKind.Loved), Floor.LoverTable!.ItemOnTable?.Id));
        Until(() => first.Status == InLoverZone && second.Status == InLoverZone, atMost: 3);
    }

    [Fact]
    public void AnOrderCalledDuringTheOthersPhotographIsNotServedByIt()
    {
        var (first, second) = Couple((Lemonade, 500), (PhotoSpot, 1));
        Await(CallLoverZoneService);
        Tap(LoverTable);
        Until(() => Area(LoverTable).IsWorking);
        // The first lover's own call is 500 seconds away, so it is triggered by hand in the middle
        // of the photograph. Finishing the photograph must complete only the second lover's order.
        first.TriggerCallService();
        Until(() => !Area(LoverTable).IsWorking);
        Assert.Equal((CallLoverZoneService, DoneLoverZoneService), (first.Status, second.Status));
    }

    [Fact]
    public void WhatTheWaiterBringsOneLoverIsTakenAlsoWhenTheOtherHasCalledSince()
    {
        var (first, second) = Couple((PhotoSpot, 500), (Lemonade, 1));
        Await(CallLoverZoneService);
        Do(Drinks);
        Tap(LoverTable);
        // The other lover calls for a photograph while the waiter is carrying the lemonade. The
        // delivery must still reach the one who ordered it.
        first.TriggerCallService();
        Until(() => second.Status != CallLoverZoneService, atMost: 10);
        Assert.Equal((CallLoverZoneService, Lemonade), (first.Status, Floor.LoverTable!.ItemOnTable?.Id));
    }

    [Fact]
    public void DuringOneLoversPhotographTheWaiterCanBeSentToTheOther()
    {
        var (first, second) = Couple((Lemonade, 500), (PhotoSpot, 1));
        // The lemonade is fetched beforehand, so that the waiter can be sent to the table at once
        // when the first lover calls.
        Do(Drinks);
        Until(() => second.Status == CallLoverZoneService);
        Tap(LoverTable);
        Until(() => Area(LoverTable).IsWorking);
        first.TriggerCallService();
        Until(() => first.Status == CallLoverZoneService);
        Tap(LoverTable);
        Until(() => first.Status == DoneLoverZoneService, atMost: 5);
    }

    [Fact]
    public void ATapDuringOneLoversPhotographIsForTheOther()
    {
        var (first, second) = Couple((PhotoSpot, 1), (PhotoSpot, 1));
        Until(() => first.Status == CallLoverZoneService && second.Status == CallLoverZoneService);
        Tap(LoverTable);
        Until(() => Area(LoverTable).IsWorking);
        // The first tap is still being worked on, so this one has to count for the other
        // photograph; two loved orders prove it.
        Do(LoverTable);
        Assert.Equal(2, Count(HappeningKind.Loved));
    }

    [Fact]
    public void TheMusicianIsCalledAtHisStandPlaysAndIsBackForTheNextLevel()
    {
        var (first, second) = Couple((Bandstand, 1), (Bandstand, 2));
        var stand = Floor.MusicianPlatform!;
        var musician = Floor.Musician!;
        Await(CallLoverZoneService);
        // The table cannot fulfil this order. The visit only yields a hint that points to the
        // musician's stand.
        Do(LoverTable);
        PassOnNeeds();
        Assert.Contains(Happened, happening => happening.Kind == HappeningKind.Hint && happening.Where == stand);
        Do(Bandstand);
        Assert.Equal((DoneLoverZoneService, NoWork), (first.Status, stand.WorkFor(Waiter)));
        Until(() => musician.IsPerforming);
        stand.Pause();
        // The pause is longer than a whole performance, yet after it the full playing time must
        // still run.
        Wait(stand.TimeLast + 1);
        stand.Resume();
        Assert.Equal(stand.TimeLast, Until(() => !musician.IsPerforming), tolerance: 0.1f);
        // The stand can take the second order only when the musician is back.
        Until(() => stand.IsMusicianInPlace);
        Do(Bandstand);
        Assert.Equal(DoneLoverZoneService, second.Status);
        Until(() => musician.IsPerforming);
        // Cleaning the level in the middle of a performance must stop the musician and put him
        // back on his stand.
        Level.CleanLevel();
        Assert.Equal((true, false, stand.UserPoint), (stand.IsMusicianInPlace, musician.IsPerforming, musician.CurrentPoint));
    }

    [Fact]
    public void TheCableCarTakesAllWhoWaitAtOnceAndTheyLeaveItOneByOne()
    {
        Use(Hotels.Lodge);
        Guests(3);
        Start();
        Level.IsInGuide = true;
        var car = Floor.Vehicles.OfType<HotelCableCar>().Single();
        Until(() => Floor.AllGuestsInMap.Count == 3 && car.CanGetOnNow);
        // Waits until boarding has just closed, so that the guests gather while the car is away
        // and its next opening can be timed.
        Until(() => !car.CanGetOnNow);
        Floor.AllGuestsInMap.ForEach(static guest => guest.ForceToExitPoint());
        Assert.Equal(10, Until(() => car.CanGetOnNow), tolerance: 0.1f);
        var riders = car.Riders.ToArray();
        Assert.Equal((3, 3), (riders.Length, riders.Select(car.SeatOf).Distinct().Count()));
        Assert.Equal(3, Until(() => !car.CanGetOnNow), tolerance: 0.1f);
        // The riders leave from the end of the list, one with each tick: of three, the first two
        // remain, and a tick later only the first.
        Until(() => car.Riders.Count < 3);
        Assert.Equal(riders[..2], car.Riders);
        Floor.Tick(0.02f);
        Assert.Equal(riders[..1], car.Riders);
    }

    [Fact]
    public void WhoIsHandedToTheCableCarTwiceRidesOnceAndKeepsNobodyInIt()
    {
        Use(Hotels.Lodge);
        Guests(2);
        Start();
        Level.IsInGuide = true;
        var car = Floor.Vehicles.OfType<HotelCableCar>().Single();
        Until(() => Floor.AllGuestsInMap.Count == 2 && car.CanGetOnNow);
        // The second guest is handed over twice. If that made two entries, one could stay behind
        // and the floor would not empty.
        foreach (var guest in Floor.AllGuestsInMap.Append(Floor.AllGuestsInMap[1]))
            car.TryTakeAway(guest);
        Until(() => Floor.AllGuestsInMap.Count == 0, atMost: 10);
    }

    [Theory]
    [InlineData(Hotels.Lodge)]
    [InlineData(Hotels.Palace)]
    public void EverybodyRidesAwayAlsoAfterALevelWasLeftAtAnyMoment(int mapId)
    {
        Use(mapId);
        Guests(4);
        Group.Patience = [1, 1, 1];
        Start();
        // Leaves the level after 0.3 seconds, then 1.0, 1.7 and so on, to hit guests at many
        // stages of boarding and riding. No rider may survive the cleaning.
        for (var seconds = 0.3f; seconds < 30; seconds += 0.7f)
        {
            Level.IsInGuide = true;
            Wait(seconds);
            Level.CleanLevel();
            Assert.Empty(Assert.Single(Floor.Vehicles).Riders);
            Level.Start();
        }
        Level.IsInGuide = true;
        HashSet<Guest> rode = [];
        // The condition runs again and again and collects the riders it sees; the set counts a
        // guest once, however often he is seen. All four must have ridden and the floor must be
        // empty.
        Until(() =>
        {
            rode.UnionWith(Floor.Vehicles[0].Riders.Cast<Guest>().Where(guest => guest.IsExitHotelStatue));
            return rode.Count == 4 && Floor.AllGuestsInMap.Count == 0;
        });
        Assert.Empty(Lines);
    }

    /// <summary>
    /// Starts the lagoon with two lovers, each with one order that is called after the given
    /// seconds, and returns them once both are at the table. For a photograph and then lemonade,
    /// the joint list is lemonade, photograph, so the second one's weights [1, 0] choose the
    /// lemonade. In the reverse order [0, 1] choose the photograph.
    /// </summary>
    private (Guest First, Guest Second) Couple(params (int Order, float After)[] lovers)
    {
        Use(Hotels.Lagoon);
        Map.Tables.SpecialGuestConfigs.AddRange(
            lovers.Select(
                (lover, index) =>
                    new SpecialGuestConfig
                    {
                        LevelId = Row.LevelId,
                        Spawn = index,
                        Destination = LoverTable,
                        GuestType = 1,
                        GuestGroup = Group.Id,
                        OrderCount = 1,
                        // The second one's weights are for the orders of both, goods first.
                        ItemsWeight =
                            index == 0 ? [1]
                            : lover.Order == Lemonade && lovers[0].Order != Lemonade ? [1, 0]
                            : [0, 1],
                        WaitTime = [lover.After, lover.After],
                        OrderInterval = [1, 1],
                        OrderItems = lover.Order == Lemonade ? [Lemonade] : [],
                        OrderService = lover.Order == Lemonade ? [] : [lover.Order],
                    }
            )
        );
        // Ordinary guests are put off to 500 seconds, so they do not disturb the couple.
        Row.GuestTimeline = [500];
        Row.LoveProcessValue = [1000];
        Row.LoveProcessReward = [1];
        Start();
        Until(() => Floor.LoverTable!.Lovers.Count == 2);
        return (Floor.LoverTable!.Lovers[0], Floor.LoverTable.Lovers[1]);
    }
}
