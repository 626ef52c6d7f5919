using Game.Frame;

namespace Game.Hotel;

/// <summary>Belongs to one room, whose guest spends the stay in it and is served there.</summary>
public sealed class HotSpringComponent(HotelFloor floor, HotelComponentData data) : HotelBaseComponent(floor, data)
{
    public RoomComponent? TheRoom { get; private set; }

    public Guest? TheGuest { get; private set; }

    public eHotSpringStatus Status { get; private set; }

    public void SetGuest(Guest? guest)
    {
        TheGuest = guest;
        Status = eHotSpringStatus.Free;
    }

    /// <summary>The bather has an order, or has it no longer.</summary>
    public void SetCalling(bool calling) => Status = calling ? eHotSpringStatus.Help : eHotSpringStatus.Used;

    /// <summary>The bather fetches the suitcase, and leaves from there.</summary>
    public void BackToRoom()
    {
        if (TheRoom is not { SomeOne: { } guest } room)
            return;
        SetGuest(null);
        guest.LeaveHotSpring(() => Floor.Raise(EventEnum.GUEST_FROM_HOTSPRING_BACK_ROOM, guest, room));
    }

    public override void OnMapComponentsInited()
    {
        TheRoom = Floor.GetComponentByAreaID(DependOnArea) as RoomComponent;
        TheRoom?.SetHotSpring(this);
    }

    public override void Reset()
    {
        base.Reset();
        SetGuest(null);
    }

    protected override eCanWorkReason CheckCanWork(Employee? worker)
    {
        if (Status != eHotSpringStatus.Help || TheGuest is null || worker is null)
            return eCanWorkReason.NoWork;
        // For scripts that ask the room what its guest needs. The game asks the spring.
        TheRoom?.CurNeedItem = TheGuest.NeedServiceItem;
        return Needs(TheGuest.NeedServiceItem, worker);
    }

    protected override void WorkStart(Employee? worker) => HandOver(TheGuest, worker);
}
