using Game.Frame;
using State = Game.Hotel.GuestServiceState;

namespace Game.Hotel;

// The stay in the room: when the guest orders, and when it leaves. A lesson's guest follows its own row (FollowPlan). Every other
// guest waits for the generator's orders (AcceptRoomService), and leaves soon after the last (LeaveWhenDone).
public sealed partial class Guest
{
    // Seconds between orders, and from the last one to leaving.
    private static readonly (float Least, float Most) RestBetweenOrders = (2, 3);

    // Seconds that a guest without orders stays, unless the level's help names others.
    private readonly (float Least, float Most) lastRest = (6, 7);

    /// <summary>False while the guest rests after coming in, and after each order.</summary>
    public bool CallRoomServiceAble { get; private set; }

    public GeneratorRoomServiceInfo? CurGeneratorRoomService { get; private set; }

    public bool CanAcceptRoomServiceNow => CallRoomServiceAble && !FollowsOwnPlan && Status == State.InRoom && IsRemainServices;

    // A lesson's guest. The tables could also switch the generator off: then all guests order by their rows.
    private bool FollowsOwnPlan => IsCofnfigTimelineNow || !LevelCollection.Generator.EnableOrderGenerator;

    public bool AcceptRoomService(GeneratorRoomServiceInfo generatorRoomServiceInfo)
    {
        if (!CanAcceptRoomServiceNow)
            return false;
        CurGeneratorRoomService = generatorRoomServiceInfo;
        CallService(generatorRoomServiceInfo.ServiceId, State.CallService);
        return true;
    }

    /// <summary>No more orders come, so the guest leaves early.</summary>
    internal void OnRoomServiceGeneratorStop()
    {
        if (!IsRemainServices || IsSpecialGuest || FollowsOwnPlan)
            return;
        AllServiceCount = CalledServiceCount;
        if (Status == State.InRoom)
            LeaveWhenDone(RestBetweenOrders);
    }

    /// <summary>A bather's way out leads through the room, where the suitcase is.</summary>
    internal void LeaveHotSpring(RoomComponent room)
    {
        room.TheHotSpring?.SetGuest(null);
        Status = State.LeaveRoom;
        GoTo(room.PointNodeID, () =>
        {
            Floor.Raise(EventEnum.GUEST_FROM_HOTSPRING_BACK_ROOM, this, room);
            GiveUpRoom();
            Pass(ServiceTriggerType.BeforeCheckOut);
        });
    }

    private void InRoom()
    {
        var inside = Floor.Layout.GetKeyLayer(eSceneLayerType.RoomInside);
        if (!IsInHotSpring && inside >= 0)
            Place(Position, inside);
        Turn(needTurnRight: false);
        if (AllServiceCount == 0 && !IsInHotSpring)
            Room!.ShowRest();
        Rest(lastRest);
        Floor.Raise(EventEnum.GUEST_ENTER_ROOM, this);
        LevelCollection.Generator.OnGuestEnterRoom();
    }

    private void BackIntoRoom() => Rest(RestBetweenOrders);

    private void Rest((float Least, float Most) lastStay)
    {
        Status = State.InRoom;
        Room?.SetStatus(eRoomStatus.Used);
        if (!IsInHotSpring)
            Hide();
        CallRoomServiceAble = false;
        DelayedCall(Floor.Dice.Between(RestBetweenOrders.Least, RestBetweenOrders.Most), () => CallRoomServiceAble = true);
        LeaveWhenDone(lastStay);
    }

    // Each frame in the room.
    private void FollowPlan(float dt)
    {
        if (!FollowsOwnPlan || TimelineInfo is not { } row || LevelCollection.IsCallingServicesReachCeiling)
            return;
        // A guest who was in the room when the lesson began orders only when the lesson says so.
        var waitsForLesson = row.BornType != 0 && serviceList.Count > 0;
        if (waitsForLesson && !triggerCallServiceNow)
            return;
        stayed += dt;
        if (stayed >= row.RoomStayTime)
        {
            LeaveRoom();
            return;
        }
        // The last one whose time has come. A lesson can ask for an order before its time.
        var due = serviceTimes.FindLastIndex(time => time <= stayed || triggerCallServiceNow);
        if (due >= 0)
            CallPlanned(due, State.CallService);
    }

    private void EndRoomCall()
    {
        if (IsInHotSpring)
            Room?.TheHotSpring?.SetCalling(false);
        else
            Room?.SetStatus(eRoomStatus.None);
        FinishGeneratedOrder();
    }

    private void FinishGeneratedOrder()
    {
        if (CurGeneratorRoomService is not { } order)
            return;
        CurGeneratorRoomService = null;
        Floor.Raise(EventEnum.FINISH_ROOM_SERVICE, order);
        LevelCollection.Generator.OnFinishRoomService(order);
    }

    // For all guests but a lesson's.
    private void LeaveWhenDone((float Least, float Most) stay)
    {
        if (!IsCofnfigTimelineNow && !IsRemainServices)
            DelayedCall(Floor.Dice.Between(stay.Least, stay.Most), LeaveRoom);
    }

    private void LeaveRoom()
    {
        if (Status != State.InRoom)
            return;
        if (IsInHotSpring)
        {
            LeaveHotSpring(Room!);
            return;
        }
        Show();
        GiveUpRoom();
        Status = State.LeaveRoom;
        Pass(ServiceTriggerType.BeforeCheckOut);
    }

    private void GiveUpRoom()
    {
        Room?.TheHotSpring?.SetGuest(null);
        Room?.LeaveRoom();
        Room = null;
        IsInHotSpring = false;
    }
}
