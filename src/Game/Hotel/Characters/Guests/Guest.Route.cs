/*
 * Takes a guest through the hotel as a chain of walks, where the callback at the end of one leads
 * to the next. Pass joins the legs: it offers the guest to Detours, and GoOnFrom starts the next
 * leg if none accepts, or later when the detour has ended. Arrival at the desk is only reported to
 * LevelCollection; the wait there begins when DoService runs the Serve of the current Status,
 * which leads to WaitCheckIn or WaitCheckout. Status therefore has to be set before each walk.
 * Special guests bypass the desk through EnterToSeat.
 */
using Engine;
using Game.Frame;
using static Game.Hotel.ServiceTriggerType;
using Point = Game.Hotel.eScenePointType;
using State = Game.Hotel.GuestServiceState;

namespace Game.Hotel;

// The way through the hotel: entrance, desk, room, desk, exit. At four points of it a detour can be due.
public sealed partial class Guest
{
    /// <summary>
    /// Seconds that the lover effect goes on after the guest has reached the seat.
    /// </summary>
    private const float HeartsTime = 2;

    public Point CheckInPoint => LevelCollection.IsCheckInReception ? Point.ReceptionCheck : Point.CheckIn;

    public Point CheckOutPoint => LevelCollection.IsCheckInReception ? Point.ReceptionCheck : Point.CheckOut;

    /// <summary>Where the guest's wish is seen to, wherever in the line the guest stands.</summary>
    public HotelBaseComponent? WaitsAt =>
        Status switch
        {
            State.WaitCheckIn => LevelCollection.CheckInDesk,
            State.WaitCheckOut => Floor.Reception ?? Floor.GetComponentByName(HotelReceptionComponent.Out),
            _ => Visited ?? (IsInHotSpring ? Room?.TheHotSpring : Room),
        };

    public void EnterHotel()
    {
        Floor.Raise(EventEnum.GUEST_ENTER, this);
        IsNeedCheckIn = true;
        // Settled once, here: a fountain that is still locked at this moment means no stop for
        // this guest.
        IsNeedCooling = IsHotGuest && Floor.Fountain is { IsUnlock: true };
        if (IsDriveGuest)
            ToParkingPoint();
        else
            ComeIn();
    }

    public void EnterToRestZone() =>
        EnterToSeat(Floor.GetComponentByAreaID(SpecialTimeline!.Destination) as HotelRestZoneComponent, zone =>
        {
            zone.SetGuest(this);
            TurnTo(Floor.Layout.Size / 2);
            SitDown();
            Floor.Raise(EventEnum.GUEST_ARRIVED_REST_ZONE, this);
        });

    public void EnterToLoverZone()
    {
        SetLoverEffect(true);
        EnterToSeat(Floor.GetComponentByAreaID(SpecialTimeline!.Destination) as LoverComponent, zone =>
        {
            DelayedCall(HeartsTime, () => SetLoverEffect(false));
            if (!zone.TryAddGuest(this))
                ForceToExitPoint();
        });
    }

    /// <summary>A special guest is on the seat, with no order open.</summary>
    public void SitDown()
    {
        // Either state has a Tick that calls OrderInTime, so sitting down again after a meal or a
        // missed order lets the next order come.
        Status = LoverZone is null ? State.InRestZone : State.InLoverZone;
        ChangeAnimation("idle");
    }

    public void GoToRoom(RoomComponent room)
    {
        // Must come before FinishService, which takes the price from roomRow and compares Room
        // with the wish for the bonus.
        TakeRoom(room);
        IsNeedCheckIn = false;
        Floor.PlaySound("sfx_Level_Money");
        Floor.Tell(new(HappeningKind.Haptic, Amount: 1));
        FinishService();
        LevelCollection.OnGuestLeaveReception(this);
        Pass(AfterCheckIn);
    }

    /// <summary>
    /// Puts the guest straight into the room, without desk or payment. TakeRoom is still needed,
    /// because the price at check-out comes from roomRow.
    /// </summary>
    public void SetInRoom(RoomComponent room)
    {
        TakeRoom(room);
        SetPoint(room.PointNodeID);
        InRoom();
    }

    public void TriggerLeaveRoom() => LeaveRoom();

    public void ToExitPoint(bool isForce = false)
    {
        // A forced exit cannot be started twice or turned back into a normal one, but a normal
        // exit can still become a forced one.
        if (IsForceExiting)
            return;
        if (Floor.IsSakura)
        {
            GoToTaxi();
            return;
        }
        IsForceExiting = isForce;
        Status = isForce ? State.ForceExiting : State.Exiting;
        if (IsDriveGuest)
            ToDriveExitPoint();
        // A guest that is sent out does not line up, except for the lift.
        else if (isForce && !Floor.IsUseElevatorEnterAndExit)
            GoTo(Floor.Layout.GetKeyPoint(Point.GuestExit), AtExit);
        else
            GoTo(Point.GuestExit, AtExit);

        void AtExit()
        {
            foreach (var vehicle in Floor.Vehicles)
                if (vehicle.TryTakeAway(this))
                    return;
            Exit();
        }
    }

