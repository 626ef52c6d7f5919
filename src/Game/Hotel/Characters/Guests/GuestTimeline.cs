using Engine;
using Game.Config.Hotel;

namespace Game.Hotel;

/// <summary>
/// Plans a level's guests before it begins: when each comes and what each wants. The level's row is not changed.
/// </summary>
public sealed partial class GuestTimeline(Dice dice)
{
    private const float UsualGap = 2;
    private const float UsualWait = 8;

    public List<int> SpecialOrderItems { get; } = [];

    public List<int> SpecialOrderService { get; } = [];

    /// <summary>A list that does not fit the number of guests is an error in the log, and filled up with plain values.</summary>
    public List<HotelTimelineConfig> CreatTimelineQueue(HotelLevelConfig levelConfig, float vipShare = 0)
    {
        var level = levelConfig;
        var count = level.GuestCount;
        var rooms = Fit(DrawRooms(level), level.RoomType.FirstOrDefault(), level);
        var services = DrawServices(level);
        var orders = DisorderList([.. Padded(level.RoomOrderCount, count).Take(count)]);
        var stays = Fit(GetRandomByRange(level.RoomStayTime, count), UsualWait, level);
        var times = GetRoomServiceIntervalList(orders, stays, count);
        var pool = GetListByWeight(level.RoomServiceItems, level.RoomServiceWeight, orders.Sum());
        var items = GetRoomServiceItemList(pool, orders, count);
        var groupPool = GetListByWeight(level.GuestTypeGroup, level.GuestTypeGroupWeight, count);
        var groups = Fit(dice.RandomSortList(groupPool), level.GuestTypeGroup.FirstOrDefault(), level);
        var plays = GetSlotCountList(level.SlotCount, count);
        var vips = GetIsVipList((int)MathF.Ceiling(vipShare * count), count);
        // Who buys a souvenir is drawn in the same way.
        var buyers = GetIsVipList((int)(level.VendingRatio * count), count);
        if (rooms.Contains(0))
            Log.Warning($"Level {level.LevelId} has guests who want no kind of room.");
        if (orders.Zip(stays).Any(static guest => guest is (> 1, <= 1)))
            Log.Warning($"Level {level.LevelId} has stays too short for their orders.");

        List<HotelTimelineConfig> guests = [];
        for (var index = 0; index < count; index++)
            guests.Add(
                new HotelTimelineConfig
                {
                    Id = index + 1,
                    LevelId = level.LevelId,
                    SpawnInterval = index < level.GuestTimeline.Count ? level.GuestTimeline[index] : UsualGap,
                    RoomType = rooms[index],
                    SpecialService = services[index],
                    RoomServiceInterval = times[index],
                    RoomService = items[index],
                    RoomStayTime = stays[index],
                    PatiencePhase = Guest.MaxPatience,
                    GroupId = groups[index],
                    SlotCount = plays[index],
                    IsVip = vips[index],
                    VendingTools = buyers[index] ? level.VendingTools : 0,
                }
            );
        return guests;
    }

    public List<SpecialTimelineConfig> CreatSpecialTimelineList(int levelId, IReadOnlyList<SpecialGuestConfig> guests)
    {
        SpecialOrderItems.Clear();
        SpecialOrderService.Clear();
        return [.. guests.Select((guest, index) => Plan(guest, levelId, index))];
    }

    public SpecialOrderType GetSpecialOrderTypeById(int orderId) =>
        SpecialOrderItems.Contains(orderId) ? SpecialOrderType.ItemOrder
        : SpecialOrderService.Contains(orderId) ? SpecialOrderType.ServiceOrder
        : SpecialOrderType.None;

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
        return GetRoomTypeList(pool, level.GuestCount, Math.Min(level.GuestGroupFirst, level.GuestCount));
    }

    private List<List<int>> DrawServices(HotelLevelConfig level)
    {
        var kinds = level.SpecialServiceArea.Count;
        var visits = (int)(level.SpecialServiceRatio * (level.GuestCount * kinds));
        var pool = GetListByWeight(level.SpecialServiceArea, level.SpecialServiceWeight, visits);
        return GetSpecialServiceList(pool, kinds, level.GuestCount);
    }

    private SpecialTimelineConfig Plan(SpecialGuestConfig guest, int levelId, int index)
    {
        var wait = GetRandomByRange(guest.WaitTime, 1) is [var drawn] ? drawn : UsualWait;
        List<float> gaps = GetRandomByRange(guest.OrderInterval, guest.OrderCount) is [_, .. var later]
            ? [wait, .. later]
            : [.. Enumerable.Repeat(UsualWait, Math.Max(guest.OrderCount, 0))];
        SpecialOrderItems.AddRange(guest.OrderItems);
        SpecialOrderService.AddRange(guest.OrderService);
        return new SpecialTimelineConfig
        {
            Id = levelId - levelId % HotelConst.MapGrade + index + 1,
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

    private List<int> DrawOrders(SpecialGuestConfig guest)
    {
        // The weights are either for the guest's own orders, or for those of all guests up to this one.
        var areOwn = guest.ItemsWeight.Count == guest.OrderItems.Count + guest.OrderService.Count;
        var items = areOwn ? guest.OrderItems : SpecialOrderItems;
        var services = areOwn ? guest.OrderService : SpecialOrderService;
        if (guest.OrderRule == 2)
        {
            List<int> weights = [.. guest.ItemsWeight.Skip(items.Count), .. guest.ItemsWeight.Take(items.Count)];
            return GetListByWeight([.. services, .. items], weights, guest.OrderCount);
        }
        var orders = GetListByWeight([.. items, .. services], guest.ItemsWeight, guest.OrderCount);
        return guest.OrderRule == 0 ? dice.RandomSortList(orders) : orders;
    }
}
