/*
 * Keeps a guest's planned orders and carries each one from the call to its end. Plan fills two
 * lists that run in parallel; on a seat OrderInTime counts down to the first entry, and
 * CallPlanned removes it and passes it to CallService, which sets the wish and starts the
 * patience. A served order ends in Eat, which runs a follow-up after the meal, or in
 * DoCallLoverZoneService, which awards love.
 */
using State = Game.Hotel.GuestServiceState;

namespace Game.Hotel;

// Orders in the room and on a seat. When a guest in a room orders stands in Guest.Stay.cs.
public sealed partial class Guest
{
    private const float EatTime = 2;

    private readonly List<int> serviceList = [];

    // In a room the seconds since entering it; on a seat the wait before each order.
    private readonly List<float> serviceTimes = [];
    private float stayed;
    private bool triggerCallServiceNow;

    public HotelItemData? NeedServiceItem { get; private set; }

    public HotelServiceData? NeedServiceTool { get; private set; }

    /// <summary>The goods in the guest's hand while they are being enjoyed.</summary>
    public HotelItemData? Food { get; private set; }

    public int AllServiceCount { get; private set; }

    public int CalledServiceCount { get; private set; }

    public bool IsRemainServices => UnCallServiceCount() > 0;

    private LoverComponent? LoverZone => Visited as LoverComponent;

    /// <summary>
    /// Clamped at zero, because CallService counts each call without checking it against the plan.
    /// </summary>
    public int UnCallServiceCount() => Math.Max(AllServiceCount - CalledServiceCount, 0);

    /// <summary>For lessons: makes the guest order now.</summary>
    public void TriggerCallService() => triggerCallServiceNow = true;

    /// <summary>
    /// An order and its time share an index. Surplus times are cut: three times for two orders keep
    /// the first two.
    /// </summary>
    private void Plan(List<int> services, List<float> times)
    {
        serviceList.AddRange(services);
        serviceTimes.AddRange(times.Take(services.Count));
        AllServiceCount = services.Count;
    }

    private void CallService(int orderId, State state)
    {
        var isLover = state == State.CallLoverZoneService;
        // Only a lover order can ask for a tool; any other id is looked up as goods, so at most
        // one of the two needs is set.
        var isService = isLover && LevelCollection.Timeline.GetSpecialOrderTypeById(orderId) == SpecialOrderType.ServiceOrder;
        NeedServiceItem = isService ? null : Floor.GetItem(orderId);
        NeedServiceTool = isService ? Floor.GetService(orderId) : null;
        Status = state;
        CalledServiceCount++;
        var inRoom = state == State.CallService;
        // A bathing guest calls from the spring, so the room's status is left as it is.
        if (inRoom && IsInHotSpring)
            Room?.TheHotSpring?.SetCalling(true);
        else if (inRoom)
            Room?.SetStatus(eRoomStatus.Help);
        Show();
        SetSpecialOrderState(isLoverCall: isLover);
        var place = inRoom ? Room : Visited;
        StartTime(new GuestWish(NeedServiceItem, NeedServiceTool), place?.Patience ?? 0);
        // Nobody waves in the water.
        if (!IsBathing)
            Gesture(IsSeated ? "sit_signal" : "signal");
        Floor.PlaySound("sfx_Level_Order");
        Floor.Guide(HotelGGEventTypeEnum.CallRoomService);
        if (isLover)
            LevelCollection.OnCallLoverOrder(this);
    }

    // Each frame on a seat.
    private void OrderInTime(float dt, State state)
    {
        if (IsCofnfigTimelineNow || serviceList.Count == 0 || serviceTimes.Count == 0)
            return;
        stayed += dt;
        // The count starts again from zero after each order: with waits of 5 and 8, the second
        // order needs 8 more seconds, not 3. A lesson's trigger skips the rest of the current
        // wait.
        if (stayed < serviceTimes[0] && !triggerCallServiceNow)
            return;
        stayed = 0;
        CallPlanned(0, state);
    }

    /// <summary>
    /// Both lists must lose the same index, or later orders would get the wrong times. A pending
    /// trigger is used up by this one order.
    /// </summary>
    private void CallPlanned(int index, State state)
    {
        var order = serviceList[index];
        serviceList.RemoveAt(index);
        serviceTimes.RemoveAt(index);
        triggerCallServiceNow = false;
        CallService(order, state);
    }

    private void Eat(Action then)
    {
        // Noted first, because both change when the service is finished.
        var inRoom = Status == State.CallService;
        Food = NeedServiceItem;
        FinishService();
        if (inRoom)
            EndRoomCall();
        Pose("eat");
        // This timer is separate from the clip's own, so another clip does not cut the meal short.
        DelayedCall(EatTime, () =>
        {
            Food = null;
            Pose("idle");
            then();
        });
    }

    private void DoCallLoverZoneService()
    {
        // Kept in locals, because the love is worked out only after FinishService.
        var item = NeedServiceItem;
        var tool = NeedServiceTool;
        if (item is not null)
            LoverZone?.SetItemOnTable(item);
        FinishService();
        var isShow = tool?.ServiceType is SpecialServiceType.Photograph or SpecialServiceType.MusicalShow;
        if (item is not null || isShow)
        {
            var orderRow = item?.upgradeCfg ?? tool?.upgradeCfg;
            // The seat's bonus and the order's are added, and a missing one counts as 0: 5 and 3
            // give 8. Goods earn love, but of the tools only a photograph or a musical show does.
            LevelCollection.AddLove(this, (Visited?.Data.upgradeCfg.LoveBonus ?? 0) + (orderRow?.LoveBonus ?? 0));
        }
        LoverZone?.OnDoneService(this);
    }
}
