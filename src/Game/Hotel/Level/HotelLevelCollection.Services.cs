using Game.Frame;
using Lesson = Game.Hotel.HotelGGEventTypeEnum;

namespace Game.Hotel;

// The lines at the services, the bonuses of orders, and the guests at which a lesson may point.
public sealed partial class HotelLevelCollection
{
    // How many orders are still to carry each bonus: fields, because a draw counts them down by reference.
    public int RemainGoldOrder;
    public int RemainLevelRushOrder;
    public int RemainMoreCoinOrder;
    public int RemainEasterEggOrder;
    public int RemainSakuraOrder;

    private readonly Dictionary<int, List<Guest>> specialServiceLists = [];
    private readonly List<Guest> slotQueueGuests = [];

    // For each kind of order, the guest who had it last, and whether the lessons know that it has come up in this level.
    private readonly Dictionary<Lesson, Guest?> lastCalls = [];
    private readonly HashSet<Lesson> toldCalls = [];

    /// <summary>The picture that marks a rush order; an event may bring its own.</summary>
    public string LevelRushSprite { get; set; } = "icons/lightning";

    /// <summary>Guests give their likes as hearts.</summary>
    public bool IsOnValentineActivity { get; set; }

    public int GoldOrderCount { get; set; }

    public int LevelRushOrderCount { get; set; }

    public int AllRoomOrderCount { get; set; }

    public Guest? CurMoreCoinOrderGuest
    {
        get => LastCall(Lesson.MoreCoinOrderShow);
        set => lastCalls[Lesson.MoreCoinOrderShow] = value;
    }

    /// <summary>Decides whether this order gets one of the remaining bonuses, so that they are spread over the level.</summary>
    public bool DrawBonus(ref int left)
    {
        if (left < 1)
            return false;
        var chance = AllRoomOrderCount > 0 ? (float)left / AllRoomOrderCount : 0.5f;
        var isLucky = floor.Dice.Between(0, 1) <= chance;
        var isLastChance = Generator.GetRemainRoomServicesCount() < left;
        if (!isLucky && !isLastChance)
            return false;
        left--;
        return true;
    }

    /// <summary>A service takes one guest at a time.</summary>
    public void OnGuestArrivedSpecialService(int serviceId, Guest guest)
    {
        specialServiceLists.TryAdd(serviceId, []);
        specialServiceLists[serviceId].Add(guest);
        if (specialServiceLists[serviceId].Count == 1)
            guest.CallSpecialService(serviceId);
    }

    public void OnGuestExitSpecialService(int serviceId, Guest guest)
    {
        if (!specialServiceLists.TryGetValue(serviceId, out var line))
            return;
        line.Remove(guest);
        // The first is calling already when another one has left the line.
        if (line is [{ Status: not GuestServiceState.CallFeatureService } next, ..])
            next.CallSpecialService(serviceId);
    }

    public void OnGuestArrivedSlotQueue(Guest guest) => slotQueueGuests.Add(guest);

    public void OnGuestExitSlotQueue(Guest guest) => slotQueueGuests.Remove(guest);

    /// <summary>Takes the first guest out of the line for the slot machines.</summary>
    public Guest? GetSlotGuest()
    {
        if (slotQueueGuests is not [var first, ..])
            return null;
        slotQueueGuests.RemoveAt(0);
        return first;
    }

    public void OnCallGoldOrder(Guest guest) => Called(guest, EventEnum.HOTEL_CALL_GOLD_ORDER, Lesson.GoldOrder);

    public void OnVipWaitCheckIn(Guest guest) => Called(guest, EventEnum.HOTEL_VIPGUEST_CHECKIN, Lesson.VIPGusetArrivedCheckin);

    public void OnMoreCoinOrder(Guest guest) => Called(guest, EventEnum.HOTEL_MORECOIN_ORDER, Lesson.MoreCoinOrderShow);

    public void OnCallLevelRushOrder(Guest guest) => Called(guest, EventEnum.HOTEL_CALL_LEVEL_RUSH_ORDER, Lesson.LevelRushOrder);

    public void OnCallLoverOrder(Guest guest) =>
        Called(guest, EventEnum.HOTEL_LOVER_CALL_ORDER, Lesson.LoverCallService, Terms.LevelId);

    public void OnCallVendingOrder(int toolId, Guest guest)
    {
        floor.Raise(EventEnum.GUEST_CALL_VENDING_SERVICE, toolId, guest);
        Note(Lesson.CallVendorService, guest);
    }

    public void OnCallSlotService(Guest guest) => lastCalls[Lesson.CallSlotService] = guest;

    public Guest? GetGoldOrderGuest() => LastCall(Lesson.GoldOrder) is { IsGoldOederNow: true } guest ? guest : null;

    public Guest? GetLevelRushOrderGuest() =>
        LastCall(Lesson.LevelRushOrder) is { IsLevelRushOrderNow: true } guest ? guest : null;

    public Guest? GetCallSlotGuest() =>
        LastCall(Lesson.CallSlotService) is { Status: GuestServiceState.CallSlotService } guest ? guest : null;

    public Guest? GetCurVipGuest() => LastCall(Lesson.VIPGusetArrivedCheckin);

    private Guest? LastCall(Lesson kind) =>
        lastCalls.GetValueOrDefault(kind) is { Status: not GuestServiceState.Exit } guest ? guest : null;

    private void Called(Guest guest, string message, Lesson kind, int about = 0)
    {
        floor.Raise(message, guest);
        Note(kind, guest, about);
    }

    // Only the first call of each kind is sent to the lessons.
    private void Note(Lesson kind, Guest? guest, int about = 0)
    {
        lastCalls[kind] = guest;
        if (toldCalls.Add(kind))
            floor.Guide(kind, about);
    }

    private void ResetBonuses()
    {
        lastCalls.Clear();
        toldCalls.Clear();
        GoldOrderCount = 0;
        LevelRushOrderCount = 0;
        AllRoomOrderCount = 0;
        RemainGoldOrder = 0;
        RemainLevelRushOrder = 0;
        RemainMoreCoinOrder = 0;
        RemainEasterEggOrder = 0;
        RemainSakuraOrder = 0;
    }

    private void SetBonuses()
    {
        GoldOrderCount = Terms.GoldOrders ?? HotelLevelConfig.GoldOrderCount;
        LevelRushOrderCount = Terms.LevelRushOrders + HotelLevelConfig.LevelRushOrderCount;
        AllRoomOrderCount = HotelLevelConfig.RoomOrderCount.Sum();
        RemainGoldOrder = GoldOrderCount;
        RemainLevelRushOrder = LevelRushOrderCount;
        RemainMoreCoinOrder = Terms.MoreCoinOrders;
        RemainEasterEggOrder = Terms.EasterEggOrders + HotelLevelConfig.EasterEggOrderCount;
        RemainSakuraOrder = Terms.SakuraOrders + HotelLevelConfig.SakuraOrderCount;
    }
}
