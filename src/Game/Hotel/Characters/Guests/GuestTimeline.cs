/*
 * Turns a level's weights, ratios and ranges into one row per guest. CreatTimelineQueue draws a
 * separate list for each trait, rooms, stays, orders and so on, and then joins them by index, so
 * entry i of each list belongs to guest i. The draws return an empty result when their input does
 * not fit, and Fit fills the lists that must not be short. CreatSpecialTimelineList plans the
 * special guests one after another and collects their orders in two shared lists, which
 * GetSpecialOrderTypeById reads afterwards.
 */
using Engine;
using Game.Config.Hotel;

namespace Game.Hotel;

/// <summary>
/// Plans a level's guests before it begins: when each comes and what each wants. The level's row is not changed.
/// </summary>
public sealed partial class GuestTimeline(Dice dice)
{
    private const float UsualGap = 2;
    /// <summary>
    /// Stands in both for a room stay and for a special guest's waits when the configured range is
    /// not a valid pair.
    /// </summary>
    private const float UsualWait = 8;

    // Seconds in the room before the first order.
    private const float EarliestOrder = 1;

    // How a special guest's orders follow each other. With any other number the goods come first.
    private const int Shuffled = 0;
    private const int ServicesFirst = 2;

    /// <summary>
    /// Grows guest by guest and keeps duplicates, because weights are matched to it by position.
    /// </summary>
    public List<int> SpecialOrderItems { get; } = [];

    public List<int> SpecialOrderService { get; } = [];

    /// <summary>A list that does not fit the number of guests is an error in the log, and filled up with plain values.</summary>
    public List<HotelTimelineConfig> CreatTimelineQueue(HotelLevelConfig levelConfig, float vipShare = 0)
    {
        var count = levelConfig.GuestCount;
        var rooms = Fit(DrawRooms(levelConfig), levelConfig.RoomType.FirstOrDefault(), levelConfig);
        var services = DrawServices(levelConfig);
        // Cut to the guest count before mixing, so surplus entries cannot be moved in among the
        // guests.
        var orders = DisorderList([.. Padded(levelConfig.RoomOrderCount, count).Take(count)]);
        var stays = Fit(GetRandomByRange(levelConfig.RoomStayTime, count), UsualWait, levelConfig);
        var times = GetRoomServiceIntervalList(orders, stays, count);
        // Sized to the sum of all orders, since the next draw takes every order out of it and
        // hands out nothing if it is too small.
        var pool = GetListByWeight(levelConfig.RoomServiceItems, levelConfig.RoomServiceWeight, orders.Sum());
        var items = GetRoomServiceItemList(pool, orders, count);
        var groupPool = GetListByWeight(levelConfig.GuestTypeGroup, levelConfig.GuestTypeGroupWeight, count);
        var groups = Fit(dice.RandomSortList(groupPool), levelConfig.GuestTypeGroup.FirstOrDefault(), levelConfig);
        var plays = GetSlotCountList(levelConfig.SlotCount, count);
        // Rounded up, so any share above zero gives at least one VIP: 0.1 of 12 guests makes 2,
        // while the same ratio for buyers, cut off, makes 1.
        var vips = GetIsVipList((int)MathF.Ceiling(vipShare * count), count);
        // The guests who buy a souvenir are drawn in the same way.
        var buyers = GetIsVipList((int)(levelConfig.VendingRatio * count), count);
        if (rooms.Contains(0))
            Log.Warning($"Level {levelConfig.LevelId} has guests who want no kind of room.");
        // With such a stay the range for order times shrinks to a single point, so all the guest's
        // orders come at second 1.
        if (Enumerable.Range(0, count).Any(index => orders[index] > 1 && stays[index] <= EarliestOrder))
            Log.Warning($"Level {levelConfig.LevelId} has stays too short for their orders.");

        List<HotelTimelineConfig> guests = [];
        for (var index = 0; index < count; index++)
            guests.Add(
                new HotelTimelineConfig
                {
                    Id = index + 1,
                    LevelId = levelConfig.LevelId,
                    SpawnInterval = index < levelConfig.GuestTimeline.Count ? levelConfig.GuestTimeline[index] : UsualGap,
                    RoomType = rooms[index],
                    SpecialService = services[index],
                    RoomServiceInterval = times[index],
                    RoomService = items[index],
                    RoomStayTime = stays[index],
                    PatiencePhase = Guest.MaxPatience,
                    GroupId = groups[index],
                    SlotCount = plays[index],
                    IsVip = vips[index],
                    VendingTools = buyers[index] ? levelConfig.VendingTools : 0,
                }
            );
        return guests;
    }

