/*
 * Checks how a level's row becomes a plan of guests with rooms, services and orders, and how the
 * generator then hands the orders out in batches. The first tests call GuestTimeline directly and
 * compare lists. The later ones set up Row, start a level on a floor without a view, and let time
 * pass with Wait, Until and Await. Row has to be filled before Start.
 */
using Game.Config.Hotel;
using Game.Hotel;
using static Game.Hotel.GuestServiceState;
using static Game.Tests.Hotel.Facilities;
using static Game.Tests.Hotel.Goods;

namespace Game.Tests.Hotel;

/// <summary>The plan of a level's guests, and the generator that hands out their orders.</summary>
public class OrderPlanTests : FloorScene
{
    /// <summary>
    /// The dice have a fixed seed, so that draws and shuffles come out the same in each run.
    /// </summary>
    private readonly GuestTimeline timeline = new(new Dice(3));

    /// <summary>
    /// Of 7 places, half is 3.5 and gives 3, 30 percent is 2.1 and gives 2, and the last entry
    /// takes the 2 that are left. Weights that are all zero, or too few for the list, give an empty
    /// list.
    /// </summary>
    [Theory]
    [InlineData(new[] { 50, 30, 20 }, new[] { 1, 1, 1, 2, 2, 3, 3 })]
    [InlineData(new[] { 0, 0, 0 }, new int[0])]
    [InlineData(new[] { 1, 1 }, new int[0])]
    public void WeightsRoundDownAndTheLastGetsTheRest(int[] weights, int[] list) =>
        Assert.Equal(list, GuestTimeline.GetListByWeight([1, 2, 3], weights, 7));

    [Fact]
    public void APlanSpreadsRoomsServicesAndOrders()
    {
        Guests(10, ordersEach: 2);
        Row.GuestGroupFirst = 2;
        Row.RoomType = [ShellRoom, StarRoom];
        Row.RoomTypeWeight = [1, 1];
        Row.SpecialServiceArea = [TaxiStand, Spring];
        Row.SpecialServiceWeight = [1, 1];
        Row.SpecialServiceRatio = 0.5f;
        Row.RoomServiceItems = [Lemonade, Burger];
        Row.RoomServiceWeight = [1, 1];
        Row.SlotCount = [2];
        Row.VendingRatio = 0.3f;
        Row.VendingTools = Vending;
        // For ten guests, a share of 0.15 is 1.5 and comes out as 2 VIPs, and a vending ratio of
        // 0.3 gives 3 guests with vending tools.
        var plan = timeline.CreatTimelineQueue(Row, vipShare: 0.15f);

        // With two kinds of room in equal parts, no two guests in a row may want the same kind.
        Assert.All(plan.Zip(plan.Skip(1)), static pair => Assert.NotEqual(pair.First.RoomType, pair.Second.RoomType));
        Assert.Equal(
            (5, 5),
            (
                plan.Count(static guest => guest.SpecialService.Contains(TaxiStand)),
                plan.Count(static guest => guest.SpecialService.Contains(Spring))
            )
        );
        Assert.All(plan, static guest =>
        {
            Assert.Equal([Lemonade, Burger], guest.RoomService.Order());
            var times = guest.RoomServiceInterval;
            Assert.Equal(2, times.Count);
            // Orders fall at different times in rising order, not before the first second and not
            // after the stay has ended.
            Assert.True(1 <= times[0] && times[0] < times[1] && times[1] <= guest.RoomStayTime);
        });
        Assert.Equal(
            (2, 2, 3),
            (
                plan.Sum(static guest => guest.SlotCount),
                plan.Count(static guest => guest.IsVip),
                plan.Count(static guest => guest.VendingTools == Vending)
            )
        );
        Assert.Empty(Lines);
    }

    /// <summary>
    /// Each case spoils one thing in a row that would otherwise work. The plan must still have
    /// three guests with two orders each, and the log must say something.
    /// </summary>
    [Theory]
    [InlineData("more services than guests")]
    [InlineData("two orders in one second")]
    [InlineData("no kind of room")]
    [InlineData("no weights")]
    public void ARowThatCannotBeDrawnIsLoggedAndStillGivesItsGuests(string fault)
    {
        Guests(3, ordersEach: 2);
        if (fault == "more services than guests")
        {
            Row.SpecialServiceArea = [402, 403];
            Row.SpecialServiceWeight = [1, 0];
            Row.SpecialServiceRatio = 1;
        }
        // Order times are distinct and lie between 1 and the length of the stay, so a stay of 1
        // has no room for two.
        if (fault == "two orders in one second")
            Row.RoomStayTime = [1, 1];
        if (fault == "no kind of room")
            Row.RoomType = [0];
        if (fault == "no weights")
            Row.GuestTypeGroupWeight = [];
        Assert.Equal([2, 2, 2], timeline.CreatTimelineQueue(Row).Select(static guest => guest.RoomService.Count));
        Assert.NotEmpty(Lines);
    }

