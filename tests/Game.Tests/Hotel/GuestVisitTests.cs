using System.Numerics;
using Game.Config.Hotel;
using Game.Frame;
using Game.Hotel;
using static Game.Hotel.GuestServiceState;
using Lesson = Game.Hotel.HotelGGEventTypeEnum;

namespace Game.Tests.Hotel;

public class GuestVisitTests : FloorScene
{
    [Theory]
    [InlineData(1, 1)]
    [InlineData(3, 0)]
    public void Quick_service_counts_in_any_room_but_only_the_right_one_is_praised(int room, int thumbs)
    {
        Start();
        CheckIn(room);
        Assert.Equal((1, thumbs), (Level.LikeCount, Count(HappeningKind.Liked)));
    }

    [Fact]
    public void A_guest_checks_in_orders_pays_and_leaves_and_the_lessons_hear_each_step()
    {
        Guests(1, ordersEach: 1);
        Start();
        var guest = CheckIn();
        Assert.Equal((35, 1, 1, 0), (Level.Money, Level.LikeCount, Level.MathRoomCount, Level.RemainGuestCount));

        Await(InRoom);
        Assert.True(Room(1).IsDoorClosed);
        Await(CallService);
        Assert.Equal((eRoomStatus.Help, Lemonade, true), (Room(1).Status, guest.Wish?.Item?.Id, guest.IsShown));
        Do(Drinks, 1);
        Assert.Equal((44, Lemonade, 0), (Level.Money, guest.Food?.Id, Waiter.TakeGoodsCout()));

        CheckOut();
        Assert.Equal((84, 3, 1, eRoomStatus.Dirty), (Level.Money, Level.LikeCount, Level.SatisfactionCount, Room(1).Status));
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

    [Theory]
    [InlineData(0, 1, false, false, 35, 1)]
    [InlineData(0, 3, false, false, 30, 1)]
    [InlineData(11, 1, false, false, 25, 0)]
    [InlineData(19, 1, true, false, 25, 0)]
    [InlineData(0, 1, true, true, 90, 1)]
    public void The_price_follows_patience_room_rank_and_booster(
        float waited,
        int room,
        bool vip,
        bool doubled,
        int price,
        int likes
    )
    {
        Game.Terms = Game.Terms with { IsEnableVipGuest = vip, VipShare = 1 };
        Start(doubled ? [603] : []);
        Await(WaitCheckIn);
        Wait(waited);
        CheckIn(room);
        Assert.Equal((price, likes), (Level.Money, Level.LikeCount));
    }

    [Theory]
    [InlineData(new[] { 10f, 8, 6 }, 29)]
    [InlineData(new[] { 10f }, 35)]
    [InlineData(new float[0], 35)]
    public void Only_green_gets_the_desks_extra_time_and_a_short_list_still_ends(float[] phases, float seconds)
    {
        Group.Patience = [.. phases];
        Map.Tables.GetUpgradeConfigByIDAndLevel(CheckInDesk, 0)!.Patience = 5;
        Start();
        var guest = Await(WaitCheckIn);
        Assert.Equal(seconds, Until(() => guest.IsSulking), tolerance: 0.2f);
        Assert.Single(Game.Events, static told => told.type == EventEnum.MISS_GUEST);
        Await(Exiting);
        Assert.Equal("walk_angry", guest.CAnimationName);
    }

    [Fact]
    public void A_guest_of_an_unknown_group_is_logged_and_served()
    {
        Row.GuestTypeGroup = [77];
        Start();
        CheckIn();
        Assert.Equal(35, Level.Money);
        Assert.Contains(Lines, static line => line.Contains("group 77"));
    }

    [Fact]
    public void Who_left_green_once_does_not_smile_unless_the_booster_forgave_it()
    {
        foreach (var (soothed, smiles) in new[] { (false, 0), (true, 1) })
        {
            Start();
            var guest = Await(WaitCheckIn);
            Until(() => guest.CurPatience == 2);
            if (soothed)
                Level.OnItemUse(604, eBoosterType.ResetPatient);
            CheckIn();
            CheckOut();
            Assert.Equal(smiles, Level.SatisfactionCount);
        }
    }

    [Fact]
    public void What_was_earned_counts_though_the_guest_is_stopped_at_once()
    {
        Game.Terms = Game.Terms with { LevelRushOrders = 9 };
        Start();
        CheckIn().Exit();
        Assert.Equal((1, 1, 1), (Level.LikeCount, Level.MathRoomCount, Level.FinishedLevelRushOrder));
    }

    [Fact]
    public void A_gold_order_waits_and_a_missed_egg_is_not_paid_for_twice()
    {
        Guests(1, ordersEach: 2);
        Start();
        Level.RemainGoldOrder = 9;
        var guest = Await(WaitCheckIn);
        Wait(40);
        Assert.Equal((WaitCheckIn, 3, guest), (guest.Status, guest.CurPatience, Level.GetGoldOrderGuest()));
        CheckIn();
        Assert.Equal((1, null), (Level.FinishedGoldOrder, Level.GetGoldOrderGuest()));

        Level.RemainGoldOrder = 0;
        Level.RemainEasterEggOrder = 9;
        Until(() => guest.CalledServiceCount == 2);
        Do(Drinks, 1);
        Assert.Equal((8, 1), (Level.RemainEasterEggOrder, Level.EasterEggCount));
    }

    [Fact]
    public void The_line_holds_four_moves_up_and_only_its_first_shows_the_wish()
    {
        Guests(6);
        Start();
        Wait(9);
        var line = Floor.Queues.GetAllGuestInQueue(MapPointQueueType.CheckInQueue);
        Assert.Equal(Floor.AllGuestsInMap, line);
        Assert.Equal([false, true, true, true], line.Select(static guest => guest.UseMiniTimer));
        var places = line.ConvertAll(static guest => guest.Position);
        Assert.Equal(4, places.Distinct().Count());

        CheckIn();
        Wait(1);
        Assert.Equal(places[..3], line[1..].Select(static guest => guest.Position));
        Assert.Equal((false, true, 5), (line[1].UseMiniTimer, line[1].IsFacingRight, Floor.AllGuestsInMap.Count));
    }

    [Fact]
    public void A_quick_guest_behind_a_slow_one_is_not_served_first()
    {
        Guests(2);
        Row.GuestTimeline = [0, 0.3f];
        Start();
        Until(() => Floor.AllGuestsInMap.Count == 2 && Floor.AllGuestsInMap[0].InQueueTypeNow != MapPointQueueType.None);
        Floor.AllGuestsInMap[0].InitSpeed(40);
        Assert.Same(Floor.AllGuestsInMap[0], CheckIn());
    }

    [Fact]
    public void A_locked_room_is_neither_booked_nor_asked_for()
    {
        Guests(2);
        Row.RoomType = [Shell, Star];
        Row.RoomTypeWeight = [1, 1];
        Game.Locked.Add(Star);
        Start();
        var guest = CheckIn(room: 3);
        Assert.Equal((WaitCheckIn, Shell, guest), (guest.Status, guest.Wish?.Tool?.Id, Floor.SelectGuest));
        Assert.Equal([true, true, null, null], Floor.GetAllRooms().Select(static room => room.CanUse));
    }

    [Fact]
    public void A_wish_turns_to_the_kind_of_room_that_is_free()
    {
        Start();
        Level.GuestRoomTypeList.AddRange([Shell, Star]);
        Room(1).SetStatus(eRoomStatus.Used);
        Room(2).SetStatus(eRoomStatus.Used);
        Assert.Equal(Star, Level.GetRecommendRoomType(Shell));
        Assert.Equal([Shell, Shell], Level.GuestRoomTypeList);
    }

    [Fact]
    public void A_guest_who_paid_for_a_taxi_rides_off_in_it()
    {
        var guest = AtTaxiStand();
        Do(TaxiStand);
        Until(() => Floor.Vehicles.Count == 1);
        Assert.Equal(4, Until(() => guest.Status == TakeTaxi), tolerance: 0.1f);
        Assert.Equal((false, 84), (guest.IsShown, Level.Money));
    }

    [Theory]
    [InlineData("no taxi", Exit)]
    [InlineData("another service", Exiting)]
    [InlineData("missed", Exiting)]
    public void Nobody_is_left_standing_after_the_last_service(string how, GuestServiceState next)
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
    public void A_service_right_beside_the_desk_can_be_served()
    {
        Map.Layout.KeyPoints[eScenePointType.SpecialServiceQueue1] = Map.Layout.GetKeyPoint(eScenePointType.CheckOut);
        var guest = AtTaxiStand();
        Wait(1);
        Assert.Equal(CallFeatureService, guest.Status);
    }

    [Fact]
    public void On_the_festivals_map_everybody_leaves_by_taxi_one_after_the_other()
    {
        Map.Tables.Map.IsActivityMap = true;
        Map.Tables.Map.ActivityMapType = (int)ActivityMapType.Sakura;
        Guests(2);
        Start();
        Level.IsInGuide = true;
        var first = Await(TakeTaxi);
        Assert.Equal((true, 1), (first.IsShown, Floor.Vehicles.Count));
        Until(() => Floor.Vehicles.Count == 2);
        Until(() => Floor.AllGuestsInMap.Count == 0);
        Assert.Empty(Floor.Vehicles);
    }

    [Fact]
    public void The_guest_on_the_sofa_orders_in_turn_and_does_not_hold_up_the_end()
    {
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
        Assert.Equal((9, true), (Level.Money, guest.IsSeated));
        Assert.InRange(Vector2.Distance(guest.Position, Waiter.Position), 59, 61);
        Assert.Equal(Burger, Await(CallRestZoneService).Wish?.Item?.Id);
        Until(() => Level.Outcome == LevelOutcome.Won);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_driver_hands_the_car_to_the_waiter_or_turns_round(bool served)
    {
        Use(13);
        Row.GuestDriveLimit = 1;
        Row.GuestDriveInterval = [0, 0];
        Start();
        Level.IsInGuide = true;
        var guest = Await(CallParkingService);
        Assert.True(Floor.CarStop!.IsCarGateOpening);
        if (served)
        {
            Do(Floor.CarStop.BaseAreaId);
            Assert.Equal((true, null), (Waiter.IsInService, guest.Ride));
            Until(() => !Waiter.IsInService && Floor.Vehicles.OfType<HotelCar>().Count() == 0, atMost: 3);
            CheckIn();
            CheckOut();
        }
        Assert.NotNull(Await(DriveExit).CarDriveNow);
        Until(() => guest.Status == Exit);
        Assert.Equal((served ? 84 : 0, 0, false), (Level.Money, Level.RemainGuestCount, Level.HasParkingServiceNow));
        Assert.Empty(Floor.Vehicles.OfType<HotelCar>());
        Assert.Empty(Lines);
    }

    [Theory]
    [InlineData(WaitCheckIn)]
    [InlineData(CallService)]
    [InlineData(WaitCheckOut)]
    public void A_guest_sent_out_early_holds_nothing_back(GuestServiceState when)
    {
        Guests(1, ordersEach: 1);
        Start();
        Level.IsInGuide = true;
        if (when != WaitCheckIn)
            CheckIn();
        var guest = Await(when);
        guest.ForceToExitPoint();
        Until(() => guest.Status == Exit);
        Assert.Equal(
            (null, eCanWorkReason.NoGuest, eCanWorkReason.NoGuest),
            (Room(1).SomeOne, Level.CanCheckIn(), Level.CanCheckOut())
        );
    }

    private Guest AtTaxiStand()
    {
        Row.SpecialServiceArea = [TaxiStand];
        Row.SpecialServiceWeight = [1];
        Row.SpecialServiceRatio = 1;
        Start();
        Level.IsInGuide = true;
        CheckIn();
        CheckOut();
        return Await(CallFeatureService);
    }
}