    public List<SpecialTimelineConfig> CreatSpecialTimelineList(int levelId, IReadOnlyList<SpecialGuestConfig> guests)
    {
        // Each call starts afresh, so order types are known only for the latest plan.
        SpecialOrderItems.Clear();
        SpecialOrderService.Clear();
        List<SpecialTimelineConfig> plan = [];
        foreach (var (index, guest) in guests.Index())
        {
            // First, because a guest's weights are for the orders of all guests up to this one.
            SpecialOrderItems.AddRange(guest.OrderItems);
            SpecialOrderService.AddRange(guest.OrderService);
            plan.Add(Plan(guest, levelId, index));
        }
        return plan;
    }

    /// <summary>
    /// An id that is in both lists counts as goods.
    /// </summary>
    public SpecialOrderType GetSpecialOrderTypeById(int orderId) =>
        SpecialOrderItems.Contains(orderId) ? SpecialOrderType.ItemOrder
        : SpecialOrderService.Contains(orderId) ? SpecialOrderType.ServiceOrder
        : SpecialOrderType.None;

    /// <summary>
    /// Only lengthens: a list that is long enough comes back whole.
    /// </summary>
    private static List<T> Fit<T>(List<T> list, T plain, HotelLevelConfig level)
    {
        var count = level.GuestCount;
        if (list.Count < count)
            Log.Error($"Level {level.LevelId} lacks the room types, the stay or the guest groups for its {count} guests.");
        return [.. list, .. Enumerable.Repeat(plain, Math.Max(count - list.Count, 0))];
    }

    private List<int> DrawRooms(HotelLevelConfig level)
    {
        var pool = GetListByWeight(level.RoomType, level.RoomTypeWeight, level.GuestCount);
        // GetRoomTypeList returns nothing when the first group is larger than the guest count,
        // hence the cap.
        return GetRoomTypeList(pool, level.GuestCount, Math.Min(level.GuestGroupFirst, level.GuestCount));
    }

    private List<List<int>> DrawServices(HotelLevelConfig level)
    {
        var kinds = level.SpecialServiceArea.Count;
        // A ratio of 0.5 with 10 guests and 3 kinds gives 15 visits. Above 1 there are more visits
        // than guests can take, and nobody gets a service.
        var visits = (int)(level.SpecialServiceRatio * (level.GuestCount * kinds));
        var pool = GetListByWeight(level.SpecialServiceArea, level.SpecialServiceWeight, visits);
        return GetSpecialServiceList(pool, kinds, level.GuestCount);
    }

    private SpecialTimelineConfig Plan(SpecialGuestConfig guest, int levelId, int index)
    {
        var wait = GetRandomByRange(guest.WaitTime, 1).FirstOrDefault(UsualWait);
        var gaps = GetRandomByRange(guest.OrderInterval, guest.OrderCount);
        // The first order follows the guest's own wait: a wait of 5 and gaps of 4, 6 and 7 give 5,
        // 6 and 7.
        if (gaps.Count > 0)
            gaps[0] = wait;
        else
            gaps.AddRange(Enumerable.Repeat(UsualWait, Math.Max(guest.OrderCount, 0)));
        return new SpecialTimelineConfig
        {
            Id = HotelUtils.GetMapIdByLevelId(levelId) * HotelConst.MapGrade + index + 1,
            LevelId = levelId,
            Spawn = guest.Spawn,
            Destination = guest.Destination,
            WaitTime = wait,
            OrderCount = guest.OrderCount,
            OrderInterval = gaps,
            OrderList = DrawOrders(guest),
            GroupId = guest.GuestGroup,
            GuestAction = guest.GuestAction,
            GuestType = guest.GuestType,
        };
    }

    /// <summary>
    /// Needs one weight for each entry collected so far, or the guest gets no orders. If the first
    /// guest brings 2 goods and 1 service and the second 1 of each, the second needs 5 weights:
    /// three for goods, then two for services.
    /// </summary>
    private List<int> DrawOrders(SpecialGuestConfig guest)
    {
        if (guest.OrderRule == ServicesFirst)
        {
            // The weights of the services stand behind those of the goods.
            List<int> weights =
            [
                .. guest.ItemsWeight.Skip(SpecialOrderItems.Count).Take(SpecialOrderService.Count),
                .. guest.ItemsWeight.Take(SpecialOrderItems.Count),
            ];
            return GetListByWeight([.. SpecialOrderService, .. SpecialOrderItems], weights, guest.OrderCount);
        }
        // The orders come in blocks by entry, and the last entry takes what rounding leaves: 4
        // orders over three equal weights split into 1, 1 and 2.
        var orders = GetListByWeight([.. SpecialOrderItems, .. SpecialOrderService], guest.ItemsWeight, guest.OrderCount);
        return guest.OrderRule == Shuffled ? dice.RandomSortList(orders) : orders;
    }
}