    /// <summary>
    /// Weights go to the items first and then to the services. For the first guest, 1 and 3 share
    /// four orders: one of item 1 and three of service 9.
    /// </summary>
    [Fact]
    public void SpecialGuestsOrderByTheirRule()
    {
        var guests = timeline.CreatSpecialTimelineList(
            12007,
            [
                new SpecialGuestConfig
                {
                    OrderCount = 4,
                    OrderItems = [1],
                    OrderService = [9],
                    ItemsWeight = [1, 3, 7], // The last weight belongs to no order.
                    OrderRule = 2, // The services come first.
                    WaitTime = [3, 3],
                    OrderInterval = [5, 5],
                },
                new SpecialGuestConfig
                {
                    OrderCount = 3,
                    OrderItems = [2],
                    ItemsWeight = [1, 1, 1],
                    OrderRule = 1, // Shuffled.
                },
            ]
        );
        // The second guest names just item 2, yet is expected to order 1, 2 and 9: the orders of
        // the guest before him are in his draw too.
        Assert.Equal(
            [
                [9, 9, 9, 1],
                [1, 2, 9],
            ],
            guests.Select(static guest => guest.OrderList)
        );
        // The first number is the wait before the first order, and the others are the intervals
        // after it. A row that gives neither comes out as 8 throughout.
        Assert.Equal(
            [
                [3, 5, 5, 5],
                [8, 8, 8],
            ],
            guests.Select(static guest => guest.OrderInterval)
        );
        // The kind of order 9 is known from the rows read above, where it stands among the
        // services. So this question has to come after the plan is made.
        Assert.Equal((12002, SpecialOrderType.ServiceOrder), (guests[1].Id, timeline.GetSpecialOrderTypeById(9)));
    }

    /// <summary>
    /// With one or two orders each, five guests could take 10 at most. A total of 20 must be handed
    /// out in full all the same.
    /// </summary>
    [Theory]
    [InlineData(7)]
    [InlineData(20)]
    public void ANumberOfOrdersIsSpreadOverTheGuests(int total)
    {
        var counts = timeline.GetGuestRoomOrderNumList([1, 2], total, 5);
        Assert.Equal((total, 5), (counts.Sum(), counts.Count));
    }

    [Fact]
    public void ABatchGoesOutHalfASecondApartAndTheNextWaitsForItsEnd()
    {
        var guests = InRooms(2, ordersEach: 2, batch: 2);
        Until(() => Level.CallingServicesCountNow == 1);
        // Until returns the time it has waited, which here is the gap between the two orders of a
        // batch.
        Assert.Equal(0.5f, Until(() => Level.CallingServicesCountNow == 2), tolerance: 0.05f);
        guests[0].DoService();
        // With one order of the batch still unserved, ten seconds bring no new one. Serving it
        // frees the next batch, which must be out within seven seconds.
        Wait(10);
        Assert.Equal(2, Level.Generator.DispatchCount);
        guests[1].DoService();
        Until(() => Level.Generator.DispatchCount == 4, atMost: 7);
    }

    [Fact]
    public void OrdersServedBeforeTheirBatchIsOutStillCount()
    {
        var guests = InRooms(2, ordersEach: 2, batch: 2);
        // The condition also acts: on each check it serves a guest who is calling. So the first
        // order of a batch is done before the second goes out half a second later.
        Until(() =>
        {
            guests.Find(static guest => guest.Status == CallService)?.DoService();
            return guests.TrueForAll(static guest => guest.Status == WaitCheckOut);
        });
        Assert.Equal([2, 2], guests.Select(static guest => guest.CalledServiceCount));
    }

    [Fact]
    public void AnOrderWhoseGuestHasGoneWaitsForAnother()
    {
        var guests = InRooms(2, ordersEach: 2, batch: 2);
        var first = Await(CallService);
        // The other guest leaves before his order of this batch has gone out.
        guests.First(guest => guest != first).TriggerLeaveRoom();
        Wait(0.6f);
        // One of four orders has been called. After 0.6 seconds the second would have been due,
        // but it must still count among the three that remain.
        Assert.Equal(3, Level.Generator.GetRemainRoomServicesCount());
        first.DoService();
        Until(() => first.CalledServiceCount == 2, atMost: 20);
    }