    private void ComeIn()
    {
        SetPoint(Floor.Layout.GetKeyPoint(Point.GuestEnter));
        // The first vehicle that accepts the guest calls Arrived in its own time; without one the
        // guest has arrived at once.
        foreach (var vehicle in Floor.Vehicles)
            if (vehicle.TryBringIn(this, Arrived))
                return;
        Arrived();
    }

    private void Arrived()
    {
        // The check-in point is only put off: LeaveFountain passes it once the guest has cooled
        // down.
        if (IsNeedCooling)
            ToFountainPoint();
        else
            Pass(BeforeCheckIn);
    }

    private void EnterToSeat<T>(T? zone, Action<T> arrived)
        where T : HotelBaseComponent
    {
        Floor.Raise(EventEnum.GUEST_ENTER, this);
        // Only says that the guest is on the way in: this one never checks in.
        Status = State.GoToCheckIn;
        if (zone is null)
        {
            Log.Error(
                $"A special guest of level {SpecialTimeline!.LevelId} finds no seat at area {SpecialTimeline.Destination}."
            );
            return;
        }
        // Set before the walk, so that WaitsAt already gives the seat while the guest is on its
        // way.
        Visited = zone;
        GoTo(zone.PointNodeID, () => arrived(zone));
    }

    // At most one detour is made at each point.
    private void Pass(ServiceTriggerType point)
    {
        foreach (var tryDetour in Detours)
            if (tryDetour(this, point))
                return;
        GoOnFrom(point);
    }

    /// <summary>
    /// Does not ask Detours again, so a guest back from a detour cannot be caught at the same point
    /// twice.
    /// </summary>
    private void GoOnFrom(ServiceTriggerType point)
    {
        switch (point)
        {
            case BeforeCheckIn:
                Status = State.GoToCheckIn;
                GoTo(CheckInPoint, () => LevelCollection.OnGuestArrivedReception(this));
                break;
            case AfterCheckIn:
                GoTo(Room!.PointNodeID, ReachedRoom);
                break;
            case BeforeCheckOut:
                Status = State.LeaveRoom;
                GoTo(CheckOutPoint, () => LevelCollection.OnGuestArrivedReception(this));
                break;
            default:
                // The guest counts as finished before it walks out, not when it is gone.
                LevelCollection.GuestFinish(this);
                ToExitPoint();
                break;
        }
    }

    private void WaitCheckIn()
    {
        // Overwrites the wish in the guest's row, so the order shown, the price and the room bonus
        // all follow the recommended type.
        TimelineInfo!.RoomType = LevelCollection.GetRecommendRoomType(TimelineInfo.RoomType);
        WaitAtDesk(State.WaitCheckIn, new GuestWish(Tool: Floor.GetService(TimelineInfo.RoomType)));
        Floor.Guide(HotelGGEventTypeEnum.ArrivedCheckin, ID);
    }

    private void WaitCheckout()
    {
        WaitAtDesk(State.WaitCheckOut, GuestWish.Bill);
        Floor.Guide(HotelGGEventTypeEnum.ArrivedCheckout, ID);
    }

    private void WaitAtDesk(State state, GuestWish wish)
    {
        // Has to precede StartTime, because WaitsAt finds the desk, and so the patience, by
        // Status.
        Status = state;
        Floor.PlaySound("sfx_Level_Order");
        SetSpecialOrderState(isAtDesk: true);
        StartTime(wish, WaitsAt?.Patience ?? 0);
    }

    /// <summary>
    /// Serving at check-in only offers rooms; payment and the end of the wait come with GoToRoom.
    /// </summary>
    private void ChooseRoom() => Floor.ShowRoomCanUse(this);

    /// <summary>
    /// Frees the desk as soon as patience runs out; the walk to the exit follows from GoOn, after
    /// the sulking.
    /// </summary>
    private void GiveUpCheckIn()
    {
        IsNeedCheckIn = false;
        LevelCollection.OnGuestLeaveReception(this);
    }

    private void TakeRoom(RoomComponent room)
    {
        Room = room;
        // A guest who asked for type 1 and gets a type 2 room of level 3 pays the type 1 price of
        // level 3. Without such a row the room's own prices count.
        roomRow = Floor.Goods.Row(TimelineInfo!.RoomType, room.Level) ?? room.Data.upgradeCfg;
    }

    private void DoCheckout()
    {
        Floor.PlaySound("sfx_Level_Money");
        if (IsVip)
            LevelCollection.AddVipCheck();
        // Room is already null here, but roomRow outlasts GiveUpRoom and still holds the check-out
        // prices.
        FinishService();
        Floor.GuestManager.PlayHappyLeaveSound(AvatarName);
        LevelCollection.OnGuestLeaveReception(this);
        Gesture("happy");
        DelayedCall(GestureTime, () => Pass(AfterCheckOut));
        Floor.Guide(HotelGGEventTypeEnum.Checkout, ID);
    }

    private void GoToTaxi()
    {
        Status = State.WaitTaxi;
        if (Floor.TaxiRank.HasTaxi)
            GoTo(Point.GuestWaitTaxi, () => Floor.TaxiRank.OnGuestArrivedTaxiStopPoint(this));
        else
            Exit();
    }
}