    /// <summary>
    /// Three orders in a batch exceed the limit of two. After 20 seconds none has gone out, then
    /// two come together, and the third stays behind as an item of its own.
    /// </summary>
    [Fact]
    public void ABatchTooLargeIsSplitInTimeWithinTheLevelsLimit()
    {
        Row.RoomServiceLimit = 2;
        InRooms(3, ordersEach: 1, batch: 3);
        Wait(20);
        Assert.Equal(0, Level.CallingServicesCountNow);
        Until(() => Level.CallingServicesCountNow == 2, atMost: 25);
        Assert.Equal(
            (1, 10),
            (Level.Generator.RoomServiceGeneratorItems[0].Count, Level.Generator.RoomServiceGeneratorItems[0].TimeLimit)
        );
    }

    /// <summary>
    /// With the generator on, orders come from its batches, and without batches the guest goes to
    /// check out with none. With it off, he makes the two orders of his plan himself.
    /// </summary>
    [Theory]
    [InlineData(true, 0)]
    [InlineData(false, 2)]
    public void WithoutBatchesGuestsLeaveAndWithoutTheGeneratorTheyOrderByThemselves(bool generator, int orders)
    {
        Tables.HotelGlobalConfig.EnableOrderGenerator = generator;
        Guests(1, ordersEach: 2);
        Row.GeneratorCondition = [];
        Start();
        var guest = CheckIn();
        Await(WaitCheckOut);
        Assert.Equal(orders, guest.CalledServiceCount);
    }

    [Fact]
    public void ARegisteredMarkRidesOnOrdersUntilItsNumberIsUsedUp()
    {
        Start();
        var guest = Await(WaitCheckIn);
        var marks = OrderAttrManager.Instance;
        // The second mark is of a kind that is already registered and must be ignored. Otherwise
        // more orders would be marked after the first one is used up.
        marks.RegisterOrderEntity(new Streak { CountRemain = 1 });
        marks.RegisterOrderEntity(new Streak { CountRemain = 5 });
        marks.OnOrderGenerate(guest, isLoverCall: false);
        Assert.Equal([OrderAttrType.WinStreak], guest.orders);
        marks.OnOrderFinished(guest, pos: default, delay: 0);
        // The single mark was spent on the finished order, so this one must go without.
        marks.OnOrderGenerate(guest, isLoverCall: false);
        Assert.Empty(guest.orders);
        Assert.Equal(
            (0, 1),
            (marks.GetOrderCountRemain(OrderAttrType.WinStreak), marks.GetOrderCountFinished(OrderAttrType.WinStreak))
        );

        // A mark is removed by its kind. Then the next one of that kind can come.
        marks.UnregisterOrderEntity(new Streak());
        marks.RegisterOrderEntity(new Streak { CountRemain = 5 });
        Assert.Equal(5, marks.GetOrderCountRemain(OrderAttrType.WinStreak));
    }

    [Fact]
    public void GuestsLookDifferentWhileTheirGroupHasLooksLeft()
    {
        Guests(4);
        // Three looks for four guests: the first three must all differ, in whatever order they are
        // drawn, and the fourth has to repeat one of them.
        Group.AvatarGroup = ["lady", "tourist", "gentleman"];
        Start();
        Until(() => Floor.AllGuestsInMap.Count == 4);
        Assert.Equal(Group.AvatarGroup.Order(), Floor.AllGuestsInMap.Take(3).Select(static guest => guest.AvatarName).Order());
        Assert.Contains(Floor.AllGuestsInMap[3].AvatarName, Group.AvatarGroup);
    }

    /// <summary>The guests of a new level, each in a room.</summary>
    private List<Guest> InRooms(int count, int ordersEach, int batch)
    {
        // The guests are sent to rooms 1 to count, one after the other. The list is filled before
        // the method returns, so all of them are checked in by then.
        Guests(count, ordersEach, batch);
        Start();
        return [.. Enumerable.Range(1, count).Select(room => CheckIn(room))];
    }

    /// <summary>
    /// The smallest mark that can be registered: a kind and, from its base class, the number that
    /// remains.
    /// </summary>
    private sealed class Streak : OrderAttrBase
    {
        public override OrderAttrType Type => OrderAttrType.WinStreak;
    }
}
